import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { until } from "../test/until";
import { phonesForTestFile, press, seeSpace, waitUntil } from "./phone";

const { control, open, signInElsewhere } = phonesForTestFile();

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

/** Waits until a text is on the screen and has stopped moving. */
const seeAtRest = (page: Page, text: string) =>
  waitUntil(async () => {
    const place = await placeOf(page, text);
    await page.waitForTimeout(300);
    return (await isOnScreen(page, text)) && (await placeOf(page, text)) === place;
  });

/** Whether the app has marked a message as read. */
const isRead = async (messageId: string) =>
  JSON.stringify(await control("GET requests")).includes(`"${messageId}"}`);

/** Scrolls down until the app marks the newest message as read. */
async function readTo(page: Page, messageId: string) {
  await page.mouse.move(200, 400);
  await waitUntil(async () => {
    await page.mouse.wheel(0, 2000);
    return isRead(messageId);
  });
}

/** Scrolls up until a text is on the screen. */
async function scrollUpTo(page: Page, text: string, step: number) {
  await page.mouse.move(200, 400);
  await waitUntil(async () => {
    await page.mouse.wheel(0, -step);
    await page.waitForTimeout(100); // otherwise, the list could scroll past the text unnoticed
    return isOnScreen(page, text);
  });
}

test("opens a chat at the first unread message, and then moves it only when the user scrolls", async () => {
  const { write } = await signInElsewhere("mia");
  for (let line = 1; line < 100; line++) await write(`Line ${line}`);
  const lastId = await write("Line 100");

  const page = await open({ person: "anna", phone: "android" });
  await seeOnScreen(page, "New messages");
  await seeOnScreen(page, "Line 3");
  await readTo(page, lastId);
  const newestId = await write("Line 101");
  await seeOnScreen(page, "Line 101");
  await until(() => isRead(newestId));

  await page.reload();
  await seeSpace(page);
  await seeOnScreen(page, "Line 101");
  for (let line = 95; line > 15; line -= 5) {
    await seeOnScreen(page, `Line ${line}`);
    // The next messages must be rendered before the user scrolls to them.
    await page.getByText(`Line ${line - 10}`, { exact: true }).waitFor({ state: "attached" });
    const place = (await placeOf(page, `Line ${line}`)) ?? 0;
    await page.mouse.wheel(0, -135);
    await page.waitForTimeout(150);
    // The messages may only move with the user's finger, not because of older messages above.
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

test("shows new messages at the bottom when the user returns to a chat", async () => {
  const { call, write } = await signInElsewhere("mia");
  for (let line = 1; line < 19; line++) await write(`Line ${line}`);
  const lastId = await write("Line 19");
  const page = await open({ person: "anna", phone: "android" });
  await readTo(page, lastId);

  await page.getByRole("tab", { name: "Board" }).click();
  // The reaction makes the chat higher.
  await call(`PUT messages/${lastId}/reactions/${idOf("like")}`, { emojiCode: ":+1:" });
  await page.waitForTimeout(1000); // buffered feed messages arrive a little later
  await page.getByRole("tab", { name: "Chat" }).click();
  await seeOnScreen(page, "Line 19");
  for (let line = 20; line < 25; line++) {
    await write(`Line ${line}`);
    await seeOnScreen(page, `Line ${line}`);
  }
});

test("keeps the 'New messages' line in place while two users write to each other", async () => {
  const { write } = await signInElsewhere("mia");
  await write("Are you there?");
  const page = await open({ person: "anna" });
  await seeOnScreen(page, "Are you there?");
  await seeOnScreen(page, "Mia Larsen"); // the names of the authors make their rows taller
  const firstNew = "@anna which photo do you like?"; // avatars of readers may appear below it
  const placeOfLine = async () =>
    ((await placeOf(page, firstNew)) ?? 0) - ((await placeOf(page, "New messages")) ?? 0);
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
    await page.waitForTimeout(300); // the list may still move
    expect(await placeOfLine()).toBe(place);
  }
});

test("still shows the chat of a public space after the user was removed from it", async () => {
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
  await scrollUpTo(page, longLine(30), 300);
  await page.setViewportSize({ width: 1376, height: 882 });
  await page.waitForTimeout(1000); // the list first has to measure its rows again
  await until(() =>
    page.evaluate(() =>
      [200, 300, 400, 500, 600, 700].every((y) => document.elementFromPoint(300, y)?.textContent),
    ),
  );
});

test("keeps the visible messages in place when older ones appear above", async () => {
  const { write } = await signInElsewhere("anna");
  for (let line = 1; line <= 160; line++) await write(`Line ${line}`);
  const page = await open({ person: "anna" });
  await seeOnScreen(page, "Line 160");
  let loadOlder = () => {};
  await page.route(/messageBoard/, async (route) => {
    await new Promise<void>((resolve) => (loadOlder = resolve));
    await route.continue();
  });
  const highest = page.getByText(/^Line \d+$/).first();
  for (let pages = 0; pages < 3; pages++) {
    await scrollUpTo(page, "Loading more...", 2000);
    await page.waitForTimeout(300); // the last turn of the wheel may still move the list
    const line = await highest.innerText();
    const place = await placeOf(page, line);
    loadOlder();
    await until(async () => (await highest.innerText()) !== line);
    await page.waitForTimeout(300);
    expect(await placeOf(page, line)).toBe(place);
  }
});

test("keeps the first unread messages in place when a link preview appears", async () => {
  const { write } = await signInElsewhere("mia");
  for (let line = 1; line <= 20; line++) await write(`Line ${line}`);
  await control("POST faults", { path: "_internal/linkMetadata", delayMs: 60_000 });
  const page = await open({ person: "anna" });
  await seeAtRest(page, "New messages");
  // Check each frame, because the message above the preview must not move even briefly.
  const measuring = page.getByText("Let us decide on Monday").evaluate(
    (message) =>
      new Promise<number[]>((resolve) => {
        const places = new Set<number>();
        let framesLeft = 10;
        const measure = () => {
          places.add(Math.round(message.getBoundingClientRect().y));
          if (document.body.textContent.includes("A page of")) framesLeft--;
          if (framesLeft > 0) requestAnimationFrame(measure);
          else resolve([...places]);
        };
        measure();
      }),
  );
  await control("DELETE faults"); // ends the delay
  expect(await measuring).toHaveLength(1);
});

test("follows new messages as soon as the user has scrolled to the bottom", async () => {
  const { write } = await signInElsewhere("anna");
  for (let line = 1; line <= 40; line++) await write(`Line ${line}`);
  const page = await open({ person: "anna" });
  await seeAtRest(page, "Line 40");
  const place = await placeOf(page, "Line 39");
  await scrollUpTo(page, "Line 20", 200);
  await waitUntil(async () => {
    await page.mouse.wheel(0, 200);
    return (await placeOf(page, "Line 39")) === place;
  });
  // Make the last message taller. A new message would have the same effect, but can't be timed to
  // appear exactly now.
  await page
    .getByText("Line 40", { exact: true })
    .evaluate((message) => message.append(document.createElement("p"), "Line 41"));
  await page.waitForTimeout(300); // the list may still move
  expect(await placeOf(page, "Line 39")).toBeLessThan(place ?? 0);
});
