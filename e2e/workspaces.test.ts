import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { phonesForTestFile, press, see, seeSpace } from "./phone";

const { control, open, signInElsewhere } = phonesForTestFile();

const enterWorkspaceName = (page: Page, name: string) =>
  page.getByLabel("Workspace name:").fill(name);

/**
 * Waits until the app shows a space. Then opens the side menu and waits for the workspace's name.
 */
async function waitForWorkspace(page: Page, workspace: string) {
  await page.getByText("Your workspaces").waitFor({ state: "detached" });
  await seeSpace(page);
  await press(page, "Menu");
  await page.getByText(workspace, { exact: true }).first().waitFor();
}

/** Opens the list of workspaces. The side menu must already be open. */
async function openWorkspaceList(page: Page) {
  await press(page, "Hi Anna!");
  await press(page, "Create or switch workspaces");
}

test("opens a new workspace even if the feed reports it before the service responds", async () => {
  const page = await open({ person: "nora" });
  await page.route("**/workspace", async (route) => {
    const response = await route.fetch();
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.fulfill({ response });
  });
  await enterWorkspaceName(page, "Bakery");
  await press(page, "Start exploring");
  await see(page, "Creating workspace...");
  await waitForWorkspace(page, "Bakery");
  await page.reload();
  await waitForWorkspace(page, "Bakery");
});

test("opens a workspace when the user creates it or selects it from the list", async () => {
  const page = await open({ person: "anna", phone: "android" });
  await press(page, "Menu");
  await openWorkspaceList(page);
  await press(page, "Add a new workspace...");
  await enterWorkspaceName(page, "Bakery");
  await control("POST faults", { path: "organizations/*/workspace", status: 500, times: 1 });
  await press(page, "Create workspace");
  await see(page, "Something went wrong and we can’t create new workspace");
  await press(page, "Create workspace");
  await waitForWorkspace(page, "Bakery");

  await openWorkspaceList(page);
  await press(page, "Bolt Studio");
  await waitForWorkspace(page, "Bolt Studio");

  await openWorkspaceList(page);
  await press(page, "Bolt Studio");
  await waitForWorkspace(page, "Bolt Studio");
  await press(page, "Recordings");
});

test("lists all spaces in the side menu when the user switches workspaces while a message is being sent", async () => {
  const page = await open({ person: "anna" });
  await seeSpace(page);
  await page.getByRole("textbox").fill("On my way");
  await control("POST faults", { method: "PUT", path: "messages/*", delayMs: 2000 });
  await press(page, "Send");
  await press(page, "Menu");
  await openWorkspaceList(page);
  await press(page, "Bolt Studio");
  await waitForWorkspace(page, "Bolt Studio");
  await page.getByRole("button", { name: "Recordings" }).waitFor();
});

test.each([
  { name: "while the feed is connected", isFeedLost: false },
  { name: "while the feed is disconnected", isFeedLost: true },
])("opens the workspace when a new user is invited to it $name", async ({ isFeedLost }) => {
  const page = await open({ person: "nora" });
  await see(page, "Set up your workspace");
  const anna = await signInElsewhere("anna");
  if (isFeedLost) await control("POST feed", { action: "drop" });
  await anna.call(`PUT organizations/${idOf("acme")}/conversations/people`, {
    users: [{ email: "nora@vendaro.test", userId: idOf("nora") }],
  });
  await waitForWorkspace(page, "Acme");
});

test.each([
  { person: "adam", opened: "another workspace", sees: "Recordings" },
  { person: "mia", opened: "the form for a new workspace", sees: "Set up your workspace" },
])("opens $opened when the last used workspace was archived", async ({ person, sees }) => {
  const page = await open({ person });
  await seeSpace(page);
  const address = page.url();
  await page.goto("about:blank");
  const anna = await signInElsewhere("anna");
  await anna.call(`PATCH organizations/${idOf("acme")}`, { status: "archived" });
  await page.goto(address);
  await see(page, sees);
});
