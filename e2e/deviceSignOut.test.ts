import { getRecordedRequests } from "../test/control";
import type { Device } from "../test/device/Device";
import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { signIn, restart, control } = devicesForTestFile();

/** Returns the status of the request for the signed-in user. It is 401 if no user is signed in. */
const getCurrentUserStatus = async () =>
  (await getRecordedRequests(control)).find(({ path }) => path === "users/self")?.status;

async function getSentMessages() {
  const requests = await getRecordedRequests(control);
  const messages = requests.filter(
    ({ method, path }) => method === "PUT" && path.startsWith("messages/"),
  );
  return messages.length > 0 && messages;
}

async function signOutOffline(device: Device, greeting = "Hi Anna!") {
  await device.press("Menu");
  await device.press(greeting);
  await control("POST faults", { drop: true });
  await device.press("Log out");
  await device.see("Sign in to Vendaro");
  await control("DELETE faults");
}

test.each(["ios", "android"] as const)(
  "keeps the user signed out on %s when the app restarts after an offline sign-out",
  async (phone) => {
    const device = await signIn(phone, "anna");
    await signOutOffline(device);
    await control("POST faults", { path: "deauthenticate", drop: true, times: 1 });
    await signIn(phone, "anna", device);

    const restarted = restart(device);
    await restarted.see("The new photos are here.");
    await signOutOffline(restarted);
    await control("DELETE requests");
    restart(restarted);
    expect(await until(getCurrentUserStatus)).toBe(401);
  },
);

test.each(["ios", "android"] as const)(
  "shows no push messages on %s when the user has signed out offline",
  async (phone) => {
    const device = await signIn(phone, "anna");
    device.moveTo("background");
    await device.pushes.receive({ title: "Mia", body: "Are you there?" });
    await until(() => device.pushes.alerts[0]);
    device.moveTo("active");
    await signOutOffline(device);
    device.moveTo("background");
    await device.pushes.receive({ title: "Mia", body: "Hello?" });
    expect([...device.pushes.shown.values()]).toEqual([]);
  },
);

const lostChangesAlert = "Something that you wrote offline could not be saved";

test("shows an alert about lost changes when the user signs out before a message is sent", async () => {
  const device = await signIn("android", "anna");
  const write = async () => {
    await control("POST faults", { drop: true });
    await device.type("Message Website", "On my way");
    await device.press("Send");
    await device.see("On my way");
  };
  await write();
  await signOutOffline(device);
  await device.see(lostChangesAlert);

  await signIn("android", "anna", device);
  await write();
  const restarted = restart(device);
  await restarted.see("Houston, we have a problem!");
  await signOutOffline(restarted, "Hi !"); // without a connection, the user's name is unknown
  await restarted.see(lostChangesAlert);
});

test("sends an unsent message of an ended session when its author signs in again after another user", async () => {
  const device = await signIn("ios", "anna");
  await control("POST faults", { method: "PUT", status: 401 });
  await control("POST faults", { path: "users/self", status: 401 });
  await device.type("Message Website", "Almost there");
  await device.press("Send");
  await device.see("Sign in to Vendaro");
  await control("DELETE faults");

  await signIn("ios", "mia", device);
  await control("POST faults", { drop: true });
  const restarted = restart(device);
  await restarted.see("Houston, we have a problem!");
  await signOutOffline(restarted, "Hi !");
  expect(restarted.texts()).not.toContain(lostChangesAlert);

  await control("DELETE requests");
  await signIn("ios", "anna", restarted);
  expect(await until(getSentMessages)).toMatchObject([{ body: { content: "Almost there" } }]);
});

test("discards a message written before the app knew that the session had ended", async () => {
  const device = await signIn("ios", "anna");
  await control("DELETE requests");
  const path = "users/self";
  await control("POST faults", { path, status: 401, delayMs: 60_000, times: 1 });
  const restarted = restart(device);
  await restarted.type("Message Website", "From Anna");
  await restarted.press("Send");
  await restarted.see("From Anna");
  await control("DELETE faults");
  await restarted.see(lostChangesAlert);

  await signIn("ios", "mia", restarted);
  await restarted.type("Message Website", "From Mia");
  await restarted.press("Send");
  expect(await until(getSentMessages)).toMatchObject([{ body: { content: "From Mia" } }]);
  expect(restarted.texts()).not.toContain("From Anna");
});
