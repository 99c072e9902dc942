import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { until } from "../test/until";
import { phonesForFile, press, seeSpace, waitUntil } from "./phone";

const { control, open, signInElsewhere } = phonesForFile();

/** Returns how far down the screen a message begins, or undefined if it is not rendered. */
async function placeOf(page: Page, text: string) {
  // In one step: `boundingBox` would wait for a message that disappears after `count` found it.
  const places = await page
    .getByText(text, { exact: true })
    .evaluateAll((found) => found.map((message) => Math.round(message.getBoundingClientRect().y)));
  return places[0];
}

async function isOnScreen(page: Page, text: string) {
  const place = (await placeOf(page, text)) ?? -1;
  return place > 100 && place < 800;
}

const seeOnScreen = (page: Page, text: string) => waitUntil(() => isOnScreen(page, text));

/** Turns the wheel until a message is on the screen. */
async function scrollTo(page: Page, text: string, step = 2000) {
  await page.mouse.move(200, 400);
  await waitUntil(async () => {
    await page.mouse.wheel(0, step);
    return isOnScreen(page, text);
  });
}

test("a chat opens where one had stopped reading, and only a finger moves what is read", async () => {
  const { write } = await signInElsewhere("mia");
  const seeRead = (messageId: string) =>
    until(async () => JSON.stringify(await control("GET requests")).includes(`"${messageId}"}`));
  for (let line = 1; line < 100; line++) await write(`Line ${line}`);
  const lastId = await write("Line 100");

  const page = await open({ person: "anna", phone: "android" });
  await seeOnScreen(page, "New messages");
  await seeOnScreen(page, "Line 3");
  await scrollTo(page, "Line 100");
  await seeRead(lastId);
  const newestId = await write("Line 101");
  await seeOnScreen(page, "Line 101");
  await seeRead(newestId);

  await page.reload();
  await seeSpace(page);
  await seeOnScreen(page, "Line 101");
  for (let line = 95; line > 15; line -= 5) {
    await seeOnScreen(page, `Line ${line}`);
    // Nobody scrolls further than to what is drawn.
    await page.getByText(`Line ${line - 10}`, { exact: true }).waitFor({ state: "attached" });
    const place = (await placeOf(page, `Line ${line}`)) ?? 0;
    await page.mouse.wheel(0, -135);
    await page.waitForTimeout(150);
    // No more than the finger: nothing that comes in above pushes what one reads.
    const moved = ((await placeOf(page, `Line ${line}`)) ?? 0) - place;
    expect(moved).toBeGreaterThan(0);
    expect(moved).toBeLessThanOrEqual(135);
  }

  const place = await placeOf(page, "Line 20");
  await press(page, "Notifications");
  await press(page, "Back");
  await seeOnScreen(page, "Line 20");
  expect(await placeOf(page, "Line 20")).toBe(place);
});

test("a chat that one comes back to follows what is written at once", async () => {
  const { call, write } = await signInElsewhere("mia");
  for (let line = 1; line < 19; line++) await write(`Line ${line}`);
  const lastId = await write("Line 19");
  const page = await open({ person: "anna", phone: "android" });
  await scrollTo(page, "Line 19");

  await page.getByRole("tab", { name: "Board" }).click();
  // This makes the chat higher.
  await call(`PUT messages/${lastId}/reactions/${idOf("like")}`, { emojiCode: ":+1:" });
  await page.waitForTimeout(1000); // what the feed brings shows a little later
  await page.getByRole("tab", { name: "Chat" }).click();
  await seeOnScreen(page, "Line 19");
  for (let line = 20; line < 25; line++) {
    await write(`Line ${line}`);
    await seeOnScreen(page, `Line ${line}`);
  }
});

test("while two people talk, the line above what was new stays where it is", async () => {
  const { write } = await signInElsewhere("mia");
  await write("Are you there?");
  const page = await open({ person: "anna" });
  await seeOnScreen(page, "Are you there?");
  const placeOfLine = async () =>
    ((await placeOf(page, "Are you there?")) ?? 0) - ((await placeOf(page, "New messages")) ?? 0);
  const place = await placeOfLine();
  for (const responseDelayMs of [0, 1500]) {
    await control("POST faults", { method: "PUT", path: "messages/*", responseDelayMs, times: 1 });
    await page.getByRole("textbox").fill(`Yes, ${responseDelayMs}`);
    const isSent = page.waitForResponse(/messages\/[^/]+$/);
    await press(page, "Send");
    await seeOnScreen(page, `Yes, ${responseDelayMs}`);
    await write(`Good, ${responseDelayMs}`);
    await seeOnScreen(page, `Good, ${responseDelayMs}`);
    await isSent;
    await page.waitForTimeout(300); // the screen follows a little later
    expect(await placeOfLine()).toBe(place);
  }
});

test("whoever is taken out of a public space reads on in its chat", async () => {
  const page = await open({ person: "anna" });
  await seeOnScreen(page, "The new photos are here.");
  await control("DELETE requests");
  const adam = await signInElsewhere("adam");
  await adam.call(`DELETE projects/${idOf("Website")}/people/${idOf("anna")}`);
  await until(async () => JSON.stringify(await control("GET requests")).includes("messageBoard"));
  await page.getByText("Loading more").waitFor({ state: "detached" });
  await seeOnScreen(page, "The new photos are here.");
});

test("leaves no part of a chat empty when the window becomes wider", async () => {
  const { write } = await signInElsewhere("anna");
  const longLine = (line: number) => `Line ${line} ${"and so on ".repeat(100)}`;
  for (let line = 1; line <= 60; line++) await write(longLine(line));
  const page = await open({ person: "anna", size: { width: 344, height: 882 } });
  await seeOnScreen(page, longLine(60));
  await scrollTo(page, longLine(30), -300);
  await page.setViewportSize({ width: 1376, height: 882 });
  await page.waitForTimeout(1000); // the list first has to measure its rows again
  await until(() =>
    page.evaluate(() =>
      [200, 300, 400, 500, 600, 700].every((y) => document.elementFromPoint(300, y)?.textContent),
    ),
  );
});
