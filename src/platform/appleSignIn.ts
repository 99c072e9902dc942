import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from "expo-apple-authentication";

export interface AppleAccount {
  /** Apple's ID of the user. */
  readonly user: string;
  readonly identityToken: string | null;
  /** Apple returns the name only the first time that the user signs in to this app. */
  readonly fullName: {
    readonly givenName: string | null;
    readonly familyName: string | null;
  } | null;
}

/** Lets the user choose an Apple account. Rejects if the user cancels. */
export const requestAppleAccount = (): Promise<AppleAccount> =>
  signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
  });

/** Whether this app may still use the Apple account. Rejects in the iOS simulator. */
export const isAppleAccountAuthorized = async (user: string): Promise<boolean> =>
  (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED;
