import { requestsOf } from "../test/control";
import type { Device } from "../test/device/Device";
import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn, restart, control } = devicesForFile();

/** What the service says when it is asked who is signed in. */
const currentUserStatus = async () =>
  (await requestsOf(control)).find(({ path }) => path === "users/self")?.status;

async function signOutOffline(device: Device) {
  await device.press("Menu");
  await device.press("Hi Anna!");
  await control("POST faults", { drop: true });
  await device.press("Log out");
  await device.see("Sign in to Vendaro");
  await control("DELETE faults");
}

test.each(["ios", "android"] as const)(
  "who signs out without a network stays signed out, and the next one signed in (%s)",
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
    expect(await until(currentUserStatus)).toBe(401);
  },
);

test.each(["ios", "android"] as const)(
  "a phone shows nothing of the messages for somebody who has signed out without a network (%s)",
  async (phone) => {
    const device = await signIn(phone, "anna");
    await signOutOffline(device);
    device.moveTo("background");
    await device.pushes.receive({ title: "Mia", body: "Are you there?" });
    expect([...device.pushes.shown.values()]).toEqual([]);
  },
);
