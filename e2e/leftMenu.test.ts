import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { phonesForFile } from "./phone";

const { open, signInElsewhere } = phonesForFile();

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

/** Opens the menu, and waits until it lists something as that which is open. */
async function seeOpened(page: Page, name: string) {
  await press(page, "Menu");
  await page.locator("[aria-current=true]", { hasText: name }).waitFor();
}

test("a person joins a space, creates another and begins a conversation, which all last", async () => {
  const adam = await signInElsewhere("adam");
  await adam.call(`PUT projects/${idOf("Kitchen")}`, {
    organizationId: idOf("acme"),
    name: "Kitchen",
    projectType: "project",
    projectPeople: [],
  });
  const page = await open({
    person: "anna",
    phone: "android",
    size: { width: 360, height: 640 },
  });

  await press(page, "Menu");
  await press(page, "SPACES");
  await press(page, "Kitchen");
  await seeOpened(page, "Kitchen");

  await press(page, "Create space");
  await page.getByLabel("Space name").fill("Garden");
  await press(page, "Create space");
  await seeOpened(page, "Garden");

  await press(page, "TEAM");
  await page.getByRole("radio", { name: "Gus Tremblay" }).click();
  await page.getByRole("radio", { name: "Mia Larsen" }).click();
  await press(page, "Go to conversation with 2 people");
  await seeOpened(page, "Mia Larsen, Gus Tremblay");

  await page.reload();
  await press(page, "Menu");
  for (const name of ["Kitchen", "Garden", "Mia Larsen, Gus Tremblay"]) {
    await page.getByRole("button", { name }).waitFor();
  }
});
