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

test.each([
  [
    "clears the password after a sign-up with a password",
    currentUserActions.onSignUpSuccess(successResult("ok")),
    "",
  ],
  ["clears the password when the user signs out", currentUserActions.onSignOutSuccess(), ""],
  [
    "keeps the password after a sign-up with Google",
    currentUserActions.onSignUpWithGoogleAccountSuccess(successResult("ok")),
    "secret",
  ],
])("%s", (_name, action, password) => {
  const state = stateAfter(...typingActions, action);
  expect(credentialsSelectors.selectPassword(state)).toBe(password);
  expect(credentialsSelectors.selectFullName(state)).toBe("Anna Nowak");
});
