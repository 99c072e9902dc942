import { until } from "../test/until";
import { devicesForFile } from "./devices";

const { signIn } = devicesForFile();

test("a swipe leads back from an iPhone's edge alone, and never out of a space", async () => {
  const anna = await signIn("ios", "anna");
  expect(anna.swipe("edge")).toBe(false);
  await anna.press("Board");
  await anna.press("Plan the launch party");
  await anna.see("Checklist");
  expect(anna.swipe("middle")).toBe(false);
  expect(anna.swipe("edge")).toBe(true);
  await until(() => !anna.texts().includes("Checklist"));
});
