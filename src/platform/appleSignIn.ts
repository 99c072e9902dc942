import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from "expo-apple-authentication";

export interface AppleAccount {
  /** The person's id at Apple. */
  readonly user: string;
  readonly identityToken: string | null;
  /** Told only the first time. */
  readonly fullName: {
    readonly givenName: string | null;
    readonly familyName: string | null;
  } | null;
}

/** Lets the person choose an account; fails if they do not. */
export const requestAppleAccount = (): Promise<AppleAccount> =>
  signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
  });

/** Always fails in a simulator. */
export const isAppleAccountAuthorized = async (user: string): Promise<boolean> =>
  (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED;
