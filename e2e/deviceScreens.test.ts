import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { signIn } = devicesForTestFile();

test("closes a card on iOS only when a swipe starts at the edge of the screen", async () => {
  const anna = await signIn("ios", "anna");
  expect(anna.swipe("edge")).toBe(false);
  await anna.press("Board");
  await anna.press("Plan the launch party");
  await anna.see("Checklist");
  expect(anna.swipe("middle")).toBe(false);
  expect(anna.swipe("edge")).toBe(true);
  await until(() => !anna.texts().includes("Checklist"));
});

test("removes the focus from a text field on Android when another screen covers the field", async () => {
  const anna = await signIn("android", "anna");
  await anna.type("Message Website", "Is it");
  await anna.press("Board");
  await anna.press("Plan the launch party");
  await anna.press("ADD ITEM TO LIST");
  await anna.type("name", "Bake a cake");
  await anna.press("CANCEL");
  await until(() => !anna.texts().includes("CANCEL"));
  await anna.press("Plan the launch party");
  await anna.type("Card name", "Plan the party");
  await anna.press("Description");
  await anna.type("Description", "With candles");
  await anna.press("Cancel");
  await anna.see("Plan the party");
  await until(() => !anna.texts().includes("Cancel"));
});
