import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test('does not show "Reconnecting..." when the app starts online on Android', async () => {
  const mia = await signIn("android", "mia");
  expect(mia.texts()).not.toContain("Reconnecting...");
});
