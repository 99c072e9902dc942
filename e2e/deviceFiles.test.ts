import { setTimeout as wait } from "node:timers/promises";
import { getRecordedRequests } from "../test/control";
import type { Device } from "../test/device/Device";
import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { signIn, control } = devicesForTestFile();

const fileNames = ["Plan.txt", "Map.txt"];

async function attachFile(device: Device, name: string, content = name) {
  device.setPickedFile(name, content);
  await device.press("Attach files");
  // The app would ignore an immediate second press, as part of a double tap.
  await wait(400);
}

/** Returns the requests that report an uploaded file to the service. */
const getUploadRequests = async () =>
  (await getRecordedRequests(control)).filter(
    ({ method, path }) => method === "PUT" && path.startsWith("files/"),
  );

test.each([
  ["ios", ["file:///kept/100%25%20ios.txt"]],
  ["android", ["content://cloud/document/7", "file:///sdcard/Download/100%25%20android.txt"]],
] as const)("deletes temporary files on %s after an upload and download", async (phone, kept) => {
  const device = await signIn(phone, "anna");
  device.setPickedFile(`100% ${phone}.txt`, "First we dance.");
  await device.press("Attach files");
  await device.press(`100% ${phone}.txt`);
  await device.press("Download file");
  await until(() => device.files.get(kept.at(-1) ?? "")?.length);
  await until(() => device.files.size === kept.length);
  expect([...device.files].map(([uri, content]) => [uri, String(content)])).toEqual(
    kept.map((uri) => [uri, "First we dance."]),
  );
});

test("opens the share sheet for each finished download when the user returns to the app on iOS", async () => {
  const device = await signIn("ios", "anna");
  for (const name of fileNames) await attachFile(device, name);
  await until(() => device.files.size === 0);
  for (const name of fileNames) {
    await device.press(name);
    await wait(400);
    await device.press("Download file");
    device.moveTo("background");
  }
  await until(() => device.files.size === fileNames.length);
  await wait(100);
  device.moveTo("active");
  await until(() => fileNames.every((name) => device.files.has(`file:///kept/${name}`)));
});

test.each([
  ["first", 0],
  ["second", 1],
])("uploads both files when iOS suspends the app during the %s upload", async (_which, sent) => {
  const device = await signIn("ios", "anna");
  await control("DELETE requests");
  await control("POST faults", { path: "files/signature", delayMs: 2000, times: 2 });
  for (const name of fileNames) await attachFile(device, name);
  device.moveTo("background");
  await until(async () => (await getUploadRequests()).length === sent);
  await wait(400);
  device.timeOutRequests();
  device.moveTo("active");
  await until(async () => (await getUploadRequests()).length === fileNames.length);
});

test("uploads both files when the user picks two files with the same name on iOS", async () => {
  const device = await signIn("ios", "anna");
  await control("POST faults", { path: "files/signature", delayMs: 1000, times: 1 });
  await control("DELETE requests");
  const contents = ["Mine", "Yours"];
  for (const content of contents) await attachFile(device, "Plan.txt", content);
  const uploadRequests = await until(async () => {
    const files = await getUploadRequests();
    return files.length === contents.length ? files : null;
  });
  const uploadedContents = uploadRequests.map(async ({ body }) =>
    (await fetch((body as { url: string }).url)).text(),
  );
  expect(await Promise.all(uploadedContents)).toEqual(contents);
});
