import { setTimeout as wait } from "node:timers/promises";
import { requestsOf } from "../test/control";
import type { Device } from "../test/device/Device";
import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn, control } = devicesForFile();

const names = ["Plan.txt", "Map.txt"];

async function attach(device: Device, name: string, content = name) {
  device.pick(name, content);
  await device.press("Attach files");
  await wait(400); // the next press at once would be taken for a second tap
}

/** What the service was told of files that it has got. */
const sentFiles = async () =>
  (await requestsOf(control)).filter(
    ({ method, path }) => method === "PUT" && path.startsWith("files/"),
  );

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

test("an iPhone offers files that have come while the person was elsewhere, one by one", async () => {
  const device = await signIn("ios", "anna");
  for (const name of names) await attach(device, name);
  await until(() => device.files.size === 0);
  for (const name of names) {
    await device.press(name);
    await wait(400);
    await device.press("Download file");
    device.moveTo("background");
  }
  await until(() => device.files.size === names.length);
  await wait(100);
  device.moveTo("active");
  await until(() => names.every((name) => device.files.has(`file:///kept/${name}`)));
});

test.each([
  ["first", 0],
  ["second", 1],
])("an iPhone that falls asleep over the %s of two files sends both", async (_which, sent) => {
  const device = await signIn("ios", "anna");
  await control("DELETE requests");
  await control("POST faults", { path: "files/signature", delayMs: 2000, times: 2 });
  for (const name of names) await attach(device, name);
  device.moveTo("background");
  await until(async () => (await sentFiles()).length === sent);
  await wait(400);
  device.timeOutRequests();
  device.moveTo("active");
  await until(async () => (await sentFiles()).length === names.length);
});

test("two files of one name that are picked one after the other on an iPhone both arrive", async () => {
  const device = await signIn("ios", "anna");
  await control("POST faults", { path: "files/signature", delayMs: 1000, times: 1 });
  await control("DELETE requests");
  const contents = ["Mine", "Yours"];
  for (const content of contents) await attach(device, "Plan.txt", content);
  const told = await until(async () => {
    const files = await sentFiles();
    return files.length === contents.length ? files : null;
  });
  const sent = told.map(async ({ body }) => (await fetch((body as { url: string }).url)).text());
  expect(await Promise.all(sent)).toEqual(contents);
});
