import type { GoogleSignIn } from "@/platform/googleSignIn";
import { createGoogleApiClient, MobileGoogleApiClient } from "./GoogleApiClient";

const statusCodes = {
  SIGN_IN_CANCELLED: "-5",
  IN_PROGRESS: "ASYNC_OP_IN_PROGRESS",
  PLAY_SERVICES_NOT_AVAILABLE: "PLAY_SERVICES_NOT_AVAILABLE",
};

const signInWithMock = (signIn: () => Promise<unknown>, signOut = async () => null) => {
  const hasPlayServices = async () => true;
  const library = { configure() {}, hasPlayServices, signIn, signOut, statusCodes };
  return new MobileGoogleApiClient(library as unknown as GoogleSignIn, {}).signIn();
};

test.each([
  [
    "the user closes the account picker",
    async () => ({ type: "cancelled", data: null }),
    "sign_in_cancelled",
  ],
  [
    "another sign-in is in progress",
    () => Promise.reject({ code: "ASYNC_OP_IN_PROGRESS" }),
    "in_progress",
  ],
])("signIn throws an error with the reason when %s", async (_name, signIn, error) => {
  await expect(signInWithMock(signIn)).rejects.toMatchObject({ error, message: error });
});

test("lets the user choose another Google account at the next sign-in", async () => {
  let remembered: string | null = "anna@vendaro.test";
  const signIn = async () => ({
    type: "success",
    data: { user: { email: remembered ?? "ben@vendaro.test" } },
  });
  const signOut = async () => (remembered = null);
  expect(await signInWithMock(signIn, signOut)).toMatchObject({ email: "ben@vendaro.test" });
});

test("signIn throws an error when sign-in with Google is not configured", async () => {
  const client = createGoogleApiClient({});
  await client.initIfNotInitialized();
  await expect(client.signIn()).rejects.toThrow("not set up");
  await client.signOut();
});
