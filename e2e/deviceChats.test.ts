import { randomUUID } from "node:crypto";
import { idOf } from "../service/scenarios";
import { devicesForFile } from "./devices";

const { restart, signIn, signInElsewhere } = devicesForFile();

test("a chat stays where the finger has left it, whatever comes in below", async () => {
  const mia = await signInElsewhere("mia");
  const writeLines = async (first: number, last: number) => {
    const place = { containerType: "project", containerId: idOf("Website") };
    for (let line = first; line <= last; line++) {
      await mia.call(`PUT messages/${randomUUID()}`, { ...place, content: `Line ${line}.` });
    }
  };
  const anna = await signIn("ios", "anna");
  await writeLines(1, 20);
  await anna.see("Line 20.");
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

  // A fling can end past the rows that are drawn so far.
  anna.stop();
  await writeLines(27, 120);
  const restarted = restart(anna);
  await restarted.see("Line 35.");
  const distance = restarted.distanceOf("Line 35.");
  restarted.drag("Line 35.", -1000);
  await restarted.see("Line 50.");
  expect(restarted.distanceOf("Line 35.")).toBe(distance + 1000);
});
