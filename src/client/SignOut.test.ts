import { startService } from "../../service/startService";
import { controlOf, type Control } from "../../test/control";
import { dropCookies } from "../platform/http";
import { promiseOf } from "./Callback";
import { createLocalStorage } from "./localStorage";
import { SignOut } from "./SignOut";
import { VendaroClient } from "./VendaroClient";

let service: Awaited<ReturnType<typeof startService>>;
let control: Control;
let client: VendaroClient["restApiClient"];

beforeAll(async () => {
  service = await startService(0);
  control = controlOf(service.address);
  const restApi = { endpoint: `${service.address}/api` };
  client = new VendaroClient({ restApi }).restApiClient;
});
afterAll(() => service.close());

const signIn = () => promiseOf(client.authenticateWithCookie, "mia@vendaro.test", "vendaro");
beforeEach(async () => {
  await control("POST reset");
  await signIn();
});

/** A client just started: it knows what the device has kept, and no more. */
const startClient = (canDropCookies = true) =>
  new SignOut(
    createLocalStorage(),
    client.deauthenticate,
    canDropCookies ? dropCookies : async () => false,
  );

const isSignedIn = () =>
  promiseOf(client.getCurrentUser).then(
    () => true,
    () => false,
  );

test("ends the sign-in also when the service does not hear of it", async () => {
  await control("POST faults", { drop: true, times: 1 });
  const signOut = startClient();
  await signOut.begin();
  expect(await signOut.settle()).toBe(true);
  expect(await isSignedIn()).toBe(false);
});

test("a sign-in waits for the end of the sign-out, and keeps its own cookie", async () => {
  await control("POST faults", { path: "deauthenticate", delayMs: 50 });
  const signOut = startClient();
  await signOut.begin();
  await signOut.settle();
  await signIn();
  expect(await isSignedIn()).toBe(true);
  expect(await startClient().settle()).toBe(true);
  expect(await isSignedIn()).toBe(true);
});

test("a browser remembers the wish until the service has answered", async () => {
  await control("POST faults", { path: "deauthenticate", status: 503, times: 1 });
  const signOut = startClient(false);
  await signOut.begin();
  expect(await signOut.settle()).toBe(false);
  expect(await isSignedIn()).toBe(true);

  expect(await startClient(false).settle()).toBe(true);
  expect(await isSignedIn()).toBe(false);

  await signIn();
  await startClient(false).settle();
  expect(await isSignedIn()).toBe(true);
});
