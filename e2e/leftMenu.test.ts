import { idOf } from "../service/scenarios";
import { phonesForTestFile, pressExactly, seeOpenInMenu } from "./phone";

const { open, signInElsewhere } = phonesForTestFile();

test("keeps new spaces and conversations in the side menu when the page is reloaded", async () => {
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

  await pressExactly(page, "Menu");
  await pressExactly(page, "SPACES");
  await pressExactly(page, "Kitchen");
  await seeOpenInMenu(page, "Kitchen");

  await pressExactly(page, "Create space");
  await page.getByLabel("Space name").fill("Garden");
  await pressExactly(page, "Create space");
  await seeOpenInMenu(page, "Garden");

  await pressExactly(page, "TEAM");
  await page.getByRole("radio", { name: "Gus Tremblay" }).click();
  await page.getByRole("radio", { name: "Mia Larsen" }).click();
  await pressExactly(page, "Go to conversation with 2 people");
  await seeOpenInMenu(page, "Mia Larsen, Gus Tremblay");

  await page.reload();
  await pressExactly(page, "Menu");
  for (const name of ["Kitchen", "Garden", "Mia Larsen, Gus Tremblay"]) {
    await page.getByRole("button", { name }).waitFor();
  }
});

test("opens the settings when the user double-clicks the name at the top of the side menu", async () => {
  const page = await open({ person: "anna" });
  await pressExactly(page, "Menu");
  await page.getByRole("button", { name: "Hi Anna!" }).dblclick({ delay: 150 });
  await pressExactly(page, "Settings");
  await page.getByRole("button", { name: "Your profile" }).waitFor();
});

test("keeps the side menu open when the user presses Escape to close a modal", async () => {
  const page = await open({ person: "anna" });
  const row = page.getByRole("button", { name: "Gus Tremblay" });
  await pressExactly(page, "Menu");
  await pressExactly(page, "SPACES");
  await page.getByRole("dialog").waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await row.waitFor();
  await page.keyboard.press("Escape");
  await row.waitFor({ state: "detached" });
});

test('closes the side menu when a screen reader presses the middle of the "Close drawer" button', async () => {
  const page = await open({ person: "anna" });
  const row = page.getByRole("button", { name: "Gus Tremblay" });
  await pressExactly(page, "Menu");
  await row.hover(); // waits until the menu has stopped moving
  await pressExactly(page, "Close drawer");
  await row.waitFor({ state: "detached" });
});
