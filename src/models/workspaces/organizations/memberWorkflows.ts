import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { projectsSelectors } from "@/models/spaces/selectors";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { cps, put, select, type Workflow } from "@/store/effects";
import { requestActions } from "@/store/requests/actions";
import { RequestStatus } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { organizationsActions, type OrganizationsAction } from "./actions";
import { selectCurrentIds } from "./currentIds";
import { OrganizationPeopleRole } from "./organizationEnums";
import { organizationsSelectors } from "./selectors";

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
      yield* put(
        organizationsActions.onDeactivateUserFromOrganizationSuccess(userId, organizationId),
      );
      yield* cps(restApiClient.deactivateUserFromOrganization, organizationId, userId);
    },
    {
      onFailure: () =>
        organizationsActions.onDeactivateUserFromOrganizationFailure(userId, organizationId),
    },
  );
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
      yield* put(
        organizationsActions.onReactivateUserFromOrganizationSuccess(userId, organizationId),
      );
      yield* cps(restApiClient.reactivateUserFromOrganization, organizationId, userId);
    },
    {
      onFailure: () =>
        organizationsActions.onReactivateUserFromOrganizationFailure(userId, organizationId),
    },
  );
  if (isDone) yield* put(organizationsActions.onSetOpenedReactivateUserModalId(null));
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
  const roles = yield* select(organizationsSelectors.selectOrganizationsPeopleRoleDomain);
  const isDone = yield* trackRequest(
    "updateUserRole",
    userId,
    function* () {
      if (role === OWNER) {
        yield* put(organizationsActions.onSetUserRole(ownId, organizationId, MEMBER));
      }
      yield* put(organizationsActions.onSetUserRole(userId, organizationId, role));
      yield* cps(restApiClient.updateUserRole, organizationId, userId, role);
    },
    { data: { userId, organizationId, role } },
  );
  if (isDone) return;
  for (const id of role === OWNER ? [userId, ownId] : [userId]) {
    const roleBefore = roles.get(organizationId)?.get(id);
    if (roleBefore) yield* put(organizationsActions.onSetUserRole(id, organizationId, roleBefore));
  }
}

/** A guest sees only the spaces to which they were added. */
function* refuseGuestWithoutSpace(userId: string): Workflow {
  const { LOADING, FAILURE } = RequestStatus;
  yield* put(requestActions.onSetRequestStatus("updateUserRole", userId, LOADING));
  yield* put(requestActions.onSetRequestStatus("updateUserRole", userId, FAILURE));
  const alert = alertOf(HumanMessageKind.error, i18n.t("You need to assign user to a space first"));
  yield* put(popUpAlertsActions.onAddAlert(alert, "noSpacesForGuest", false));
}
