import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { successResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { credentialsActions } from "./actions";
import { credentialsSelectors } from "./selectors";

const typed = [
  credentialsActions.onEmailChange("anna@vendaro.test"),
  credentialsActions.onPasswordChange("secret"),
  credentialsActions.onFullNameChange("Anna Nowak"),
];

test.each([
  ["a sign-up with a password", currentUserActions.onSignUpSuccess(successResult("ok")), ""],
  ["the sign-out", currentUserActions.onSignOutSuccess(), ""],
  [
    "a sign-up with Google",
    currentUserActions.onSignUpWithGoogleAccountSuccess(successResult("ok")),
    "secret",
  ],
])("%s leaves the right password behind", (_name, action, password) => {
  const state = stateAfter(...typed, action);
  expect(credentialsSelectors.selectPassword(state)).toBe(password);
  expect(credentialsSelectors.selectFullName(state)).toBe("Anna Nowak");
});
