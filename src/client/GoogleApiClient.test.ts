import type { GoogleSignIn } from "@/platform/googleSignIn";
import { createGoogleApiClient, MobileGoogleApiClient } from "./GoogleApiClient";

const statusCodes = {
  SIGN_IN_CANCELLED: "-5",
  IN_PROGRESS: "ASYNC_OP_IN_PROGRESS",
  PLAY_SERVICES_NOT_AVAILABLE: "PLAY_SERVICES_NOT_AVAILABLE",
};

const signInWith = (signIn: () => Promise<unknown>) => {
  const library = { configure() {}, hasPlayServices: async () => true, signIn, statusCodes };
  return new MobileGoogleApiClient(library as unknown as GoogleSignIn, {}).signIn();
};

test.each([
  ["a closed picker", async () => ({ type: "cancelled", data: null }), "sign_in_cancelled"],
  ["a second sign-in", () => Promise.reject({ code: "ASYNC_OP_IN_PROGRESS" }), "in_progress"],
])("names the reason of %s", async (_name, signIn, error) => {
  await expect(signInWith(signIn)).rejects.toMatchObject({ error, message: error });
});

test("fails at once where sign-in with Google is not set up, and signs out all the same", async () => {
  const client = createGoogleApiClient({});
  await client.initIfNotInitialized();
  await expect(client.signIn()).rejects.toThrow("not set up");
  await client.signOut();
});
