import { idOf } from "../service/scenarios";
import { getRecordedRequests } from "../test/control";
import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { signIn, control, restart } = devicesForTestFile();

test("sends a message again when iOS ends the request with a timeout", async () => {
  const anna = await signIn("ios", "anna");
  const mia = await signIn("android", "mia");
  const fault = { method: "PUT", path: "messages/*", delayMs: 1500, drop: true, times: 1 };
  await control("POST faults", fault);
  await control("DELETE requests");
  await anna.type("Message Website", "Are you there?");
  await anna.press("Send");
  await until(async () =>
    (await getRecordedRequests(control)).some(({ method }) => method === "PUT"),
  );
  anna.timeOutRequests();
  await mia.see("Are you there?");
});

test("sends unsent messages in their original order when the app restarts", async () => {
  const anna = await signIn("ios", "anna");
  const mia = await signIn("android", "mia");
  await control("POST faults", { path: "messages/*", drop: true });
  for (const text of ["First", "Second"]) {
    await anna.type("Message Website", text);
    await anna.press("Send");
    // For 400 ms after a screen opens, the app ignores a repeated press as a possible double tap.
    await new Promise((resolve) => setTimeout(resolve, 400));
  }
  await anna.see("Waiting for the connection");
  const restarted = restart(anna);
  await control("DELETE faults");
  for (const device of [restarted, mia]) {
    await device.see("Second");
    expect(device.texts().filter((text) => ["First", "Second"].includes(text))).toEqual([
      "First",
      "Second",
    ]);
  }
});

test("sends the workspace's ID with a message that the user writes while the app is loading", async () => {
  const anna = await signIn("android", "anna");
  await control("POST faults", { path: "users/self/initialData/*", delayMs: 60_000, times: 1 });
  const restarted = restart(anna);
  await restarted.type("Message Website", "So soon");
  await restarted.press("Send");
  await control("DELETE faults");
  const find = async () =>
    (await getRecordedRequests(control)).find(({ body }) => Object(body).content === "So soon");
  expect(await until(find)).toMatchObject({ body: { organizationId: idOf("acme") } });
});
