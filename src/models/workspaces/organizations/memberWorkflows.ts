import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { projectsSelectors } from "@/models/spaces/selectors";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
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

// The store shows each change at once, and takes it back when the service refuses it.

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
  if (!isDone) yield* askHowTheyStand();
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
  else yield* askHowTheyStand();
}

/** Gives somebody another role. There is one owner: whoever gives the workspace away stays a member. */
export function* onUpdateUserRole({
  payload: { userId, organizationId, role },
}: OrganizationsAction<"onUpdateUserRole">): Workflow {
  const { OWNER, MEMBER, GUEST } = OrganizationPeopleRole;
  if (role === GUEST) {
    const spaceIds = yield* select(projectsSelectors.selectUserAssignedProjectIds, { userId });
    if (spaceIds.length === 0) {
      yield* refuseGuestWithoutSpace(userId);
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
  if (!isDone) yield* askHowTheyStand();
}

/** After a refusal: what was there before may be older than what others have changed meanwhile. */
const askHowTheyStand = () => put(organizationsActions.onFetchOrganizationPeople());

/** A guest sees only the spaces to which they were added. */
function* refuseGuestWithoutSpace(userId: string): Workflow {
  const { LOADING, FAILURE } = RequestStatus;
  yield* put(requestActions.onSetRequestStatus("updateUserRole", userId, LOADING));
  yield* put(requestActions.onSetRequestStatus("updateUserRole", userId, FAILURE));
  const alert = alertOf(HumanMessageKind.error, i18n.t("You need to assign user to a space first"));
  yield* put(popUpAlertsActions.onAddAlert(alert, "noSpacesForGuest", false));
}
