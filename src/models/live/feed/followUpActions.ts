import { EntityStatus } from "@/client/entityEnums";
import { listsActions } from "@/models/cards/lists/actions";
import { hasPosition } from "@/models/cards/lists/positions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { getUniqueAssigneeIdsForTaskIds } from "@/models/cards/tasks/assignees";
import { conversationIdSelectors } from "@/models/spaces/conversations/conversationIdSelectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { isActionOf, type AnyAction } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { requestActions } from "@/store/requests/actions";
import { generateRequestId, type RequestId } from "@/store/requests/requestId";
import type { RootState } from "@/store/rootState";

/**
 * Returns actions for feed messages about data that is not loaded. These messages contain only the
 * changed fields, so the rest must be fetched. `before` is the state before they were stored.
 */
export function selectFollowUpActions(
  state: RootState,
  before: RootState,
  feedActions: readonly AnyAction[],
): readonly AnyAction[] {
  const restoredSpaces = feedActions.flatMap((one) => findRestoredSpaces(before, one));
  const unloadedSpaces = restoredSpaces.filter(
    ({ id, name }) => name !== undefined && !state.ProjectsModel.projectsData.has(id),
  );
  return [
    ...selectBoardRequestIds(state, selectOutdatedBoards(state, before, feedActions)).map((id) =>
      requestActions.onSetIsRequestDirty(id),
    ),
    // Store restored spaces whose names are known, so that further changes cause no requests.
    ...unloadedSpaces.map((space) => projectsActions.onCreateProjectData(space)),
    ...(restoredSpaces.length > 0 ? [projectsActions.onFetchRestoredSpaces()] : []),
  ];
}

/**
 * Returns the loaded boards that may lack a card. They are marked as outdated, and fetched again
 * when the user sees them. Until then, the card is hidden, because its name is unknown and it is
 * possibly archived. Fetching it immediately would cause a request from every device.
 */
function selectOutdatedBoards(
  state: RootState,
  before: RootState,
  feedActions: readonly AnyAction[],
): readonly string[] {
  const { listIdByTaskId: parents, tasksOrderByListId: orders } = before.ListsModel;
  const { tasksData } = before.TasksModel;
  const newIds = new Set(
    feedActions.map(
      (one) => isActionOf(tasksActions.onCreateTaskData, one) && one.payload.taskData.id,
    ),
  );
  const isCardLoaded = (taskId: string) =>
    newIds.has(taskId) || (tasksData.has(taskId) && hasPosition({ parents, orders }, taskId));
  const missing = feedActions
    .flatMap(findChangedCardIds)
    .filter((taskId) => !isCardLoaded(taskId) || !selectIsListLoaded(state, taskId));
  const assignees = getUniqueAssigneeIdsForTaskIds(missing, state.TasksModel.taskPeopleRole);
  const boards = [
    ...feedActions.flatMap((one) => findAffectedBoards(before, one, isCardLoaded)),
    ...assignees.flatMap((userId) => findDirectChatRequestIds(state, userId)),
  ];
  return [...new Set(boards)]; // many messages may affect the same board
}

/** Returns the id of a card whose position or users may have changed. */
function findChangedCardIds(feedAction: AnyAction): Ids {
  if (
    isActionOf(tasksActions.onCreateTaskData, feedAction) ||
    isActionOf(tasksActions.onUpdateTaskData, feedAction)
  ) {
    return [feedAction.payload.taskData.id];
  }
  return isActionOf(tasksActions.onAddTaskPerson, feedAction) ||
    isActionOf(tasksActions.onUpdateTaskPerson, feedAction)
    ? [feedAction.payload.taskId]
    : [];
}

/** Chat boards hide a card whose list is not loaded, because that list could be archived. */
const selectIsListLoaded = ({ ListsModel }: RootState, taskId: string) =>
  ListsModel.listIsArchivedStatuses.has(ListsModel.listIdByTaskId.get(taskId) ?? "");

/**
 * Returns a space that may have been restored from the archive. Archived spaces are not loaded, so
 * this can't be distinguished from a change to a space that the user is not a member of.
 */
function findRestoredSpaces(before: RootState, feedAction: AnyAction) {
  if (!isActionOf(projectsActions.onUpdateProjectData, feedAction)) return [];
  const current = selectCurrentIds(before).organizationId;
  const { id, status, organizationId = current } = feedAction.payload.project;
  if (!id || status !== EntityStatus.EXISTS || organizationId !== current) return [];
  const isHere = before.ProjectsModel.projectsData.get(id)?.status === status;
  return isHere ? [] : [{ ...feedAction.payload.project, id }];
}

/** Returns the ids of requests for these boards that are not marked as outdated yet. */
function selectBoardRequestIds({ RequestModel }: RootState, boards: readonly string[]) {
  if (boards.length === 0) return [];
  const { status, dirty } = RequestModel;
  const isOfBoard = (id: RequestId) => boards.some((board) => id.startsWith(board));
  return [...status.keys()].filter((id) => isOfBoard(id) && !dirty.includes(id));
}

const getSpaceBoardRequestId = (projectId?: string) =>
  generateRequestId("getProjectViewData", projectId);
const getChatBoardRequestId = (projectId?: string) =>
  generateRequestId("getConversationViewData", projectId);

/**
 * Returns the boards that a feed message affects. A board is identified by the beginning of its
 * request ids, because these also contain other parameters.
 */
function findAffectedBoards(
  state: RootState,
  feedAction: AnyAction,
  isKnown: (taskId: string) => boolean,
): readonly string[] {
  const { projectIdsByListIds } = state.ListsModel;
  if (isActionOf(listsActions.onUpdateListData, feedAction)) {
    const { id, projectId } = feedAction.payload.listEntity;
    const isFromElsewhere = projectId && projectIdsByListIds.get(id) !== projectId;
    return isFromElsewhere ? [getSpaceBoardRequestId(projectId)] : [];
  }
  if (isActionOf(tasksActions.onUpdateTaskData, feedAction)) {
    const { taskData, taskListId = "", projectId } = feedAction.payload;
    if (isKnown(taskData.id)) return [];
    const spaceId = projectId ?? projectIdsByListIds.get(taskListId);
    if (spaceId) return [getSpaceBoardRequestId(spaceId)];
    // The message about a restored card names no space or assignees, so any board may lack it.
    return taskData.isArchived === false ? [getSpaceBoardRequestId(), getChatBoardRequestId()] : [];
  }
  // A restored space may contain cards of any user, so the boards of all direct chats may change.
  return findRestoredSpaces(state, feedAction).map(() => getChatBoardRequestId());
}

function findDirectChatRequestIds(state: RootState, userId: string): readonly string[] {
  const people = [selectCurrentIds(state).userId, userId];
  const chatId = conversationIdSelectors.selectConversationId(state, { people });
  return chatId ? [getChatBoardRequestId(chatId)] : [];
}
