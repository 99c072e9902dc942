export const googleSignIn = null;
