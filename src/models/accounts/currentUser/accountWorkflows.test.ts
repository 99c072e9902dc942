/*
 * Runs the account workflows through a test client: a test dispatches an action, waits for its
 * outcome, and then checks the message, the alerts or the signed-in user. The tests share one
 * client that is signed in as Anna before the first of them, so state carries over from test to
 * test. The last test signs in another user and therefore has to stay behind those that need
 * Anna's session.
 */
import type { AnyAction } from "@/store/actions";
import { idOf, PASSWORD } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { currentUserActions } from "./actions";
import { currentUserSelectors } from "./selectors";

const client = clientForTestFile();

const {
  onCheckIfEmailExist,
  onEmailChange,
  onInvitedUserSetPassword,
  onPasswordChange,
  onSendEmailWithPasswordChangeLink,
  onSetPassword,
  onSignIn,
} = currentUserActions;

const { state } = client;

/** Dispatches an action, and waits for its success or failure action. */
async function dispatchAndWait(action: AnyAction) {
  // Earlier actions must go first. Otherwise an old outcome of the same type, such as a failed
  // password change before a successful one, would end the wait at once.
  client.actions.length = 0;
  client.dispatch(action);
  // Outcome types are the operation's type plus an ending, so this works only for operations that
  // have such actions. `onDeleteAccount`, for example, has none.
  const ends = [`${action.type}Success`, `${action.type}Failure`];
  await until(() => ends.some((end) => client.actions.includes(end)));
}

beforeAll(() => dispatchAndWait(onSignIn("anna@vendaro.test", PASSWORD)));

const {
  onCheckIfEmailExistActionResult,
  onEmailChangeActionResult,
  onPasswordChangeActionResult,
  onSetPasswordActionResult,
} = currentUserSelectors;

// Each row gives the case, the action, the selector for its result and the expected message. The
// successful password change sets the same password again, so that the later rows can still use
// `PASSWORD`.
test.each([
  [
    "the current password for a password change is wrong",
    onPasswordChange("wrong", "new"),
    onPasswordChangeActionResult,
    "Please provide correct current password",
  ],
  [
    "the password was changed",
    onPasswordChange(PASSWORD, PASSWORD),
    onPasswordChangeActionResult,
    "Your password is changed",
  ],
  [
    "the password for an email change is wrong",
    onEmailChange("wrong", "new@vendaro.test"),
    onEmailChangeActionResult,
    "Please enter a correct password",
  ],
  [
    "the new email address belongs to another user",
    onEmailChange(PASSWORD, "mia@vendaro.test"),
    onEmailChangeActionResult,
    "This email address is already registered",
  ],
  [
    "an email address already has an account",
    onCheckIfEmailExist("mia@vendaro.test"),
    onCheckIfEmailExistActionResult,
    "This email is already in use",
  ],
  [
    "an email address has no account",
    onCheckIfEmailExist("free@vendaro.test"),
    onCheckIfEmailExistActionResult,
    "This email address does not exist",
  ],
  [
    "the token for a new password is invalid",
    onSetPassword("made up", "new"),
    onSetPasswordActionResult,
    "Something went wrong. Please try again later.",
  ],
])("shows a message when %s", async (_name, action, selectResult, text) => {
  await dispatchAndWait(action);
  expect(selectResult(state())?.humanMessage.text).toBe(text);
});

test("shows an alert when the request for a password link fails, but not for an unknown email address", async () => {
  // Alerts from earlier tests may still be listed, so the test compares with the count at its
  // start.
  const previousAlertCount = client.alerts().length;
  await dispatchAndWait(onSendEmailWithPasswordChangeLink("nobody@vendaro.test"));
  expect(client.alerts()).toHaveLength(previousAlertCount);

  // The fault applies to one request, so it is used up by the password link request that follows.
  await client.control("POST faults", { path: "users/*/resetPassword", drop: true, times: 1 });
  await dispatchAndWait(onSendEmailWithPasswordChangeLink("mia@vendaro.test"));
  await until(() => client.alerts().length > previousAlertCount);
  expect(client.alerts()).toContain(
    "We couldn't connect to our server - give another try in a few minutes.",
  );
});

test("signs an invited user in after the user has set a password and a name", async () => {
  const adam = await client.signInElsewhere("adam");
  const users = [{ email: "yan@vendaro.test", userId: idOf("yan") }];
  await adam.call(`PUT organizations/${idOf("acme")}/conversations/people`, { users });
  const people = `organizations/${idOf("acme")}/people`;
  const link = await adam.call(`GET ${people}/${idOf("yan")}/generateInvitationLink`);
  const token = new URL(String(link.response)).searchParams.get("invited") ?? "";
  await dispatchAndWait(onInvitedUserSetPassword("secret", "Yan", "Li", token));
  // Wait for the new name from the feed, because an earlier response may arrive without it.
  await until(() => state().UsersModel.usersData.get(idOf("yan"))?.firstName === "Yan");
  expect(state().UsersModel.currentUserId).toBe(idOf("yan"));
});
