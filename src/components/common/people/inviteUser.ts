import { UserTracker } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { InvitationOutcome } from "@/models/workspaces/organizations/invitationWorkflows";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { isIOS } from "@/platform/platformInfo";
import type { RootStore } from "@/store/createStore";
import { generateUuid } from "@/store/ids";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

const { selectCurrentOrganizationId } = organizationsSelectors;

interface Invitation {
  readonly email: string;
  /** Part of the app in which the user sends the invitation. Reported in usage statistics. */
  readonly source: string;
}

/**
 * Invites a user to the current workspace. Calls `onOutcome` with whether the invitation succeeded.
 * Returns a function that stops waiting for the outcome, which is then not reported or tracked.
 */
export function inviteUser(
  store: RootStore,
  { email, source }: Invitation,
  onOutcome: (isInvited: boolean) => void,
) {
  const organizationId = selectCurrentOrganizationId(store.getState());
  const invited = { email, userId: generateUuid("user") };
  store.dispatch(organizationsActions.onInviteUsersToOrganization([invited], isIOS));

  const checkOutcome = () => {
    // Ignore the outcome if another workspace has been opened.
    if (selectCurrentOrganizationId(store.getState()) !== organizationId) return stopWaiting();
    const isInvited = selectIsInvited(store.getState(), email);
    if (isInvited === undefined) return;
    stopWaiting();
    if (isInvited) UserTracker.track(UserTrackerEvent.memberInvited, { source });
    onOutcome(isInvited);
  };
  const stopWaiting = store.subscribe(checkOutcome);
  checkOutcome(); // the invitation may have failed before the call of `subscribe`
  return stopWaiting;
}

/** Returns undefined until the invitation has succeeded or failed. */
function selectIsInvited(state: RootState, address: string): boolean | undefined {
  const request = {
    requestType: "inviteUsersToConversations",
    objectId: selectCurrentOrganizationId(state),
  } as const;
  const status = requestSelectors.selectRequestStatus(state, request);
  if (status === RequestStatus.FAILURE) return false;
  if (status !== RequestStatus.SUCCESS) return undefined;
  const outcomes = requestSelectors.selectRequestData(state, request);
  return (outcomes as readonly InvitationOutcome[]).find(({ email }) => email === address)
    ?.isInvited;
}
