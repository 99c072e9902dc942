import { devicesForTestFile } from "./devices";

const { signIn, restart } = devicesForTestFile();

test("delivers chat messages between a user on iOS and a user on Android", async () => {
  const anna = await signIn("ios", "anna");
  const mia = await signIn("android", "mia");

  await anna.type("Message Website", "Is it *done*?");
  await anna.press("Send");
  await mia.see("Is it done?");
  await mia.type("Message Website", "Yes :tada:");
  await mia.press("Send");
  await anna.see("Yes");

  for (const device of [anna, mia]) {
    await device.press("Board");
    await device.press("Plan the launch party");
    await device.see("Description");
    await restart(device).see("Is it done?");
  }
});
