import { idOf } from "../service/scenarios";
import { phonesForTestFile, press, see, seeOpenInMenu, seeSpace } from "./phone";

const { control, open, restartService, signInElsewhere } = phonesForTestFile();

test("opens the last visited space when the app restarts", async () => {
  const page = await open({ person: "anna", phone: "android" });
  await press(page, "Menu");
  await press(page, "Mobile app");
  await seeOpenInMenu(page, "Mobile app");
  await page.reload();
  await seeOpenInMenu(page, "Mobile app");

  await press(page, "Hi Anna!");
  await press(page, "Support & Feedback");
  await see(page, "Need support?");
  await press(page, "Back");
  await seeSpace(page);
});

test("retries a failed start of the app when the device is online again", async () => {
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

test("retries a failed start of the app when the service is available again", async () => {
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

test("shows missed updates when the app reconnects to the service", async () => {
  const page = await open({ person: "mia" });
  await press(page, "Menu");
  await see(page, "Acme");
  await restartService();
  const anna = await signInElsewhere("anna");
  await anna.call(`PATCH organizations/${idOf("acme")}`, { name: "Apex" });
  await see(page, "Apex");
});

test("closes the open workspace when it is archived or the user is removed from it", async () => {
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
  await seeOpenInMenu(adam, "Recordings");
});

test("opens another workspace when the user was removed from the last one while the app was closed", async () => {
  const page = await open({ person: "adam" });
  await seeSpace(page);
  const address = page.url();
  await page.goto("about:blank");
  const anna = await signInElsewhere("anna");
  await anna.call(`PATCH organizations/${idOf("acme")}/people/deactivate/${idOf("adam")}`);
  await page.goto(address);
  await seeOpenInMenu(page, "Recordings");
});
