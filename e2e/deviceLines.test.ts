import type { RecordedRequest } from "../service/Api";
import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn, control } = devicesForFile();

test("a message on which the phone's system gave up is sent again", async () => {
  const anna = await signIn("ios", "anna");
  const mia = await signIn("android", "mia");
  const fault = { method: "PUT", path: "messages/*", delayMs: 1500, drop: true, times: 1 };
  await control("POST faults", fault);
  await control("DELETE requests");
  await anna.type("Message Website", "Are you there?");
  await anna.press("Send");
  await until(async () =>
    ((await control("GET requests")) as RecordedRequest[]).some(({ method }) => method === "PUT"),
  );
  anna.timeOutRequests();
  await mia.see("Are you there?");
});
