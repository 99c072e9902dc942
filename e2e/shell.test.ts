import { idOf } from "../service/scenarios";
import { phonesForFile, press, see, seeOpened, seeSpace } from "./phone";

const { control, open, restartService, signInElsewhere } = phonesForFile();

test("a restart opens the same space, and the arrow in the header leads back to it", async () => {
  const page = await open({ person: "anna", phone: "android" });
  await press(page, "Menu");
  await press(page, "Mobile app");
  await seeOpened(page, "Mobile app");
  await page.reload();
  await seeOpened(page, "Mobile app");

  await press(page, "Hi Anna!");
  await press(page, "Support & Feedback");
  await see(page, "Need support?");
  await press(page, "Back");
  await seeSpace(page);
});

test("a start without an answer moves nobody, and is taken up when the network is back", async () => {
  const page = await open({ person: "anna" });
  await seeSpace(page);
  await control("POST faults", { path: "users/self", drop: true });
  await page.reload();
  await see(page, "We couldn't connect to our server");
  await seeSpace(page);

  await control("DELETE faults");
  await page.context().setOffline(true);
  await see(page, "Your phone seems to be offline");
  await page.context().setOffline(false);
  await see(page, "Reconnecting...");
  await press(page, "Menu");
  await see(page, "Hi Anna!");
});

test("a start without an answer is also taken up when only the service is back", async () => {
  const page = await open({ person: "anna" });
  await seeSpace(page);
  await control("POST faults", { path: "users/self", drop: true });
  await page.clock.install();
  await page.reload();
  await see(page, "We couldn't connect to our server");
  await control("DELETE faults");
  await page.clock.fastForward(30_000);
  await press(page, "Menu");
  await see(page, "Hi Anna!");
});

test("what has changed since the service was lost shows when it is back", async () => {
  const page = await open({ person: "mia" });
  await press(page, "Menu");
  await see(page, "Acme");
  await restartService();
  const anna = await signInElsewhere("anna");
  await anna.call(`PATCH organizations/${idOf("acme")}`, { name: "Apex" });
  await see(page, "Apex");
});

test("who loses a workspace goes on in the next one, or makes a new one", async () => {
  const adam = await open({ person: "adam" });
  const mia = await open({ person: "mia", phone: "android" });
  // Wait until both devices have loaded the members of the workspace.
  for (const page of [adam, mia]) await page.getByText("Anna Nowak").first().waitFor();
  const anna = await signInElsewhere("anna");
  await anna.call(`PATCH organizations/${idOf("acme")}/people/deactivate/${idOf("mia")}`);
  await see(mia, "You have been removed from the Acme workspace!");
  await press(mia, "Got it!");
  await see(mia, "Set up your workspace");

  await anna.call(`PATCH organizations/${idOf("acme")}`, { status: "archived" });
  await see(adam, "Workspace Acme has been archived!");
  await press(adam, "Got it!");
  await seeOpened(adam, "Recordings");
});

test("who loses a workspace while the app is closed begins in another one", async () => {
  const page = await open({ person: "adam" });
  await seeSpace(page);
  const address = page.url();
  await page.goto("about:blank");
  const anna = await signInElsewhere("anna");
  await anna.call(`PATCH organizations/${idOf("acme")}/people/deactivate/${idOf("adam")}`);
  await page.goto(address);
  await seeOpened(page, "Recordings");
});
