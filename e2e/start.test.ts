import { phonesForFile, press, see } from "./phone";

const { control, open } = phonesForFile();

test("a new phone asks who is signed in, and learns that it is nobody", async () => {
  const page = await open();
  await page.getByText("Sign in to Vendaro").waitFor();
  expect(await control("GET requests")).toMatchObject([
    { method: "GET", path: "users/self", status: 401 },
  ]);
});

test("what was typed into two cards right before the page is loaded anew gets saved", async () => {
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
