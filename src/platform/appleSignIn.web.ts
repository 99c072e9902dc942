import type { AppleAccount } from "./appleSignIn";
import { simulateProviderSignIn } from "./simulateProviderSignIn";

export async function requestAppleAccount(): Promise<AppleAccount> {
  const account = await simulateProviderSignIn("Apple");
  if (!account) throw new Error("Apple's window was closed");
  const { email, firstName, lastName, idToken } = account;
  return {
    user: email,
    identityToken: idToken,
    fullName: { givenName: firstName, familyName: lastName },
  };
}

export const isAppleAccountAuthorized = async () => true;
