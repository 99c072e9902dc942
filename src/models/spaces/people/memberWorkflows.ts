import { Map as Table } from "immutable";
import { AppEventType } from "@/client/appEnums";
import type { CallbackMethod } from "@/client/Callback";
import { EntityType } from "@/client/entityEnums";
import { AppEventEmitter, UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { guestsSelectors } from "@/models/accounts/guests/selectors";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { parsePeopleRoles } from "@/models/loading/people";
import {
  getProjectWithPeopleQueryParams,
  projectWithPeopleRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import {
  projectsActions,
  type RoleByUserId,
  type ProjectsAction,
} from "@/models/spaces/projects/actions";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { createUserIfNotExisting } from "@/models/workspaces/organizations/invitationWorkflows";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { edit, send } from "@/store/edits/edit";
import { put, select, type Workflow } from "@/store/effects";
import { asObject } from "@/store/records";
import { requestActions } from "@/store/requests/actions";
import { requestSelectors } from "@/store/requests/selectors";
import { trackRequest } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { monotonicTimestamp } from "@/store/time";
import { createFetchProjectSuccessAction } from "./createFetchProjectSuccessAction";
import { projectPeopleSelectors } from "./projectPeopleSelectors";
import { selectCanUserInviteToProject, selectIsProjectEditable } from "./projectRights";
import { showPermissionAlert } from "./showPermissionAlert";

const { restApiClient } = VendaroClient;
const { selectCurrentUserId } = usersSelectors;

const noRoles: RoleByUserId = Table();

/**
 * Returns all members of a space, and their roles. Also works for a private space that the user
 * can't see, because a workspace admin may still manage its members.
 */
const selectMembersAndRoles = (state: RootState, projectId: string) => ({
  people: projectsDomainSelectors.selectProjectPeople(state, { projectId }),
  roles: projectsDomainSelectors.selectProjectsPeopleRoleDomain(state).get(projectId, noRoles),
});

/** Records an access loss, so that the space is fetched again when the user returns to it. */
const createAccessLossAction = (projectId: string) =>
  requestActions.onSetContainerAccessLossTimestamp(
    EntityType.PROJECT_DATA,
    projectId,
    monotonicTimestamp(),
  );

/** Adds a user to a space once the service agrees. Only adding other users needs a permission. */
export function* onMemberAdd({
  payload: { projectId, userId, role },
}: ProjectsAction<"onMemberAdd">): Workflow {
  yield* trackRequest(
    "addUserToProjectPeople",
    projectId,
    function* () {
      const isOwn = userId === (yield* select(selectCurrentUserId));
      if (!isOwn && !(yield* select(selectCanUserInviteToProject, { projectId }))) {
        return yield* showPermissionAlert("You don't have permission to add member to this space!");
      }
      if (!(yield* select(selectAreMembersLoaded, projectId))) {
        yield* put(
          createFetchProjectSuccessAction(
            yield* send(addUserUnlessMember, projectId, userId, role),
          ),
        );
      } else if (!(yield* select(selectIsMember, projectId, userId))) {
        yield* send(restApiClient.addUserToProjectPeople, projectId, userId, role);
      }
      if (yield* select(selectIsMember, projectId, userId)) return;
      const body = { userId, role };
      yield* put(projectsActions.onAddProjectPerson({ entityId: projectId, body }));
    },
    { data: { projectId, userId, role } },
  );
}

const selectIsMember = (state: RootState, projectId: string, userId: string) =>
  selectMembersAndRoles(state, projectId).people.includes(userId);

/** Whether the store contains all members of a space, and not only some of them. */
const selectAreMembersLoaded = (state: RootState, objectId: string) =>
  requestSelectors.selectRequestIsSuccess(state, {
    requestType: projectWithPeopleRequestType,
    objectId,
  });

/**
 * Adds a user to a space, unless they are a member: a manager would become a plain member. Returns
 * the space as it was before. Both requests count as one write, so later writes wait for both.
 */
const addUserUnlessMember: CallbackMethod<
  [projectId: string, userId: string, role: string],
  unknown
> = (projectId, userId, role, done) =>
  restApiClient.getProject(projectId, getProjectWithPeopleQueryParams, (failure, space) => {
    if (failure) return done(failure);
    const { peopleIds } = parsePeopleRoles(asObject(space).projectPeople);
    if (peopleIds.includes(userId)) return done(null, space);
    restApiClient.addUserToProjectPeople(projectId, userId, role, (refusal) =>
      done(refusal, space),
    );
  });

export function* onAddUsersToProject({
  payload: { projectId, userIds },
}: ProjectsAction<"onAddUsersToProject">): Workflow {
  for (const userId of userIds) {
    yield* put(projectsActions.onMemberAdd(projectId, userId, ProjectPeopleRole.MEMBER));
  }
}

/** Adds a user to a space by email address. If necessary, invites them to the workspace first. */
export function* onCreateUserAndAddToSubscribers({
  payload: { projectId, email, role, userId },
}: ProjectsAction<"onCreateUserAndAddToSubscribers">): Workflow {
  const memberId = yield* createUserIfNotExisting(email, userId);
  if (!memberId) return; // an alert has shown the reason
  yield* put(projectsActions.onMemberAdd(projectId, memberId, role));
  UserTracker.track(UserTrackerEvent.memberInvited, { source: "space" });
}

/** Changes a member's role. Updates the store only after the service has accepted the change. */
export function* onMemberUpdate({
  payload: { projectId, userId, role },
}: ProjectsAction<"onMemberUpdate">): Workflow {
  yield* trackRequest(
    "updateProjectPeopleRole",
    projectId,
    function* () {
      if (!(yield* select(selectIsProjectEditable, { projectId }))) {
        return yield* showPermissionAlert(
          "You don't have permission to change member role in this space!",
        );
      }
      yield* send(restApiClient.updateProjectPeopleRole, projectId, userId, role);
      const { roles } = yield* select(selectMembersAndRoles, projectId);
      const others = role === ProjectPeopleRole.MANAGER ? demoteCurrentManager(roles) : roles;
      yield* put(projectsActions.onUpdateProjectPeopleRole(projectId, others.set(userId, role)));
    },
    { data: { projectId, userId, role } },
  );
}

/** Makes the current manager a plain member, because a space has only one manager. */
function demoteCurrentManager(roles: RoleByUserId): RoleByUserId {
  const managerId = roles.findLastKey((role) => role === ProjectPeopleRole.MANAGER);
  return managerId === undefined ? roles : roles.set(managerId, ProjectPeopleRole.MEMBER);
}

/** Removes a member, and shows this immediately. Only removing another user needs a permission. */
export function* onMemberRemove({
  payload: { projectId, userId },
}: ProjectsAction<"onMemberRemove">): Workflow {
  yield* trackRequest(
    "removeProjectPeopleRole",
    projectId,
    function* () {
      if (userId === (yield* select(selectCurrentUserId))) {
        yield* put(createAccessLossAction(projectId));
      } else if (!(yield* select(selectIsProjectEditable, { projectId }))) {
        return yield* showPermissionAlert(
          "You don't have permission to remove member from this space!",
        );
      }
      if (yield* select(selectIsOnlySpaceOfGuest, projectId, userId)) {
        yield* onRemoveGuestFromAllSpaces(projectsActions.onRemoveGuestFromAllSpaces(userId));
        return;
      }
      AppEventEmitter.emit(AppEventType.REMOVE_PROJECT_MEMBER, { projectId, userId });
      const body = { userId };
      const leaves = projectsActions.onRemoveProjectPerson({ entityId: projectId, body });
      yield* edit([leaves], () => send(restApiClient.removeProjectPeopleRole, projectId, userId));
      UserTracker.track(UserTrackerEvent.memberRemoved, { where: "space" });
    },
    { data: { projectId, userId } },
  );
}

/**
 * Whether this is a guest's only space. Without a space, a guest can't stay in the workspace. Also
 * checks the workspace's list of guests, because the store may lack members of unopened spaces.
 */
function selectIsOnlySpaceOfGuest(state: RootState, projectId: string, userId: string): boolean {
  const { organizationId } = selectCurrentIds(state);
  const guestPlaces = guestsSelectors.selectOrganizationGuestInProjectData(state, {
    organizationId,
  });
  const spaceIds = [
    ...projectPeopleSelectors.selectUserAssignedProjectIds(state, { userId }),
    ...guestPlaces.filter((place) => place.userId === userId).map((place) => place.projectId),
  ];
  return (
    organizationsSelectors.selectIsUserOrganizationGuest(state, { userId }) &&
    spaceIds.length > 0 &&
    spaceIds.every((id) => id === projectId)
  );
}

/** Removes a guest from all spaces. The store changes when the feed reports the removal. */
export function* onRemoveGuestFromAllSpaces({
  payload: { userId },
}: ProjectsAction<"onRemoveGuestFromAllSpaces">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest(
    "deleteGuestFromAllSpaces",
    [organizationId, userId],
    function* () {
      yield* send(restApiClient.deleteGuestFromAllSpaces, organizationId, userId);
    },
    { data: { userId } },
  );
}

/** Records that the user has lost access to a space. Does nothing if another user was removed. */
export function* onRemoveProjectPerson({
  payload: { projectId, userId },
}: ProjectsAction<"onRemoveProjectPerson">): Workflow {
  const isOwn = userId === (yield* select(selectCurrentUserId));
  if (isOwn) yield* put(createAccessLossAction(projectId));
}
