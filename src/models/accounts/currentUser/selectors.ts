import { DateFormat, TimeFormat } from "@/i18n/dateFormats";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { ActionResult } from "@/store/results/actionResult";
import type { RootState } from "@/store/rootState";
import type { CurrentUserState } from "./reducer";

const selectCurrentUserDomain = (state: RootState): CurrentUserState => state.CurrentUserModel;

/** How the operation ended the last time; null while there is nothing to tell. */
const selectResult =
  (name: Exclude<keyof CurrentUserState, "isLoggingIn">) =>
  (state: RootState): ActionResult | null =>
    selectCurrentUserDomain(state)[name] ?? null;

const { selectCurrentUser } = usersSelectors;
const {
  selectCurrentOrganizationActivePeopleWithoutBotCount,
  selectIsCurrentUserCurrentOrganizationOwner,
} = organizationPeopleSelectors;

export const currentUserSelectors = {
  selectCurrentUserDomain,
  selectIsLoggingIn: (state: RootState) => selectCurrentUserDomain(state).isLoggingIn,

  onSignInActionResult: selectResult("onSignInActionResult"),
  onSignInWithGoogleAccountActionResult: selectResult("onSignInWithGoogleAccountActionResult"),
  onSignInWithAppleAccountActionResult: selectResult("onSignInWithAppleAccountActionResult"),
  onSignUpActionResult: selectResult("onSignUpActionResult"),
  onSignUpWithGoogleAccountActionResult: selectResult("onSignUpWithGoogleAccountActionResult"),
  onSignUpWithAppleAccountActionResult: selectResult("onSignUpWithAppleAccountActionResult"),
  onBindOpenIdToCurrentUserActionResult: selectResult("onBindOpenIdToCurrentUserActionResult"),
  onSendEmailWithPasswordChangeLinkActionResult: selectResult(
    "onSendEmailWithPasswordChangeLinkActionResult",
  ),
  onPasswordChangeActionResult: selectResult("onPasswordChangeActionResult"),
  onEmailChangeActionResult: selectResult("onEmailChangeActionResult"),
  onSetPasswordActionResult: selectResult("onSetPasswordActionResult"),
  onReauthorizeActionResult: selectResult("onReauthorizeActionResult"),
  onCheckIfEmailExistActionResult: selectResult("onCheckIfEmailExistActionResult"),
  onInvitedUserSetPasswordActionResult: selectResult("onInvitedUserSetPasswordActionResult"),

  isAuthenticated: (state: RootState) => selectCurrentUser(state) !== undefined,
  /** Not while the phone still has to learn who is signed in. */
  selectIsSignedOut: (state: RootState) => usersSelectors.selectCurrentUserId(state) === undefined,
  /** The fallback is not that of `selectCurrentUserDateFormat`. */
  currentUserDateFormat: (state: RootState) => {
    const user = selectCurrentUser(state);
    return user ? user.dateFormat : DateFormat.YearMonthDay;
  },
  currentUserTimeFormat: (state: RootState) =>
    selectCurrentUser(state)?.timeFormat ?? TimeFormat.HoursMinutes,
  /** Whoever owns a workspace with others in it has to pass it on first. */
  selectCanCurrentUserDeleteAccount: (state: RootState) =>
    !selectIsCurrentUserCurrentOrganizationOwner(state) ||
    selectCurrentOrganizationActivePeopleWithoutBotCount(state) === 1,
};
