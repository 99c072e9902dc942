import { GoogleSignin, statusCodes } from "@react-native-google-signin/google-signin";

export type { User as GoogleAccount } from "@react-native-google-signin/google-signin";

type GoogleSignInMethod =
  | "configure"
  | "hasPlayServices"
  | "hasPreviousSignIn"
  | "revokeAccess"
  | "signIn"
  | "signInSilently"
  | "signOut";
type GoogleStatusCode = "IN_PROGRESS" | "PLAY_SERVICES_NOT_AVAILABLE" | "SIGN_IN_CANCELLED";

export interface GoogleSignIn extends Pick<typeof GoogleSignin, GoogleSignInMethod> {
  readonly statusCodes: Pick<typeof statusCodes, GoogleStatusCode>;
}

/** Sign-in with Google. Null in tests. */
export const googleSignIn: GoogleSignIn | null = { ...GoogleSignin, statusCodes };
