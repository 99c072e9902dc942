import { phonesForFile } from "./phone";

const { control, open } = phonesForFile();

test("a new phone asks who is signed in, and learns that it is nobody", async () => {
  const page = await open();
  await page.getByText("Sign in to Vendaro").waitFor();
  expect(await control("GET requests")).toMatchObject([
    { method: "GET", path: "users/self", status: 401 },
  ]);
});
