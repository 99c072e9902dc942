import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test.each([
  ["ios", "an iPhone", ["file:///kept/Plan%20100%25.txt"]],
  [
    "android",
    "an Android phone",
    ["content://cloud/document/7", "file:///sdcard/Download/Plan%20100%25.txt"],
  ],
] as const)("%s: a file is sent from %s and saved there, and no copy stays", async (...row) => {
  const [phone, , kept] = row;
  const device = await signIn(phone, "anna");
  device.pick("Plan 100%.txt", "First we dance.");
  await device.press("Attach files");
  await device.press("Plan 100%.txt");
  await device.press("Download file");
  await until(() => device.files.get(kept.at(-1) ?? "")?.length);
  await until(() => device.files.size === kept.length);
  expect([...device.files].map(([uri, content]) => [uri, String(content)])).toEqual(
    kept.map((uri) => [uri, "First we dance."]),
  );
});
