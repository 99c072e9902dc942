import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from "expo-apple-authentication";

export interface AppleAccount {
  /** The user's ID at Apple. */
  readonly user: string;
  readonly identityToken: string | null;
  /** Apple sends the name only when the user signs in to this app for the first time. */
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
