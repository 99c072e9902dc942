import { OrderedMap, Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import type { Query } from "@/client/formatUrl";
import { VendaroClient } from "@/client/serviceContainer";
import { generateObjectPeople, parseObjectPeople } from "@/models/loading/people";
import { getCustomFieldsMap } from "@/models/workspaces/extensions/customFieldIds";
import { TargetType } from "@/models/workspaces/extensions/extensionEnums";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { isActionOf } from "@/store/actions";
import { batchActions } from "@/store/batchActions";
import { cps, delay, put, select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import {
  anything,
  defineRecord,
  entity,
  field,
  asObject,
  flag,
  listOf,
  tableOf,
  text,
  type RecordOf,
} from "@/store/records";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { trackFetch } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { groupIntoTable } from "@/store/tables";
import { generateTimeBetween } from "@/store/time";
import { valueEquals } from "@/store/valueEquals";
import { spaceSelectors } from "./finding/spaceSelectors";
import { joinedSpacesQueryParams } from "./organizationProjectsQueries";
import { projectPeopleSelectors } from "./people/projectPeopleSelectors";
import { projectsActions, type ProjectsAction } from "./projects/actions";
import { projectsDomainSelectors } from "./projects/domainSelectors";
import { Project, ProjectType } from "./projects/Project";
import { ProjectPeopleRole } from "./projects/projectEnums";
import { viewStateSelectors } from "./projects/viewStateSelectors";

const { restApiClient } = VendaroClient;

const ProjectMember = defineRecord({
  projectId: field(text, ""),
  userId: field(text),
  role: field(text),
});

const ProjectsResponse = defineRecord({
  projects: field(listOf(entity), []),
  // The response contains the following fields only if the query requests them.
  projectPeople: field(listOf(ProjectMember.from), []),
  projectsHaveUnreadMessages: field(tableOf(flag), Table<string, boolean>()),
  customFields: field(anything),
});

/** Fetches the spaces and conversations of the workspace that match the query. */
export function* onGetOrganizationProjects({
  payload: { params, fillWithDefaults, isQuiet },
}: ProjectsAction<"onGetOrganizationProjects">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  if (!organizationId) return; // a reconnect may trigger this before a workspace is open
  const requestType = getRequestTypeWithParams("getOrganizationProjects", params);
  const listed = yield* select(selectExpectedSpaceIds, params);
  yield* trackFetch(
    requestType,
    organizationId,
    function* () {
      const body = yield* cps(restApiClient.getOrganizationProjects, organizationId, params);
      const response = ProjectsResponse.from(body);
      const { projects, projectsHaveUnreadMessages } = response;
      const people = yield* getFetchedMembers(response, fillWithDefaults);
      const customFields = getCustomFieldsMap(response.customFields, TargetType.PROJECT);
      const receivedIds: Ids = projects.map(({ id }) => id);
      const stillListed = yield* select(selectExpectedSpaceIds, params);
      const knownProjects = yield* select(projectsDomainSelectors.selectProjectsDataDomain);
      const missingIds = listed.filter(
        (id) => stillListed.includes(id) && !receivedIds.includes(id),
      );
      yield* params["isMember"]
        ? markSpacesAsInaccessible(missingIds)
        : put(projectsActions.onRemoveProjects(missingIds));
      yield* put(
        projectsActions.onGetOrganizationProjectsSuccess({
          projectsData: OrderedMap(projects.map((project) => [project.id, Project.from(project)])),
          organizationIdByProjectId: Table(projects.map(({ id }) => [id, organizationId])),
          ...(people && { projectPeople: people.peopleIds, projectPeopleRole: people.peopleRole }),
          ...(!projectsHaveUnreadMessages.isEmpty() && { projectsHaveUnreadMessages }),
          ...(!customFields.isEmpty() && { customFields }),
        }),
      );
      // For already loaded spaces, the action above updates only the name. Update their other
      // fields here, unless the space has a pending edit, which may be newer than the response.
      const edited = yield* select(selectEditedProjectIds);
      const known = projects.filter(({ id }) => knownProjects.has(id) && !edited.includes(id));
      yield* put(batchActions(known.map(projectsActions.onUpdateProjectData)));
    },
    { isVital: true, isQuiet },
  );
}

/**
 * Maximum delay in milliseconds before the app fetches spaces that were restored from the archive.
 * The delay is random, so that not all devices send a request at once.
 */
const MAX_RESTORED_SPACES_DELAY_MS = 10_000;

/**
 * Fetches the user's spaces after one was restored from the archive, because the feed does not
 * report its members. The delay lets one request cover several restored spaces.
 */
export function* onFetchRestoredSpaces(): Workflow {
  yield* delay(generateTimeBetween(0, MAX_RESTORED_SPACES_DELAY_MS));
  yield* put(projectsActions.onGetOrganizationProjects(joinedSpacesQueryParams, true, true));
}

/** Ids of the projects with pending edits. */
const selectEditedProjectIds = ({ EditsModel }: RootState): Ids =>
  EditsModel.edits.flatMap(({ changes }) =>
    changes.flatMap((change) =>
      isActionOf(projectsActions.onProjectUpdateSuccess, change)
        ? change.payload.data.projectId
        : [],
    ),
  );

/** Returns the spaces in the store that the response to this query should contain. */
function selectExpectedSpaceIds(state: RootState, { isMember, projectType, status }: Query): Ids {
  const isForSpaces = valueEquals(projectType, [ProjectType.PROJECT]);
  if (!isForSpaces || status !== EntityStatus.EXISTS || isMember === undefined) return [];
  return isMember
    ? spaceSelectors.selectAvailableVisibleSpacesIds(state)
    : spaceSelectors.selectAvailableInvisibleSpacesIds(state);
}

/**
 * Removes the user from spaces that are missing in a new response: while the feed was disconnected,
 * they were archived, or another user removed this user from them. Marks them as archived, so that
 * the app fetches them again when the feed reports them as active.
 */
function* markSpacesAsInaccessible(projectIds: Ids): Workflow {
  const { userId } = yield* select(selectCurrentIds);
  for (const id of projectIds) {
    yield* put(projectsActions.onRemoveProjectPerson({ entityId: id, body: { userId } }));
    yield* put(projectsActions.onUpdateProjectData({ id, status: EntityStatus.ARCHIVED }));
  }
}

/**
 * Returns the members of the fetched projects. If the response has no members, and
 * `fillWithDefaults` is set, returns the user as a member of each project in which the user has no
 * role yet.
 */
function* getFetchedMembers(
  { projects, projectPeople }: RecordOf<typeof ProjectsResponse>,
  fillWithDefaults: boolean,
) {
  const ids: Ids = projects.map(({ id }) => id);
  if (projectPeople.length > 0) {
    const membersByProjectId = groupIntoTable(
      projectPeople.map((place) => [place.projectId, place]),
    );
    return parseObjectPeople(Object.fromEntries(membersByProjectId), ids);
  }
  if (!fillWithDefaults) return undefined;
  const { userId } = yield* select(selectCurrentIds);
  const known = yield* select(projectPeopleSelectors.selectCurrentUserAssignedProjectIds);
  const unknown = ids.filter((id) => !known.includes(id));
  return generateObjectPeople(unknown, userId, ProjectPeopleRole.MEMBER);
}

export function* onGetOrganizationProjectsPeople(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch("getOrganizationProjectsPeople", organizationId, function* () {
    const response = yield* cps(restApiClient.getOrganizationProjectsProple, organizationId);
    const { peopleIds, peopleRole } = parseObjectPeople(response, Object.keys(asObject(response)));
    if (peopleIds.isEmpty()) return;
    yield* put(
      batchActions([
        projectsActions.onBatchProjectsPeopleIds(peopleIds),
        projectsActions.onBatchProjectsPeopleRole(peopleRole),
      ]),
    );
  });
}

/** Fetches which chats of the workspace have unread messages, and marks all other chats as read. */
export function* onGetOrganizationProjectsHaveUnreadMessages({
  payload: { isQuiet },
}: ProjectsAction<"onGetOrganizationProjectsHaveUnreadMessages">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  if (!organizationId) return; // a feed message may arrive before the workspace is loaded
  const requestType = "getOrganizationProjectsHaveUnreadMessages";
  yield* trackFetch(
    requestType,
    organizationId,
    function* () {
      const projectIds = listOf(text)(yield* cps(restApiClient[requestType], organizationId)) ?? [];
      const marks = yield* select(projectsDomainSelectors.selectProjectsHaveUnreadMessages);
      const known = yield* select(viewStateSelectors.selectProjectsHaveUnreadMessagesInWorkspace, {
        organizationId,
      });
      const unreadByProjectId = known.map(() => false).merge(projectIds.map((id) => [id, true]));
      return [projectsActions.onBatchProjectHasUnreadMessages(marks.merge(unreadByProjectId))];
    },
    { isVital: true, isQuiet },
  );
}
