import type { GoogleSignIn } from "./googleSignIn";
import { simulateProviderSignIn } from "./simulateProviderSignIn";

/** Simulates Google's sign-in for the local service. Needs no client IDs. */
export const googleSignIn: GoogleSignIn = {
  configure() {},
  hasPlayServices: async () => true,
  async signIn() {
    const account = await simulateProviderSignIn("Google");
    if (!account) return { type: "cancelled", data: null };
    const { email, firstName, lastName, photo, idToken } = account;
    const user = {
      id: email,
      email,
      name: `${firstName} ${lastName}`.trim(),
      givenName: firstName,
      familyName: lastName,
      photo,
    };
    return { type: "success", data: { user, idToken, scopes: [], serverAuthCode: null } };
  },
  hasPreviousSignIn: () => false,
  signInSilently: async () => ({ type: "noSavedCredentialFound", data: null }),
  revokeAccess: async () => null,
  signOut: async () => null,
  statusCodes: {
    IN_PROGRESS: "in progress",
    PLAY_SERVICES_NOT_AVAILABLE: "not available",
    SIGN_IN_CANCELLED: "cancelled",
  },
};
