import { devicesForTestFile } from "./devices";

const { signIn } = devicesForTestFile();

test('does not show "Reconnecting..." when the app starts online on Android', async () => {
  const mia = await signIn("android", "mia");
  expect(mia.texts()).not.toContain("Reconnecting...");
});
