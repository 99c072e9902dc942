import { DateFormat, TimeFormat } from "@/i18n/dateFormats";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { ActionResult } from "@/store/results/actionResult";
import type { RootState } from "@/store/rootState";
import type { CurrentUserState } from "./reducer";

const selectCurrentUserDomain = (state: RootState): CurrentUserState => state.CurrentUserModel;

/** Creates a selector for the latest result of an operation. */
const createResultSelector =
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

  onSignInActionResult: createResultSelector("onSignInActionResult"),
  onSignInWithGoogleAccountActionResult: createResultSelector(
    "onSignInWithGoogleAccountActionResult",
  ),
  onSignInWithAppleAccountActionResult: createResultSelector(
    "onSignInWithAppleAccountActionResult",
  ),
  onSignUpActionResult: createResultSelector("onSignUpActionResult"),
  onSignUpWithGoogleAccountActionResult: createResultSelector(
    "onSignUpWithGoogleAccountActionResult",
  ),
  onSignUpWithAppleAccountActionResult: createResultSelector(
    "onSignUpWithAppleAccountActionResult",
  ),
  onBindOpenIdToCurrentUserActionResult: createResultSelector(
    "onBindOpenIdToCurrentUserActionResult",
  ),
  onSendEmailWithPasswordChangeLinkActionResult: createResultSelector(
    "onSendEmailWithPasswordChangeLinkActionResult",
  ),
  onPasswordChangeActionResult: createResultSelector("onPasswordChangeActionResult"),
  onEmailChangeActionResult: createResultSelector("onEmailChangeActionResult"),
  onSetPasswordActionResult: createResultSelector("onSetPasswordActionResult"),
  onReauthorizeActionResult: createResultSelector("onReauthorizeActionResult"),
  onCheckIfEmailExistActionResult: createResultSelector("onCheckIfEmailExistActionResult"),
  onInvitedUserSetPasswordActionResult: createResultSelector(
    "onInvitedUserSetPasswordActionResult",
  ),

  isAuthenticated: (state: RootState) => selectCurrentUser(state) !== undefined,
  /**
   * Whether no user is signed in. False while the app is still checking whether a session exists.
   */
  selectIsSignedOut: (state: RootState) => usersSelectors.selectCurrentUserId(state) === undefined,
  /** Only the web client uses this selector. This app uses `selectCurrentUserDateFormat`. */
  currentUserDateFormat: (state: RootState) => {
    const user = selectCurrentUser(state);
    return user ? user.dateFormat : DateFormat.YearMonthDay;
  },
  currentUserTimeFormat: (state: RootState) =>
    selectCurrentUser(state)?.timeFormat ?? TimeFormat.HoursMinutes,
  /** An owner of a workspace with other members must transfer it before deleting the account. */
  selectCanCurrentUserDeleteAccount: (state: RootState) =>
    !selectIsCurrentUserCurrentOrganizationOwner(state) ||
    selectCurrentOrganizationActivePeopleWithoutBotCount(state) === 1,
};
