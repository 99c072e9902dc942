import { Routes } from "@/client/routes";
import { NavigationService, VendaroClient } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import {
  readStoredWorkspaceId,
  storeWorkspaceId,
} from "@/models/workspaces/organizations/storedWorkspaceId";
import type { AnyAction } from "@/store/actions";
import { batchActions } from "@/store/batchActions";
import { call, cps, put, select, type Workflow } from "@/store/effects";
import { entity, isObject, type Entity } from "@/store/records";
import { trackRequest } from "@/store/requests/trackRequest";
import { parsePeopleRoles } from "./people";

const { restApiClient } = VendaroClient;

/** Fetches the workspace to open and its first space. Returns false if this fails. */
export function* onFetchUserInitialData({ isRepeated = false } = {}): Workflow<boolean> {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  return yield* trackRequest(
    "getUserInitialData",
    userId,
    function* () {
      const storedId = yield* call(readStoredWorkspaceId);
      const response = yield* cps(restApiClient.getUserInitialData, storedId);
      // Reject incomplete responses, which would look as if the user had no workspace.
      if (!isObject(response)) throw new Error("The response does not name the workspace to open");
      const { currentOrganization, currentUserInOrganization, firstProject, firstProjectPeople } =
        response;
      const organization = entity(currentOrganization);
      if (currentOrganization && !organization) throw new Error("The workspace to open has no id");
      const project = entity(firstProject);
      const actions: AnyAction[] = [];
      if (userId && organization) {
        // The user has lost access to the stored workspace, so close its screens.
        if (storedId && storedId !== organization.id)
          NavigationService.reset(Routes.PROJECT_LOADER);
        actions.push(
          ...(yield* createWorkspaceActions(userId, organization, currentUserInOrganization)),
        );
      }
      if (project)
        actions.push(...createFirstProjectActions(project, firstProjectPeople, organization?.id));
      yield* put(batchActions(actions));
    },
    { isQuiet: isRepeated },
  );
}

function* createWorkspaceActions(
  userId: string,
  organization: Entity,
  currentUserInOrganization: unknown,
): Workflow<readonly AnyAction[]> {
  const { id } = organization;
  const knownIds = yield* select(usersSelectors.selectCurrentUserOrganizationIds);
  yield* call(storeWorkspaceId, id);
  const membership = entity(currentUserInOrganization);
  if (!membership) throw new Error("The response names a workspace, but not the user's membership");
  return [
    ...(knownIds.includes(id)
      ? []
      : [usersActions.onCreateUserOrganizations(userId, [...knownIds, id])]),
    organizationsActions.onCreateOrganizationData(organization),
    organizationsActions.onSetCurrentOrganizationId(id),
    organizationsActions.onSetCurrentUserInOrganizationId(id, userId, membership.id),
  ];
}

function createFirstProjectActions(
  project: Entity,
  people: unknown,
  organizationId: string | undefined,
): readonly AnyAction[] {
  const { peopleIds, peopleRole } = parsePeopleRoles(people);
  return [
    projectsActions.onCreateProjectData(project),
    ...(peopleIds.length > 0
      ? [
          projectsActions.onCreateProjectPeopleIds(project.id, peopleIds),
          projectsActions.onCreateProjectPeopleRole(project.id, peopleRole),
        ]
      : []),
    ...(organizationId
      ? [projectsActions.onGetFirstProjectSuccess(organizationId, project.id)]
      : []),
  ];
}
