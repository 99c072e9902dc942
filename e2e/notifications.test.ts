import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { phonesForTestFile, press, pressExactly, see, seeSpace } from "./phone";

const { control, open, signInElsewhere } = phonesForTestFile();

const waitForSelectedTab = (page: Page, name: string) =>
  page.getByRole("tab", { name, selected: true }).waitFor();
const pressLink = (page: Page, name: string) => page.getByRole("link", { name }).first().click();

test("opens the card or space that the user presses in a notification", async () => {
  const page = await open({ person: "anna", phone: "android" });
  await seeSpace(page);
  await page.getByRole("tab", { name: "Board" }).click();

  const adam = await signInElsewhere("adam");
  const card = "Write the text of the pricing page";
  await adam.call(`PATCH tasks/${idOf(card)}`, { status: "complete", progress: 100 });
  await adam.write(`<@${idOf("anna")}> it is online`);
  await press(page, "Notifications (3)");
  await see(page, `Adam Kowalski completed a card ${card} in Website`);
  await see(page, "Adam Kowalski mentioned you in space Website:");

  await page.getByText("it is online").click();
  await waitForSelectedTab(page, "Chat");
  await pressExactly(page, "Notifications");
  await pressLink(page, card);
  await waitForSelectedTab(page, "Details");
  await press(page, "back");
  await pressLink(page, "Website");
  await waitForSelectedTab(page, "Chat");
});

test("does not repeat the request for notifications when the service refuses it", async () => {
  const page = await open({ person: "anna", phone: "android" });
  await seeSpace(page);
  const path = "users/self/*/notifications";
  await control("POST faults", { path, status: 403, delayMs: 200 });
  const refusals: unknown[] = [];
  page.on("response", (response) => response.status() === 403 && refusals.push(response.url()));
  await press(page, "Notifications");
  await see(page, "we couldn't fetch notifications");
  await page.waitForTimeout(1000);
  expect(refusals).toHaveLength(1);
});
