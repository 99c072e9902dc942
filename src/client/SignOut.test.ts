import { deleteCookies } from "@/platform/http";
import { serviceForTestFile } from "../../test/service";
import { promiseOf } from "./Callback";
import { createLocalStorage } from "./localStorage";
import { SignOut } from "./SignOut";

const service = serviceForTestFile();

beforeEach(async () => {
  await service.control("POST reset");
  await service.signIn("mia");
});

/** Simulates a restart of the app, after which only the data on the device is left. */
const simulateRestart = (canDropCookies = true) =>
  new SignOut(
    createLocalStorage(),
    service.client.restApiClient.deauthenticate,
    canDropCookies ? deleteCookies : async () => false,
  );

const isSignedIn = () =>
  promiseOf(service.client.restApiClient.getCurrentUser).then(
    () => true,
    () => false,
  );

test("signs the user out even if the request does not reach the service", async () => {
  await service.control("POST faults", { drop: true, times: 1 });
  const signOut = simulateRestart();
  await signOut.start();
  expect(await signOut.completePending()).toBe(true);
  expect(await isSignedIn()).toBe(false);
});

test("a slow sign-out does not end the next session", async () => {
  await service.control("POST faults", { path: "deauthenticate", delayMs: 50 });
  const signOut = simulateRestart();
  await signOut.start();
  await signOut.completePending();
  await service.signIn("mia");
  expect(await isSignedIn()).toBe(true);
  expect(await simulateRestart().completePending()).toBe(true);
  expect(await isSignedIn()).toBe(true);
});

test("completes a failed sign-out at the next start in a browser", async () => {
  await service.control("POST faults", { path: "deauthenticate", status: 503, times: 1 });
  const signOut = simulateRestart(false);
  await signOut.start();
  expect(await signOut.completePending()).toBe(false);
  expect(await isSignedIn()).toBe(true);

  expect(await simulateRestart(false).completePending()).toBe(true);
  expect(await isSignedIn()).toBe(false);

  await service.signIn("mia");
  await simulateRestart(false).completePending();
  expect(await isSignedIn()).toBe(true);
});
