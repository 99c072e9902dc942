import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { projectsSelectors } from "@/models/spaces/selectors";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { edit, send } from "@/store/edits/edit";
import { put, select, type Workflow } from "@/store/effects";
import { requestActions } from "@/store/requests/actions";
import { RequestStatus } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { organizationsActions, type OrganizationsAction } from "./actions";
import { selectCurrentIds } from "./currentIds";
import { OrganizationPeopleRole } from "./organizationEnums";

const { restApiClient } = VendaroClient;

// The functions below show each change immediately, and revert it if the service refuses it.

export function* onDeactivateUserFromOrganization({
  payload,
}: OrganizationsAction<"onDeactivateUserFromOrganization">): Workflow {
  const current = yield* select(selectCurrentIds);
  const { userId, organizationId = current.organizationId } = payload;
  const isDone = yield* trackRequest(
    "deactivateUserFromOrganization",
    [userId, organizationId],
    function* () {
      const change = organizationsActions.onDeactivateUserFromOrganizationSuccess(
        userId,
        organizationId,
      );
      yield* edit([change], () =>
        send(restApiClient.deactivateUserFromOrganization, organizationId, userId),
      );
    },
    {
      onFailure: () =>
        organizationsActions.onDeactivateUserFromOrganizationFailure(userId, organizationId),
    },
  );
  if (!isDone) yield* refetchUsers();
  if (isDone && userId !== current.userId) {
    yield* put(organizationsActions.onSetOpenedReactivateUserModalId(userId));
  }
}

export function* onReactivateUserFromOrganization({
  payload: { userId },
}: OrganizationsAction<"onReactivateUserFromOrganization">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const isDone = yield* trackRequest(
    "reactivateUserFromOrganization",
    [userId, organizationId],
    function* () {
      const change = organizationsActions.onReactivateUserFromOrganizationSuccess(
        userId,
        organizationId,
      );
      yield* edit([change], () =>
        send(restApiClient.reactivateUserFromOrganization, organizationId, userId),
      );
    },
    {
      onFailure: () =>
        organizationsActions.onReactivateUserFromOrganizationFailure(userId, organizationId),
    },
  );
  if (isDone) yield* put(organizationsActions.onSetOpenedReactivateUserModalId(null));
  else yield* refetchUsers();
}

/** Changes a user's role. If the user becomes the owner, the previous owner becomes a member. */
export function* onUpdateUserRole({
  payload: { userId, organizationId, role },
}: OrganizationsAction<"onUpdateUserRole">): Workflow {
  const { OWNER, MEMBER, GUEST } = OrganizationPeopleRole;
  if (role === GUEST) {
    const spaceIds = yield* select(projectsSelectors.selectUserAssignedProjectIds, { userId });
    if (spaceIds.length === 0) {
      yield* showGuestWithoutSpaceError(userId);
      return;
    }
  }
  const { userId: ownId } = yield* select(selectCurrentIds);
  const isDone = yield* trackRequest(
    "updateUserRole",
    userId,
    function* () {
      const changes = [
        ...(role === OWNER
          ? [organizationsActions.onSetUserRole(ownId, organizationId, MEMBER)]
          : []),
        organizationsActions.onSetUserRole(userId, organizationId, role),
      ];
      yield* edit(changes, () => send(restApiClient.updateUserRole, organizationId, userId, role));
    },
    { data: { userId, organizationId, role } },
  );
  if (!isDone) yield* refetchUsers();
}

/**
 * Fetches the users again after the service has refused a change. Restoring the previous values is
 * not enough, because other users may have changed them in the meantime.
 */
const refetchUsers = () => put(organizationsActions.onFetchOrganizationPeople());

/**
 * Shows an alert that a user without a space can't become a guest. Guests see only the spaces to
 * which they were added, so this guest would see nothing.
 */
function* showGuestWithoutSpaceError(userId: string): Workflow {
  const { LOADING, FAILURE } = RequestStatus;
  yield* put(requestActions.onSetRequestStatus("updateUserRole", userId, LOADING));
  yield* put(requestActions.onSetRequestStatus("updateUserRole", userId, FAILURE));
  const alert = createAlertContent(
    HumanMessageKind.error,
    i18n.t("You need to assign user to a space first"),
  );
  yield* put(popUpAlertsActions.onAddAlert(alert, "noSpacesForGuest", false));
}
