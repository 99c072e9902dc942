import { OrderedMap, Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import type { Query } from "@/client/formatUrl";
import { VendaroClient } from "@/client/serviceContainer";
import { generateObjectPeople, parseObjectPeople } from "@/models/loading/people";
import { getCustomFieldsMap } from "@/models/workspaces/extensions/customFieldIds";
import { TargetType } from "@/models/workspaces/extensions/extensionEnums";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { is } from "@/store/actions";
import { batchActions } from "@/store/batchActions";
import { cps, delay, put, select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import {
  anything,
  defineRecord,
  entity,
  field,
  fieldsOf,
  flag,
  listOf,
  tableOf,
  text,
  type RecordOf,
} from "@/store/records";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { trackFetch } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { groupEntries } from "@/store/tables";
import { generateTimeBetween } from "@/store/time";
import { valueEquals } from "@/store/valueEquals";
import { spaceSelectors } from "./finding/spaceSelectors";
import { getReturnedSpacesQueryParams } from "./organizationProjectsQueries";
import { projectPeopleSelectors } from "./people/projectPeopleSelectors";
import { projectsActions, type ProjectsAction } from "./projects/actions";
import { projectsDomainSelectors } from "./projects/domainSelectors";
import { Project, ProjectType } from "./projects/Project";
import { ProjectPeopleRole } from "./projects/projectEnums";
import { viewStateSelectors } from "./projects/viewStateSelectors";

const { restApiClient } = VendaroClient;

const Place = defineRecord({ projectId: field(text, ""), userId: field(text), role: field(text) });

const ProjectsAnswer = defineRecord({
  projects: field(listOf(entity), []),
  // The others come only if the query asks for them.
  projectPeople: field(listOf(Place.from), []),
  projectsHaveUnreadMessages: field(tableOf(flag), Table<string, boolean>()),
  customFields: field(anything),
});

/** Fetches those spaces and conversations of the workspace that the query names. */
export function* onGetOrganizationProjects({
  payload: { params, fillWithDefaults, isQuiet },
}: ProjectsAction<"onGetOrganizationProjects">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  if (!organizationId) return; // the feed may be back before the workspace is known
  const requestType = getRequestTypeWithParams("getOrganizationProjects", params);
  const listed = yield* select(selectListedSpaceIds, params);
  yield* trackFetch(
    requestType,
    organizationId,
    function* () {
      const body = yield* cps(restApiClient.getOrganizationProjects, organizationId, params);
      const answer = ProjectsAnswer.from(body);
      const { projects, projectsHaveUnreadMessages } = answer;
      const people = yield* findPeople(answer, fillWithDefaults);
      const customFields = getCustomFieldsMap(answer.customFields, TargetType.PROJECT);
      const answered: Ids = projects.map(({ id }) => id);
      const stillListed = yield* select(selectListedSpaceIds, params);
      const knownProjects = yield* select(projectsDomainSelectors.selectProjectsDataDomain);
      const gone = listed.filter((id) => stillListed.includes(id) && !answered.includes(id));
      yield* params["isMember"] ? leaveSpaces(gone) : put(projectsActions.onForgetProjects(gone));
      yield* put(
        projectsActions.onGetOrganizationProjectsSuccess({
          projectsData: OrderedMap(projects.map((project) => [project.id, Project.from(project)])),
          organizationIdByProjectId: Table(projects.map(({ id }) => [id, organizationId])),
          ...(people && { projectPeople: people.peopleIds, projectPeopleRole: people.peopleRole }),
          ...(!projectsHaveUnreadMessages.isEmpty() && { projectsHaveUnreadMessages }),
          ...(!customFields.isEmpty() && { customFields }),
        }),
      );
      // Of those that were known, that takes over no more than the name. An edit may be newer than the answer.
      const edited = yield* select(selectEditedIds);
      const known = projects.filter(({ id }) => knownProjects.has(id) && !edited.includes(id));
      yield* put(batchActions(known.map(projectsActions.onUpdateProjectData)));
    },
    { isVital: true, isQuiet },
  );
}

/** Everybody's phone hears of it at once, so each waits for a while of up to so many milliseconds. */
const RETURN_PATIENCE = 10_000;

/** Learns which spaces are the person's by now. One question serves all that the feed tells until then. */
export function* onFindReturnedSpaces(): Workflow {
  yield* delay(generateTimeBetween(0, RETURN_PATIENCE));
  yield* put(projectsActions.onGetOrganizationProjects(getReturnedSpacesQueryParams, true, true));
}

/** The projects with edits that are on their way. */
const selectEditedIds = ({ EditsModel }: RootState): Ids =>
  EditsModel.edits.flatMap(({ changes }) =>
    changes.flatMap((change) =>
      is(projectsActions.onProjectUpdateSuccess, change) ? change.payload.data.projectId : [],
    ),
  );

/** The spaces that the phone already lists where the answer will list them. */
function selectListedSpaceIds(state: RootState, { isMember, projectType, status }: Query): Ids {
  const isForSpaces = valueEquals(projectType, [ProjectType.PROJECT]);
  if (!isForSpaces || status !== EntityStatus.EXISTS || isMember === undefined) return [];
  return isMember
    ? spaceSelectors.selectAvailableVisibleSpacesIds(state)
    : spaceSelectors.selectAvailableInvisibleSpacesIds(state);
}

/**
 * While the feed was lost, the person was taken out of them, or they went into the archive. They count as
 * archived, so that the phone asks for one as soon as the feed tells that it is there.
 */
function* leaveSpaces(projectIds: Ids): Workflow {
  const { userId } = yield* select(selectCurrentIds);
  for (const id of projectIds) {
    yield* put(projectsActions.onRemoveProjectPerson({ entityId: id, body: { userId } }));
    yield* put(projectsActions.onUpdateProjectData({ id, status: EntityStatus.ARCHIVED }));
  }
}

/**
 * Who belongs to the fetched projects. Where the answer does not say, and defaults are wanted, it was
 * asked for the person's own: they are a member of each that is new to the phone.
 */
function* findPeople(
  { projects, projectPeople }: RecordOf<typeof ProjectsAnswer>,
  fillWithDefaults: boolean,
) {
  const ids: Ids = projects.map(({ id }) => id);
  if (projectPeople.length > 0) {
    const places = groupEntries(projectPeople.map((place) => [place.projectId, place]));
    return parseObjectPeople(Object.fromEntries(places), ids);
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
    const answer = yield* cps(restApiClient.getOrganizationProjectsProple, organizationId);
    const { peopleIds, peopleRole } = parseObjectPeople(answer, Object.keys(fieldsOf(answer)));
    if (peopleIds.isEmpty()) return;
    yield* put(
      batchActions([
        projectsActions.onBatchProjectsPeopleIds(peopleIds),
        projectsActions.onBatchProjectsPeopleRole(peopleRole),
      ]),
    );
  });
}

/** Fetches which chats of the workspace are unread: all others there are read. */
export function* onGetOrganizationProjectsHaveUnreadMessages({
  payload: { isQuiet },
}: ProjectsAction<"onGetOrganizationProjectsHaveUnreadMessages">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  if (!organizationId) return; // the feed may speak before the workspace is known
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
      const answered = known.map(() => false).merge(projectIds.map((id) => [id, true]));
      return [projectsActions.onBatchProjectHasUnreadMessages(marks.merge(answered))];
    },
    { isVital: true, isQuiet },
  );
}
