import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { until } from "../test/until";
import { phonesForTestFile, press, seeOpenInMenu, seeSpace } from "./phone";

const { open, signInElsewhere } = phonesForTestFile();

interface SpaceResponse {
  readonly id: string;
  readonly name: string;
  readonly description: string;
}

const goBack = (page: Page) => page.getByRole("button", { name: /back/i }).click();

test("keeps both changes when two users edit the same space at the same time", async () => {
  const page = await open({ person: "anna" });
  await press(page, "Menu");
  await press(page, "Create space");
  await page.getByLabel("Space name").fill("Garden");
  await press(page, "Members");
  await press(page, "Add");
  await press(page, "Adam");
  await goBack(page);
  await goBack(page);
  await press(page, "Create");
  await seeSpace(page);

  const adam = await signInElsewhere("adam");
  const fetchGardenSpace = async () => {
    const { response } = await adam.call(`GET organizations/${idOf("acme")}/projects`);
    const { projects } = response as { projects: readonly SpaceResponse[] };
    return projects.find(({ name }) => name === "Orchard" || name === "Garden");
  };
  const garden = await fetchGardenSpace();
  await press(page, "Manage space");
  await page.getByLabel("Space name").fill("Orchard");
  await adam.call(`PATCH projects/${garden?.id}`, { description: "Apples and pears" });
  await page.getByLabel("Purpose").and(page.locator("[value='Apples and pears']")).waitFor();
  await press(page, "Members");
  await until(async () => (await fetchGardenSpace())?.name === "Orchard");
  expect(await fetchGardenSpace()).toMatchObject({ description: "Apples and pears" });

  await press(page, "Anna");
  await press(page, "Remove from space");
  await seeSpace(page);
  await seeOpenInMenu(page, "Website");
});
