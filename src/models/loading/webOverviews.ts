/*
 * Loads workspace-wide data in generator workflows that share one pattern: call the REST client,
 * parse the untyped response and return the store actions that carry the result. The call runs
 * inside `trackFetch` under a request type and the workspace id, and this pair is how the state of
 * the request is found later. The tags workflow gets the workspace as an argument and may skip the
 * request, while the others take the current workspace from the store and always start one.
 */
import { Map as Table } from "immutable";
import { VendaroClient } from "@/client/serviceContainer";
import { tagsActions } from "@/models/cards/tags/actions";
import { Tag } from "@/models/cards/tags/Tag";
import { messagesActions } from "@/models/chat/messages/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { cps, select, type Workflow } from "@/store/effects";
import { getMapOfRecords } from "@/store/lists";
import {
  defineRecord,
  parseEntities,
  field,
  asObject,
  listOf,
  number,
  text,
} from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch } from "@/store/requests/trackRequest";
import { groupIntoTable } from "@/store/tables";
import { viewDataActions } from "./actions";
import { parseIdsByObject, normalizeTasksDataFromAPI } from "./parseViewData";
import { parseObjectPeople } from "./people";

// Data about a whole workspace, which only the web client shows.

const { restApiClient } = VendaroClient;

/** Fetches all tags of a workspace, and the ids of the cards that have them. */
export function* onFetchOrganizationTagsOverviewIfDidNotFetchAlready({
  organizationId,
}: {
  readonly organizationId: string;
}): Workflow {
  const requestType = "getOrganizationTagsOverview";
  const request = { requestType, objectId: organizationId } as const;
  // Stops here when the store says that the request must not run again. The check and `trackFetch`
  // below must use the same type and id, or the check would look at another request.
  if (!(yield* select(requestSelectors.selectIsRequestRepeatable, request))) return;
  yield* trackFetch(requestType, organizationId, function* () {
    const response = yield* cps(restApiClient.getOrganizationTagsOverviewData, organizationId);
    // The response has two parts: the tags themselves, and the tag ids of each card. If the second
    // part can't be parsed, an empty table takes its place.
    const { tagsData, tasksTagIds } = asObject(response);
    return [
      tagsActions.onBatchTags(
        getMapOfRecords(parseEntities(tagsData), Tag.from),
        Table(parseIdsByObject(tasksTagIds) ?? []),
      ),
    ];
  });
}

/**
 * The few fields of a card that are needed to link it to its list, its space and the time of the
 * visit.
 */
const VisitedCard = defineRecord({
  id: field(text, ""),
  taskListId: field(text, ""),
  projectId: field(text, ""),
  visitedAt: field(number, 0),
});

/** Fetches the cards that the user has opened most recently. */
export function* onFetchUserLatestVisitedTasks({
  count = 25,
}: {
  /**
   * An explicit undefined also gives 25, since a default in destructuring applies to it as well.
   */
  count?: number | undefined;
}): Workflow {
  // Reads the ids once before the request, so that the request key, the call and the stored data
  // name the same workspace even if the user switches while the response is on its way.
  const { userId, organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch(
    "getUserLatestVisitedTasks",
    organizationId,
    function* () {
      const response = yield* cps(restApiClient.getUserLatestVisitedTasks, organizationId, count);
      // The response is parsed twice: here for the visits, and by `normalizeTasksDataFromAPI` for
      // the cards.
      const visited = parseEntities(response).map(VisitedCard.from);
      // Cards in the same list share one entry in the second map. Three different cards in lists
      // A, A and B give three visit times but two pairs of list and space.
      return [
        viewDataActions.onFetchUserLatestVisitedTasksSuccess({
          ...normalizeTasksDataFromAPI(response),
          taskLatestVisit: new Map(visited.map(({ id, visitedAt }) => [id, visitedAt])),
          projectIdsByListIds: new Map(
            visited.map(({ taskListId, projectId }) => [taskListId, projectId]),
          ),
        }),
      ];
    },
    { data: { userId, organizationId } },
  );
}

const LatestMessage = defineRecord({
  containerId: field(text, ""),
  messageId: field(text, ""),
  createdAt: field(number, 0),
});

/** Fetches the conversations with the newest messages. */
export function* onFetchLatestActiveUserConversations({ count }: { count: number }): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch(
    "getLatestActiveUserConversations",
    organizationId,
    function* () {
      const response = yield* cps(
        restApiClient.getLatestActiveUserConversations,
        organizationId,
        count,
      );
      // A response that is not a list counts as empty. Entries without a conversation or message
      // id are dropped, since an empty id would become a key in the tables below.
      const messages = (listOf(LatestMessage.from)(response) ?? []).filter(
        ({ containerId, messageId }) => containerId && messageId,
      );
      // The first table leads from a conversation to its messages and the second from a message to
      // its time, so both must be built from the same filtered entries.
      return [
        messagesActions.onBatchLatestActiveUserConversations(
          groupIntoTable(messages.map(({ containerId, messageId }) => [containerId, messageId])),
          Table(messages.map(({ messageId, createdAt }) => [messageId, createdAt])),
        ),
      ];
    },
    { data: { count } },
  );
}

/**
 * Fetches the archived spaces of the current workspace together with their people and roles.
 */
export function* onFetchArchivedProjectsViewData(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch("getArchivedProjectsViewData", organizationId, function* () {
    const response = yield* cps(restApiClient.getArchivedProjectsViewData, organizationId);
    const { projects, projectsPeople } = asObject(response);
    // The ids are needed only to parse the people of these spaces. The first action below gets the
    // spaces as they came in the response.
    const ids = parseEntities(projects).map(({ id }) => id);
    const { peopleIds, peopleRole } = parseObjectPeople(projectsPeople, ids);
    return [
      projectsActions.onBatchProjects(projects),
      projectsActions.onBatchProjectsPeopleIds(peopleIds),
      projectsActions.onBatchProjectsPeopleRole(peopleRole),
    ];
  });
}
