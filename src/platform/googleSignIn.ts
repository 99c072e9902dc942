import { GoogleSignin, statusCodes } from "@react-native-google-signin/google-signin";

export type { User as GoogleAccount } from "@react-native-google-signin/google-signin";

const library = { ...GoogleSignin, statusCodes };

export type GoogleSignIn = typeof library;

/** The phone's sign-in with Google; null where there is none. */
export const googleSignIn: GoogleSignIn | null = library;
