import type { Page } from "playwright-core";
import { PASSWORD } from "../service/scenarios";
import { getRecordedRequests } from "../test/control";
import { phonesForTestFile, see, seeSpace } from "./phone";

const { control, open } = phonesForTestFile();

const field = (page: Page, name: string) => page.getByRole("textbox", { name });
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
const waitForSignIn = (page: Page) =>
  page.getByText("Sign in to Vendaro").waitFor({ state: "detached" });

test("lets the user try again when a sign-in fails", async () => {
  const page = await open();
  const { keyboard } = page;
  await field(page, "Email:").click();
  await keyboard.type("anna@vendaro.test");
  await keyboard.press("Enter");
  await keyboard.type("wrong");
  await keyboard.press("Enter");
  await see(page, "Your email and password didn't match. Please try again.");

  await page.context().setOffline(true);
  await field(page, "Email:").click();
  await keyboard.press("Tab");
  await keyboard.type(PASSWORD);
  await keyboard.press("Enter");
  await see(page, "Something went wrong. Please check your internet connection");

  await page.context().setOffline(false);
  await button(page, "Sign in").click();
  await waitForSignIn(page);
});

test("signs the user in even if a disappearing error message moves the button during the click", async () => {
  const page = await open();
  await field(page, "Email:").fill("anna@vendaro.test");
  await field(page, "Password:").fill("abc");
  await field(page, "Email:").click();
  await see(page, "Password must be at least 4 characters");
  await field(page, "Password:").fill(PASSWORD);
  await button(page, "Sign in").click({ position: { x: 50, y: 38 } });
  await waitForSignIn(page);
});

test("sends an unsaved card name from an ended session only when the same user signs in again", async () => {
  const page = await open({ person: "anna" });
  const openBoard = () => page.getByRole("tab", { name: "Board" }).click();
  await openBoard();
  const name = "Write the text of the pricing page";
  await page.getByText(name).click();
  await page.getByRole("tab", { name: "Comments" }).waitFor();
  await button(page, name).last().click();
  await page.getByLabel("Card name").fill("Anna was here");
  await page.context().clearCookies();
  // Report a sign-in on another browser tab, so that the app checks its session.
  await page.evaluate(() => new BroadcastChannel("sign-in").postMessage(null));

  const signInAs = async (user: string) => {
    await see(page, "Sign in to Vendaro");
    await field(page, "Email:").fill(`${user}@vendaro.test`);
    await field(page, "Password:").fill(PASSWORD);
    await button(page, "Sign in").click();
    await waitForSignIn(page);
  };
  await signInAs("mia");
  await page.waitForTimeout(5000); // by then, the app would have sent the edit
  expect(JSON.stringify(await getRecordedRequests(control))).not.toContain("Anna was here");
  await openBoard();
  await see(page, name);

  await button(page, "Menu").click();
  await page.getByRole("button", { name: "Hi Mia!" }).click();
  await button(page, "Log out").click();
  await signInAs("anna");
  await openBoard();
  await see(page, "Anna was here");
});

test("creates only one account and one workspace when the user double-clicks the buttons", async () => {
  const page = await open({ phone: "android", size: { width: 360, height: 640 } });
  await button(page, "Sign up").click();
  await field(page, "Full name:").fill("Zoe van Marsh");
  await field(page, "Email:").fill("anna@vendaro.test");
  await field(page, "Password:").fill("hush");
  await button(page, "Sign up").click();
  await see(page, "You have to agree to the Terms of Service");
  await page.getByRole("checkbox").click();
  await button(page, "Sign up").click();
  await see(page, "This email is already registered");

  await field(page, "Email:").fill("zoe@vendaro.test");
  await button(page, "Sign up").dblclick();
  await see(page, "Set up your workspace");
  await field(page, "Workspace name:").fill("Bakery");
  await button(page, "Start exploring").dblclick({ delay: 20 });
  await seeSpace(page);

  const requests = await getRecordedRequests(control);
  expect(
    requests.filter(({ method, path }) => method === "PUT" && !path.startsWith("projects")),
  ).toMatchObject([
    { status: 409 },
    { status: 200, body: { firstName: "Zoe", lastName: "van Marsh" } },
    { body: { name: "Bakery" } },
  ]);
});

test("shows no connection error when the user signs out offline", async () => {
  const page = await open({ person: "anna" });
  const address = page.url();
  await button(page, "Menu").click();
  await page.getByRole("button", { name: "Hi Anna!" }).click();
  await page.context().setOffline(true);
  await button(page, "Log out").click();
  await see(page, "Sign in to Vendaro");
  // Wait, because the chat that was open could still send a request and show its error.
  await page.waitForTimeout(500);
  expect(await page.getByText("We couldn't connect").count()).toBe(0);
  await page.goto("about:blank");
  await page.context().setOffline(false);
  const currentUser = page.waitForResponse("**/users/self");
  await page.goto(address);
  expect((await currentUser).status()).toBe(401);
  await see(page, "Sign in to Vendaro");
});

test("shows the sign-in screen when another user signs in on a second browser tab", async () => {
  const page = await open({ person: "anna" });
  await seeSpace(page);
  const other = await page.context().newPage();
  await other.goto(page.url());
  await button(other, "Menu").click();
  await other.getByRole("button", { name: "Hi Anna!" }).click();
  await button(other, "Log out").click();
  await field(other, "Email:").fill("mia@vendaro.test");
  await field(other, "Password:").fill(PASSWORD);
  await button(other, "Sign in").click();
  await see(page, "Sign in to Vendaro");
  await seeSpace(other);
});

test("shows the user's email address when a link to change the password was sent to it", async () => {
  const page = await open();
  await page.getByText("Forgot password?").click();
  await field(page, "Email:").fill("mia@vendaro.test");
  await control("POST faults", { path: "users/*/resetPassword", drop: true });
  await button(page, "Send link").click();
  await see(page, "We couldn't connect to our server");
  await control("DELETE faults");
  await button(page, "Send link").click();
  await see(page, "A link to change your password has been sent to mia@vendaro.test");
});

test("asks for consent to the Terms of Service when a new user signs in with Google", async () => {
  const page = await open({ phone: "android" });
  await button(page, "Sign in with Google").click();
  await button(page, "Cancel").click();
  await button(page, "Sign in with Google").click();
  await field(page, "Account").fill("zoe.marsh@vendaro.test");
  await button(page, "Continue").click();
  await see(page, "Hello Zoe Marsh");
  await page.getByRole("checkbox").click();
  await control("POST faults", { path: "users/*/openId", drop: true });
  await button(page, "Sign up").click();
  await see(page, "Something went wrong. Please check your internet connection");
  await control("DELETE faults");
  await button(page, "Sign up").click();
  await see(page, "Set up your workspace");
});

test("creates an account immediately when a new user signs in with Apple", async () => {
  const page = await open();
  await button(page, "Sign in with Apple").click();
  await field(page, "Account").fill("dora@vendaro.test");
  await button(page, "Continue").click();
  await see(page, "Your account has been deleted");
  await button(page, "Sign in with Apple").click();
  await button(page, "Continue").click();
  await see(page, "Set up your workspace");
});
