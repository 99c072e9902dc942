import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test("an Android phone says nothing of a network that was there all along", async () => {
  const mia = await signIn("android", "mia");
  expect(mia.texts()).not.toContain("Reconnecting...");
});
