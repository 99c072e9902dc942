import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test("a new card has the name that an iPhone corrects as one presses Return", async () => {
  const anna = await signIn("ios", "anna");
  await anna.press("Board");
  await anna.press("Add card");
  await anna.type("name", "Plan teh");
  await anna.pressReturn("name");
  await anna.see("Plan the");
});
