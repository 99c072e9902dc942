import { NavigationService } from "@/client/serviceContainer";
import { SignInErrorCode } from "@/client/SignInErrorCode";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import { popUpAlertsActions } from "@/store/alerts/actions";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import { renderApp, getOpenStack, runSteps } from "../../../test/renderApp";

beforeEach(deleteNavigationState);

test("returns to the sign-up screen and shows one alert when signing up with Google fails", async () => {
  const { tell, actions } = await renderApp();
  const account = { idToken: "t", userProfile: { displayName: "Zoe Marsh" } };
  const isNew = successResult(SignInErrorCode.ACCOUNT_DOES_NOT_EXIST, account);
  await tell(usersActions.setCurrentUserId());
  await tell(currentUserActions.onSignInWithGoogleAccountSuccess(isNew));
  expect(getOpenStack()).toBe("signIn googleSignUp");

  const failure = createActionResult({ code: "gapi.signIn" });
  await tell(currentUserActions.onSignInWithGoogleAccountFailure(failure));
  expect(getOpenStack()).toBe("signIn signUp");
  await runSteps(() => NavigationService.navigate("signIn"));
  const { type } = popUpAlertsActions.onAddAlert;
  expect(actions.filter((action) => action.type === type)).toHaveLength(1);
});
