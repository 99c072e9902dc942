import { phonesForTestFile, press, see } from "./phone";

const { control, open } = phonesForTestFile();

test("shows the sign-in screen after a single request when no user is signed in", async () => {
  const page = await open();
  await page.getByText("Sign in to Vendaro").waitFor();
  expect(await control("GET requests")).toMatchObject([
    { method: "GET", path: "users/self", status: 401 },
  ]);
});

test("saves the new names of two cards when the page is reloaded right after typing", async () => {
  const page = await open({ person: "anna" });
  const openBoard = () => page.getByRole("tab", { name: "Board" }).click();
  await openBoard();
  const names = { "A page about how we work": "Our days", "Dark theme": "Night theme" };
  for (const [name, newName] of Object.entries(names)) {
    await press(page, name);
    await press(page, name);
    await page.getByLabel("Card name").fill(newName);
    await press(page, "Back");
  }
  await page.reload();
  await openBoard();
  for (const newName of Object.values(names)) await see(page, newName);
});
