/*
 * Checks which credentials survive the end of a form: each case types an email address, a password
 * and a name, dispatches one account action, and reads the resulting state through the selectors.
 */
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { successResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { credentialsActions } from "./actions";
import { credentialsSelectors } from "./webSelectors";

const typingActions = [
  credentialsActions.onEmailChange("anna@vendaro.test"),
  credentialsActions.onPasswordChange("secret"),
  credentialsActions.onFullNameChange("Anna Nowak"),
];

// The expected password comes first in each row. A sign-up with Google is the case that keeps it.
test.each([
  ["", "a sign-up with a password", currentUserActions.onSignUpSuccess(successResult("ok"))],
  ["", "a sign-out", currentUserActions.onSignOutSuccess()],
  [
    "secret",
    "a sign-up with Google",
    currentUserActions.onSignUpWithGoogleAccountSuccess(successResult("ok")),
  ],
])("the password field contains %j after %s", (password, _name, action) => {
  const state = stateAfter(...typingActions, action);
  expect(credentialsSelectors.selectPassword(state)).toBe(password);
  expect(credentialsSelectors.selectFullName(state)).toBe("Anna Nowak");
});
