import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { phonesForTestFile, press, see } from "./phone";

const { open, signInElsewhere } = phonesForTestFile();

const name = "Write the text of the pricing page";

async function openCard(page: Page) {
  await page.getByRole("tab", { name: "Board" }).click();
  await page.getByText(name).click();
  await page.getByRole("tab", { name: "Comments" }).waitFor();
}

test("updates an open card when another user changes it", async () => {
  const anna = await open({ person: "anna" });
  const mia = await open({ person: "mia", phone: "android" });
  await openCard(anna);
  await openCard(mia);

  // Mia has not saved this text yet. Anna's changes must not overwrite it.
  const item = mia.getByRole("textbox", { name: "Checklist item" }).nth(1);
  await item.fill("Compare with the last two years");

  await press(anna, name);
  await anna.getByLabel("Card name").fill("Write the pricing page");
  await anna.getByLabel("Card name").press("Enter");
  await anna.getByRole("radio", { name: "50%" }).click();
  await press(anna, "Due date");
  await anna.locator("input[type=date]").fill("2030-05-17");
  await anna.keyboard.press("Escape");
  await anna.getByRole("checkbox", { name: "Compare" }).click();
  await press(anna, "ADD ITEM TO LIST");
  await anna.getByLabel("name").fill("Ask a customer");
  await press(anna, "ADD");
  await press(anna, "Card assignees");
  await press(anna, "Add");
  await press(anna, "Adam");
  await press(anna, "Back");
  await press(anna, "Back");
  const picked = anna.waitForEvent("filechooser");
  await press(anna, "Browse");
  await (
    await picked
  ).setFiles({ name: "prices.txt", mimeType: "text/plain", buffer: Buffer.from("9") });
  await press(anna, "Three plans");
  await anna.getByLabel("Description").fill("Two plans");
  await press(anna, "Bold");
  await press(anna, "Save description");

  await see(mia, "Write the pricing page");
  await see(mia, "17 May");
  await see(mia, "Two plans");
  await see(mia, "prices.txt");
  await mia.getByRole("radio", { name: "50%", checked: true }).waitFor();
  await mia.getByRole("checkbox", { name: "Compare", checked: true }).waitFor();
  await mia.getByRole("checkbox", { name: "Ask a customer" }).waitFor();
  expect(await item.inputValue()).toBe("Compare with the last two years");
  await press(mia, "Back");
  await anna.getByRole("checkbox", { name: "the last two years", checked: true }).waitFor();
});

test("keeps a half-typed card name when the user follows a link to another card", async () => {
  const page = await open({ person: "mia" });
  const adam = await signInElsewhere("adam");
  const other = idOf("Release notes for version 4");
  await adam.call(`PUT messages/${idOf("See there")}`, {
    containerType: "task",
    containerId: idOf(name),
    content: `${new URL(page.url()).origin}/projects?taskId=${other}`,
  });
  await openCard(page);
  await press(page, name);
  await page.getByLabel("Card name").fill("Half a na");
  await page.getByRole("tab", { name: "Comments" }).click();
  await page.getByRole("link", { name: other }).click();
  await page.getByRole("button", { name: "Release notes for version 4" }).waitFor();
  await press(page, "Back");
  await see(page, "Half a na");
});

test("keeps the focus in a text field when typing a long text makes the card scroll", async () => {
  const page = await open({ person: "anna", size: { width: 360, height: 480 } });
  await openCard(page);
  const item = page.getByRole("textbox", { name: "Checklist item" }).last();
  const text = "and so on ".repeat(20);
  await item.fill("");
  await page.keyboard.type(text, { delay: 20 });
  expect(await item.inputValue()).toBe(text);
});

test("puts the cursor at the end of a card's name when the user presses the name", async () => {
  const page = await open({ person: "anna" });
  await openCard(page);
  await press(page, name);
  await page.getByLabel("Card name").waitFor();
  await page.keyboard.type("!");
  expect(await page.getByLabel("Card name").inputValue()).toBe(`${name}!`);
});

/**
 * Performs press 1 or 2 (`count`) of a double press, which began at the time `start` in seconds.
 */
type Press = (page: Page, x: number, y: number, count: 1 | 2, start: number) => Promise<void>;

const presses: Readonly<Record<string, Press>> = {
  async tap(page, x, y, count, start) {
    const session = await page.context().newCDPSession(page);
    const timestamp = start + 0.2 * (count - 1); // a busy page receives the tap later
    const touch = { x, y };
    await session.send("Input.dispatchTouchEvent", {
      type: "touchStart",
      touchPoints: [touch],
      timestamp,
    });
    await session.send("Input.dispatchTouchEvent", {
      type: "touchEnd",
      touchPoints: [],
      timestamp,
    });
  },
  async click(page, x, y, count) {
    await page.mouse.move(x, y);
    await page.mouse.down({ clickCount: count });
    await page.mouse.up({ clickCount: count });
  },
};

test.each(Object.entries(presses))(
  "ignores the second press when a double %s opens a card on a slow device",
  async (_name, pressOnce) => {
    const page = await open({ person: "anna" });
    await openCard(page);
    const button = await page.getByRole("radio", { name: "50%" }).boundingBox();
    if (!button) throw new Error("There is no button for half of the progress");
    await press(page, "Back");
    await page.getByRole("radio", { name: "50%" }).waitFor({ state: "hidden" });
    const start = Date.now() / 1000;
    for (const count of [1, 2] as const) {
      await pressOnce(page, button.x + button.width / 2, button.y + 10, count, start);
      await page.getByRole("tab", { name: "Comments" }).waitFor();
      await page.waitForTimeout(500);
    }
    await page.getByRole("tab", { name: "Comments" }).click();
    await page.getByRole("tab", { name: "Details" }).click();
    await page.getByRole("radio", { name: "50%", checked: false }).waitFor();
  },
);

test("lets the user operate a card with the keyboard only", async () => {
  const page = await open({ person: "anna" });
  await openCard(page);
  await page.getByRole("radio", { name: "50%" }).press(" ");
  await page.getByRole("radio", { name: "50%", checked: true }).waitFor();
  await page.getByRole("tab", { name: "Comments" }).press(" ");
  await page.getByRole("textbox").fill("Half of it is there");
  await press(page, "Send");
  await page.locator("[tabindex='0']", { hasText: "Half of it is there" }).press("Enter");
  await page.getByRole("menuitem", { name: "Copy message" }).waitFor();
});

test("closes the date field on Escape, even if Escape has just closed another field", async () => {
  const page = await open({ person: "anna", phone: "android" });
  await openCard(page);
  for (const name of ["Card assignees", "Due date"]) {
    await press(page, name);
    await page.locator("input:focus").waitFor();
    await page.keyboard.press("Escape");
    await page.locator("input:focus").waitFor({ state: "detached" });
  }
});

test("shows that access is forbidden when an open card is moved to a space that the user may not see", async () => {
  const mia = await open({ person: "mia" });
  const adam = await signInElsewhere("adam");
  await openCard(mia);
  await adam.call(`PATCH tasks/${idOf(name)}`, { taskListId: idOf("Hiring Interviews"), order: 1 });
  await see(mia, "Access Forbidden!");
  await mia.waitForTimeout(1000);
  expect(await mia.getByText("Something went wrong").count()).toBe(0);
});
