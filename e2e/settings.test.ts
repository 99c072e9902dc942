import type { Page } from "playwright-core";
import { idOf } from "../service/scenarios";
import { phonesForTestFile, press, pressExactly, see } from "./phone";

const { control, open, signInElsewhere } = phonesForTestFile();

/** Opens the settings in the side menu, and presses the given button there. */
async function openSettings(page: Page, item: string) {
  await press(page, "Menu");
  await page.getByRole("button", { name: /Hi .*!/ }).click();
  await press(page, item);
}

const fillField = (page: Page, label: string, text: string) =>
  page.getByLabel(label, { exact: true }).fill(text);

test("saves each valid profile field on Android when the user leaves the field", async () => {
  const page = await open({ person: "anna", phone: "android" });
  const otherPhone = await signInElsewhere("anna");
  const fetchSavedUser = async () => (await otherPhone.call("GET users/self")).response;
  await openSettings(page, "Your account");
  await press(page, "Profile settings");

  await fillField(page, "Email:", "mia@vendaro.test");
  await fillField(page, "Nickname:", "an na");
  await see(page, "Something went wrong and we can’t update your profile");
  await fillField(page, "Full name:", "Anna Maria van Nowak");
  await see(page, "Nickname can't contain spaces");
  await press(page, "Back");
  await press(page, "Profile settings");
  await page.getByLabel("Full name:").and(page.locator("[value='Anna Maria van Nowak']")).waitFor();
  expect(await fetchSavedUser()).toMatchObject({
    firstName: "Anna",
    lastName: "Maria van Nowak",
    nickname: "anna",
    email: "anna@vendaro.test",
  });
});

test("saves a changed profile or password on iOS only when the input is valid", async () => {
  const page = await open({ person: "mia" });
  await openSettings(page, "Settings");
  await press(page, "Your profile");
  await fillField(page, "Nickname", "");
  await press(page, "Save");
  await see(page, "Nickname can't be empty");
  await fillField(page, "Nickname", "mimi");
  await fillField(page, "Full name", "Mia Lee");
  await press(page, "Save");
  await press(page, "Your profile Mia Lee");

  await press(page, "Change password");
  await fillField(page, "Current password", "wrong");
  await fillField(page, "New password", "hush");
  await fillField(page, "Repeat new password", "hush");
  await pressExactly(page, "Change");
  await see(page, "Please provide correct current password");
  await fillField(page, "Current password", "vendaro");
  await page.getByRole("button", { name: "Change", exact: true }).dblclick();
  await page.getByLabel("Repeat new password").waitFor({ state: "detached" });
  await see(page, "Nickname");
});

test("makes another user the workspace owner when the owner transfers the ownership on iOS", async () => {
  const page = await open({ person: "anna" });
  await openSettings(page, "Settings");
  await press(page, "Team members");
  await press(page, "Adam Kowalski");
  await press(page, "Disable user");
  await pressExactly(page, "Disable");
  await page.getByRole("tab", { name: "Deactivated" }).click();
  await press(page, "Adam Kowalski");
  await press(page, "Reactivate user");
  await page.getByRole("tab", { name: "Active", exact: true }).click();
  await press(page, "Adam Kowalski");
  await press(page, "Transfer ownership");
  await pressExactly(page, "Transfer");
  await see(page, "Successfully updated user's workspace role");
  const adam = await signInElsewhere("adam");
  const { response } = await adam.call("GET users/self/organizationRoles");
  expect(response).toMatchObject({ [idOf("acme")]: "owner" });
});

test("shows the notification settings only when their current values have loaded", async () => {
  const page = await open({ person: "anna", phone: "android" });
  const path = "users/self/*/notificationsDeliverySettings";
  await control("POST faults", { path, status: 503, times: 1 });
  await openSettings(page, "Your account");
  await press(page, "Notification settings");
  await page.getByRole("switch").first().waitFor();
  expect(await page.getByRole("switch", { checked: true }).count()).toBe(2);
});

test("shows the success alert for an invitation only when the service has accepted it", async () => {
  const page = await open({ person: "mia", phone: "android" });
  await openSettings(page, "Team settings");
  await control("POST faults", {
    path: "organizations/*/conversations/people",
    status: 500,
    times: 1,
  });
  await fillField(page, "Email", "Nora@vendaro.test");
  await pressExactly(page, "Invite");
  await see(page, "we can’t invite user");
  // The app puts the email address back into the text field, so that the user can try again.
  await page.getByLabel("Email").and(page.locator("[value='Nora@vendaro.test']")).waitFor();
  await pressExactly(page, "Invite");
  await see(page, "You've successfully invited user");
  await see(page, "nora@vendaro.test");
});

test("shows no error for the empty email field on iOS when an invitation has just been sent", async () => {
  const page = await open({ person: "anna" });
  await openSettings(page, "Settings");
  await press(page, "Team members");
  await pressExactly(page, "Invite");
  for (const name of ["nora", "zoe"]) {
    await fillField(page, "Type an email address to invite", `${name}@vendaro.test`);
    await pressExactly(page, "Invite");
    await see(page, "You've successfully invited user");
    expect(await page.getByText("Looks like you forget about email").count()).toBe(0);
    await pressExactly(page, "Close");
  }
});
