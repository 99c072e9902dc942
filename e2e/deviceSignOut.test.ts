import type { RecordedRequest } from "../service/Api";
import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn, restart, control } = devicesForFile();

/** What the service says when it is asked who is signed in. */
const currentUserStatus = async () =>
  ((await control("GET requests")) as RecordedRequest[]).find(({ path }) => path === "users/self")
    ?.status;

test.each(["ios", "android"] as const)(
  "who signs out without a network stays signed out, and the next one signed in (%s)",
  async (phone) => {
    const device = await signIn(phone, "anna");
    const signOut = async (from: typeof device) => {
      await from.press("Menu");
      await from.press("Hi Anna!");
      await control("POST faults", { drop: true });
      await from.press("Log out");
      await from.see("Sign in to Vendaro");
      await control("DELETE faults");
    };
    await signOut(device);
    await control("POST faults", { path: "deauthenticate", drop: true, times: 1 });
    await signIn(phone, "anna", device);

    const restarted = restart(device);
    await restarted.see("The new photos are here.");
    await signOut(restarted);
    await control("DELETE requests");
    restart(restarted);
    expect(await until(currentUserStatus)).toBe(401);
  },
);
