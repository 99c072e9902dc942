import { randomUUID } from "node:crypto";
import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { phonesForTestFile, press, see, waitUntil } from "./phone";

const { open, signInElsewhere } = phonesForTestFile();

async function openBoard(person: string, phone: "ios" | "android") {
  const page = await open({ person, phone });
  await page.getByRole("tab", { name: "Board" }).click();
  await see(page, "Dark theme");
  return page;
}

/**
 * Presses OK in a modal, after entering a name if one is given. Waits until the modal is gone.
 * Otherwise, a test that looks for the name would find it in the modal's text field.
 */
async function submitModal(page: Page, name?: string) {
  if (name) await page.getByRole("textbox", { name: "name" }).fill(name);
  await press(page, "OK");
  await page.getByText("OK", { exact: true }).waitFor({ state: "detached" });
}

async function addCard(page: Page, name: string) {
  await page.getByRole("button", { name: "Add card" }).first().click();
  await submitModal(page, name);
}

/** Chooses an option from the menu of the board's first list. */
async function chooseListOption(page: Page, option: string) {
  await page.getByRole("button", { name: "More Options" }).first().click();
  await page.getByRole("menuitem", { name: option }).click();
}

test("updates an open board when another user changes its lists or cards", async () => {
  const anna = await openBoard("anna", "ios");
  const adam = await openBoard("adam", "android");

  await press(anna, "Ideas");
  await submitModal(anna, "Dreams");
  await see(adam, "Dreams");
  await chooseListOption(anna, "Copy list");
  await submitModal(anna, "Plans");
  await see(adam, "Plans");

  await addCard(anna, "Buy a bell");
  await adam.getByRole("button", { name: "Buy a bell" }).click({ delay: 800 });
  await adam.getByRole("combobox", { name: "List" }).click();
  await adam.getByRole("radio", { name: "Plans" }).click();
  await submitModal(adam);
  await chooseListOption(anna, "Archive list");
  await adam.getByText("Dreams").waitFor({ state: "detached" });
  await see(adam, "Buy a bell");

  await press(anna, "Add a list...");
  await submitModal(anna, "Someday");
  await adam.getByText("Add a list...").scrollIntoViewIfNeeded();
  await see(adam, "Someday");
});

test('focuses the text field for a new card when the user double-clicks "Add card"', async () => {
  const page = await openBoard("anna", "ios");
  await page.getByRole("button", { name: "Add card" }).first().dblclick({ delay: 150 });
  await page.keyboard.type("Typed at once");
  await page.keyboard.press("Enter");
  // Look for a button: the name is also in the form's text field, which disappears later.
  await page.getByRole("button", { name: "Typed at once" }).waitFor();
});

test("saves the board changes of two offline users when they are online again", async () => {
  const anna = await openBoard("anna", "android");
  const adam = await openBoard("adam", "ios");
  const setOffline = (isOffline: boolean) =>
    Promise.all([anna, adam].map((page) => page.context().setOffline(isOffline)));

  await setOffline(true);
  await addCard(anna, "Buy a bell");
  await see(anna, "Buy a bell");
  await press(adam, "Ideas");
  await submitModal(adam, "Dreams");
  await addCard(adam, "Paint the door");
  await see(adam, "Paint the door");
  await setOffline(false);
  for (const page of [anna, adam]) {
    for (const text of ["Dreams", "Buy a bell", "Paint the door"]) await see(page, text);
  }
});

test("shows a list with its cards when another user moves the list to the open board from another space", async () => {
  const anna = await openBoard("anna", "ios");
  const adam = await signInElsewhere("adam");
  const newPosition = { projectId: idOf("Website"), order: 1 };
  await adam.call(`PATCH lists/${idOf("Mobile app Next")}`, newPosition);
  await see(anna, "Sign in with a fingerprint");
});

test("renders more cards of a long list while the user is scrolling with the mouse wheel", async () => {
  const { call } = await signInElsewhere("adam");
  for (let order = 1; order <= 40; order++) {
    const card = { taskListId: idOf("Website Ideas"), name: `Card ${order}`, order };
    await call(`PUT tasks/${randomUUID()}`, card);
  }
  const page = await open({ person: "anna" });
  await page.getByRole("tab", { name: "Board" }).click();
  await page.mouse.move(150, 400);
  await waitUntil(async () => {
    await page.mouse.wheel(0, 150);
    return (await page.getByText("Card 40").count()) > 0;
  });
});

test("assigns a new card to the other user when the card is created on a direct chat's board", async () => {
  const openCards = async (person: string, partner: string, tab: string) => {
    const page = await open({ person });
    await press(page, "Menu");
    await press(page, partner);
    await page.getByRole("tab", { name: tab }).click();
    await see(page, "Write the text of the pricing page");
    return page;
  };
  const anna = await openCards("anna", "ML Mia Larsen", "Assigned cards");
  expect(await anna.getByText("Check all links in the footer").count()).toBe(0);
  await addCard(anna, "Call the printer");
  const mia = await openCards("mia", "Mia Larsen (You)", "My cards");
  await see(mia, "Call the printer");
});

test("stays on the page when the user swipes past a board's first list in a desktop browser", async () => {
  const page = await open({ person: "anna", size: { width: 1280, height: 800 } });
  const address = page.url();
  await page.goto("about:blank");
  await page.goto(address);
  await page.frameLocator("iframe").getByRole("tab", { name: "Board" }).click();
  await page.mouse.move(640, 500);
  for (let step = 0; step < 12; step++) await page.mouse.wheel(-60, 0);
  await page.waitForTimeout(1000);
  // If the browser treats the scrolling as a swipe back, it leaves only after another mouse move.
  await page.mouse.move(641, 501);
  await page.waitForTimeout(200);
  expect(page.url()).toBe(address);
});
