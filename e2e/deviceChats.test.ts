import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { control, restart, signIn, signInElsewhere } = devicesForTestFile();

const isMarkedAsRead = async (messageId: string) =>
  JSON.stringify(await control("GET requests")).includes(`"${messageId}"}`);

test("does not mark messages as read when a push message starts the app in the background", async () => {
  const anna = await signIn("ios", "anna");
  const { write } = await signInElsewhere("mia");
  anna.stop();
  const id = await write("Are you there?");
  const restarted = restart(anna, { appState: "background" });
  await restarted.see("Are you there?");
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(await isMarkedAsRead(id)).toBe(false);
  restarted.moveTo("active");
  await until(() => isMarkedAsRead(id));
});

test("keeps the scroll position of a chat when new messages arrive while the user reads older ones", async () => {
  const { write } = await signInElsewhere("mia");
  const writeLines = async (first: number, last: number) => {
    let id = "";
    for (let line = first; line <= last; line++) id = await write(`Line ${line}.`);
    return id;
  };
  const anna = await signIn("ios", "anna");
  const id = await writeLines(1, 20);
  await anna.see("Line 20.");
  anna.drag("Line 20.", anna.distanceOf("Line 20."));
  await until(() => isMarkedAsRead(id));
  anna.drag("Line 20.", 300);
  await writeLines(21, 21);
  await anna.see("Line 21.");
  expect(anna.distanceOf("Line 20.")).toBe(-300);

  anna.drag("Line 21.", -360);
  await writeLines(22, 25);
  await anna.see("Line 25.");
  expect(anna.distanceOf("Line 25.")).toBe(0);
  anna.drag("Line 25.", 100);
  await writeLines(26, 26);
  await anna.see("Line 26.");
  expect(anna.distanceOf("Line 25.")).toBe(-100);

  anna.stop();
  await writeLines(27, 120);
  const restarted = restart(anna);
  await restarted.see("Line 35.");
  // The chat opens with the last read message at the top of the screen.
  await until(
    () => restarted.distanceOf("Line 25.") > 700 && restarted.distanceOf("Line 25.") < 844,
  );
  const distance = restarted.distanceOf("Line 35.");
  // Scroll past the rendered rows, like a fast swipe. The chat must not jump to its end.
  restarted.drag("Line 35.", -1000);
  await restarted.see("Line 50.");
  expect(restarted.distanceOf("Line 35.")).toBe(distance + 1000);
});
