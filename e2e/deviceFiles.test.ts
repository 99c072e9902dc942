import { setTimeout as wait } from "node:timers/promises";
import { requestsOf } from "../test/control";
import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn, control } = devicesForFile();

test.each([
  ["ios", "an iPhone", ["file:///kept/100%25%20ios.txt"]],
  [
    "android",
    "an Android phone",
    ["content://cloud/document/7", "file:///sdcard/Download/100%25%20android.txt"],
  ],
] as const)("%s: a file is sent from %s and saved there, and no copy stays", async (...row) => {
  const [phone, , kept] = row;
  const device = await signIn(phone, "anna");
  device.pick(`100% ${phone}.txt`, "First we dance.");
  await device.press("Attach files");
  await device.press(`100% ${phone}.txt`);
  await device.press("Download file");
  await until(() => device.files.get(kept.at(-1) ?? "")?.length);
  await until(() => device.files.size === kept.length);
  expect([...device.files].map(([uri, content]) => [uri, String(content)])).toEqual(
    kept.map((uri) => [uri, "First we dance."]),
  );
});

test("two files of one name that are picked one after the other on an iPhone both arrive", async () => {
  const device = await signIn("ios", "anna");
  await control("POST faults", { path: "files/signature", delayMs: 1000, times: 1 });
  await control("DELETE requests");
  const contents = ["Mine", "Yours"];
  for (const content of contents) {
    device.pick("Plan.txt", content);
    await device.press("Attach files");
    await wait(400); // the next press at once would be taken for a second tap
  }
  const told = await until(async () => {
    const files = (await requestsOf(control)).filter(
      ({ method, path }) => method === "PUT" && path.startsWith("files/"),
    );
    return files.length === contents.length ? files : null;
  });
  const sent = told.map(async ({ body }) => (await fetch((body as { url: string }).url)).text());
  expect(await Promise.all(sent)).toEqual(contents);
});
