import type { GoogleSignIn } from "@/platform/googleSignIn";
import { createGoogleApiClient, MobileGoogleApiClient } from "./GoogleApiClient";

const statusCodes = {
  SIGN_IN_CANCELLED: "-5",
  IN_PROGRESS: "ASYNC_OP_IN_PROGRESS",
  PLAY_SERVICES_NOT_AVAILABLE: "PLAY_SERVICES_NOT_AVAILABLE",
};

const signInWith = (signIn: () => Promise<unknown>, signOut = async () => null) => {
  const hasPlayServices = async () => true;
  const library = { configure() {}, hasPlayServices, signIn, signOut, statusCodes };
  return new MobileGoogleApiClient(library as unknown as GoogleSignIn, {}).signIn();
};

test.each([
  ["a closed picker", async () => ({ type: "cancelled", data: null }), "sign_in_cancelled"],
  ["a second sign-in", () => Promise.reject({ code: "ASYNC_OP_IN_PROGRESS" }), "in_progress"],
])("names the reason of %s", async (_name, signIn, error) => {
  await expect(signInWith(signIn)).rejects.toMatchObject({ error, message: error });
});

test("lets a person choose another account than the last time", async () => {
  let remembered: string | null = "anna@vendaro.test";
  const signIn = async () => ({
    type: "success",
    data: { user: { email: remembered ?? "ben@vendaro.test" } },
  });
  const signOut = async () => (remembered = null);
  expect(await signInWith(signIn, signOut)).toMatchObject({ email: "ben@vendaro.test" });
});

test("fails at once where sign-in with Google is not set up, and signs out all the same", async () => {
  const client = createGoogleApiClient({});
  await client.initIfNotInitialized();
  await expect(client.signIn()).rejects.toThrow("not set up");
  await client.signOut();
});
