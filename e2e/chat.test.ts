import type { Page } from "playwright-core";
import { phonesForTestFile, press, pressExactly, see } from "./phone";

const { control, open } = phonesForTestFile();

const field = (page: Page) => page.getByRole("textbox");

async function sendMessage(page: Page, text: string) {
  await field(page).fill(text);
  await press(page, "Send");
}

const chooseMenuItem = (page: Page, name: string) => page.getByRole("menuitem", { name }).click();

/** Long-presses a message until its menu opens, and chooses an option. */
async function longPressAndChoose(page: Page, message: string, option: string) {
  // Wait until the list has stopped scrolling, because scrolling cancels a long press.
  await page.waitForTimeout(500);
  const place = await page.getByText(message).boundingBox();
  if (!place) throw new Error(`"${message}" is not on the screen`);
  const screen = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchEnd", touchPoints: { x: number; y: number }[]) =>
    screen.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", [{ x: place.x + 5, y: place.y + 5 }]);
  await page.getByRole("menuitem", { name: option }).waitFor();
  await touch("touchEnd", []);
  await chooseMenuItem(page, option);
}

/** Opens a direct chat from a card. The side menu shows initials first, as in "ML Mia Larsen". */
async function openDirectChat(page: Page, menuLabel: string) {
  await press(page, "Back");
  await pressExactly(page, "Menu");
  await press(page, menuLabel);
  await page.getByPlaceholder(`Message ${menuLabel.slice(3)}`).waitFor();
}

test("updates an open chat when another user sends, deletes or reacts to a message", async () => {
  const anna = await open({ person: "anna" });
  const mia = await open({ person: "mia", phone: "android" });

  await field(anna).pressSequentially("Look, @mi");
  await chooseMenuItem(anna, "Mia");
  await anna.keyboard.insertText("it is *done* :tada:");
  await anna.getByRole("button", { name: "Send" }).dblclick();
  await see(mia, "Look, @mia  it is done");

  await longPressAndChoose(mia, "Look, @mia", "Add reaction");
  await press(mia, "grinning");
  await mia.getByRole("button", { name: "grinning 1" }).waitFor();

  const picked = anna.waitForEvent("filechooser");
  await press(anna, "Attach files");
  const files = ["plan", "notes"].map((name) => ({
    name: `${name}.txt`,
    mimeType: "text/plain",
    buffer: Buffer.from(name),
  }));
  await (await picked).setFiles(files);
  await see(mia, "plan.txt");
  await see(mia, "notes.txt");

  await longPressAndChoose(anna, "Look, @mia", "Delete this message");
  await press(anna, "DELETE");
  await mia.getByText("Look, @mia").waitFor({ state: "detached" });
});

test("adds a card to the board when the user converts a message into a card", async () => {
  const anna = await open({ person: "anna" });
  const mia = await open({ person: "mia", phone: "android" });
  const name = "The new photos are here.";

  await longPressAndChoose(mia, name, "Convert message to card");
  await press(mia, "Convert");
  for (const page of [anna, mia]) {
    await page.getByRole("tab", { name: "Board" }).click();
    await press(page, name);
    await page.getByRole("tab", { name: "Comments" }).click();
  }
  await sendMessage(anna, "@here what do you think?");
  await see(mia, "@here  what do you think?");

  await openDirectChat(anna, "ML Mia Larsen");
  await openDirectChat(mia, "AN Anna Nowak");
  await sendMessage(mia, "Yes, but <b> only & soon");
  await see(anna, "Yes, but <b> only & soon");
});

test("opens the same conversation for two users when both start it at the same time", async () => {
  const mia = await open({ person: "mia" });
  const adam = await open({ person: "adam", phone: "android" });
  for (const page of [mia, adam]) await pressExactly(page, "Menu");
  const partners = [
    mia.getByRole("button", { name: "AK Adam Kowalski" }),
    adam.getByRole("button", { name: "ML Mia Larsen" }),
  ];
  for (const partner of partners) await partner.waitFor();
  // Delay the responses to both searches, so that both devices try to create the conversation.
  await control("POST faults", {
    path: "projects/*/conversation",
    responseDelayMs: 1000,
    times: 2,
  });
  await Promise.all(partners.map((partner) => partner.click()));
  await mia.getByPlaceholder("Message Adam").waitFor();
  await adam.getByPlaceholder("Message Mia").waitFor();
  await sendMessage(mia, "Hello Adam");
  await sendMessage(adam, "Hello Mia");
  for (const page of [mia, adam]) {
    await see(page, "Hello Adam");
    await see(page, "Hello Mia");
  }
});
