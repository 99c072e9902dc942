import { GoogleSignin, statusCodes } from "@react-native-google-signin/google-signin";

export type { User as GoogleAccount } from "@react-native-google-signin/google-signin";

type Operation =
  | "configure"
  | "hasPlayServices"
  | "hasPreviousSignIn"
  | "revokeAccess"
  | "signIn"
  | "signInSilently"
  | "signOut";
type Status = "IN_PROGRESS" | "PLAY_SERVICES_NOT_AVAILABLE" | "SIGN_IN_CANCELLED";

export interface GoogleSignIn extends Pick<typeof GoogleSignin, Operation> {
  readonly statusCodes: Pick<typeof statusCodes, Status>;
}

/** The phone's sign-in with Google; null where there is none. */
export const googleSignIn: GoogleSignIn | null = { ...GoogleSignin, statusCodes };
