import { devicesForTestFile } from "./devices";

const { signIn } = devicesForTestFile();

test("saves the autocorrected name of a new card when the user presses Return on iOS", async () => {
  const anna = await signIn("ios", "anna");
  await anna.press("Board");
  await anna.press("Add card");
  await anna.type("name", "Plan teh");
  await anna.pressReturn("name");
  await anna.see("Plan the");
});
