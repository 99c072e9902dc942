import { UserTracker } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { InvitationOutcome } from "@/models/workspaces/organizations/invitationWorkflows";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { isIPhone } from "@/platform/platformInfo";
import type { RootStore } from "@/store/createStore";
import { generateUuid } from "@/store/ids";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

const { selectCurrentOrganizationId } = organizationsSelectors;

interface Invitation {
  readonly email: string;
  /** Where the person was invited, for the usage statistics. */
  readonly source: string;
}

/**
 * Invites a user to the current workspace, and reports whether the service accepted the email address.
 * Returns a function that stops waiting for the outcome, which is then neither reported nor tracked.
 */
export function inviteUser(
  store: RootStore,
  { email, source }: Invitation,
  onOutcome: (isInvited: boolean) => void,
) {
  const organizationId = selectCurrentOrganizationId(store.getState());
  const invited = { email, userId: generateUuid("user") };
  store.dispatch(organizationsActions.onInviteUsersToOrganization([invited], isIPhone));

  const tellOutcome = () => {
    // Nobody waits for it in another workspace.
    if (selectCurrentOrganizationId(store.getState()) !== organizationId) return stopWaiting();
    const isInvited = selectIsInvited(store.getState(), email);
    if (isInvited === undefined) return;
    stopWaiting();
    if (isInvited) UserTracker.track(UserTrackerEvent.memberInvited, { source });
    onOutcome(isInvited);
  };
  const stopWaiting = store.subscribe(tellOutcome);
  tellOutcome(); // Who is known here has been refused at once.
  return stopWaiting;
}

/** Undefined until it is known. */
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
