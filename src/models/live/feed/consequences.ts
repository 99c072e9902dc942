import { EntityStatus } from "@/client/entityEnums";
import { listsActions } from "@/models/cards/lists/actions";
import { isPlaced } from "@/models/cards/lists/places";
import { tasksActions } from "@/models/cards/tasks/actions";
import { getUniqueAssigneeIdsForTaskIds } from "@/models/cards/tasks/assignees";
import { conversationIdSelectors } from "@/models/spaces/conversations/conversationIdSelectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { is, type AnyAction } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { requestActions } from "@/store/requests/actions";
import { generateRequestId, type RequestId } from "@/store/requests/requestId";
import type { RootState } from "@/store/rootState";

/**
 * What has to follow the news of what was never fetched here: of that, the feed tells only what has
 * changed. `before` is the state that the news came upon.
 */
export function selectConsequences(
  state: RootState,
  before: RootState,
  news: readonly AnyAction[],
): readonly AnyAction[] {
  const returnedSpaces = news.flatMap((one) => findReturnedSpace(before, one));
  const unknownSpaces = returnedSpaces.filter(
    ({ id, name }) => name !== undefined && !state.ProjectsModel.projectsData.has(id),
  );
  return [
    ...selectRequestIds(state, selectStaleBoards(state, before, news)).map((id) =>
      requestActions.onSetIsRequestDirty(id),
    ),
    // Where the news tell enough of them: once they are known, their next change asks for nothing.
    ...unknownSpaces.map((space) => projectsActions.onCreateProjectData(space)),
    ...(returnedSpaces.length > 0 ? [projectsActions.onFindReturnedSpaces()] : []),
  ];
}

/**
 * The fetched boards on which an unknown card may stand. They are asked for again when they are seen; each
 * card by itself would be asked for by every phone. Until then a card does not show: nobody knows its
 * name, or whether it is archived.
 */
function selectStaleBoards(
  state: RootState,
  before: RootState,
  news: readonly AnyAction[],
): readonly string[] {
  const { listIdByTaskId: parents, tasksOrderByListId: orders } = before.ListsModel;
  const { tasksData } = before.TasksModel;
  const newIds = new Set(
    news.map((one) => is(tasksActions.onCreateTaskData, one) && one.payload.taskData.id),
  );
  const isKnown = (taskId: string) =>
    newIds.has(taskId) || (tasksData.has(taskId) && isPlaced({ parents, orders }, taskId));
  const missing = news
    .flatMap(findCard)
    .filter((taskId) => !isKnown(taskId) || !selectIsListKnown(state, taskId));
  const assignees = getUniqueAssigneeIdsForTaskIds(missing, state.TasksModel.taskPeopleRole);
  const boards = [
    ...news.flatMap((one) => findBoards(before, one, isKnown)),
    ...assignees.flatMap((userId) => findBoardOfChat(state, userId)),
  ];
  return [...new Set(boards)]; // a flood of news may name the same ones again and again
}

/** The card whose place or people the news may tell. */
function findCard(news: AnyAction): Ids {
  if (is(tasksActions.onCreateTaskData, news) || is(tasksActions.onUpdateTaskData, news)) {
    return [news.payload.taskData.id];
  }
  return is(tasksActions.onAddTaskPerson, news) || is(tasksActions.onUpdateTaskPerson, news)
    ? [news.payload.taskId]
    : [];
}

/** Else the board of a chat does not show the card: its list may be archived. */
const selectIsListKnown = ({ ListsModel }: RootState, taskId: string) =>
  ListsModel.listIsArchivedStatuses.has(ListsModel.listIdByTaskId.get(taskId) ?? "");

/**
 * A space that may come out of the archive. None is fetched from there at the start, and the feed does
 * not tell who belongs to it: it may as well be a public one of others.
 */
function findReturnedSpace(before: RootState, news: AnyAction) {
  if (!is(projectsActions.onUpdateProjectData, news)) return [];
  const current = selectCurrentIds(before).organizationId;
  const { id, status, organizationId = current } = news.payload.project;
  if (!id || status !== EntityStatus.EXISTS || organizationId !== current) return [];
  const isHere = before.ProjectsModel.projectsData.get(id)?.status === status;
  return isHere ? [] : [{ ...news.payload.project, id }];
}

/** Of the boards that were fetched, and are not stale yet. */
function selectRequestIds({ RequestModel }: RootState, boards: readonly string[]) {
  if (boards.length === 0) return [];
  const { status, dirty } = RequestModel;
  const isOfBoard = (id: RequestId) => boards.some((board) => id.startsWith(board));
  return [...status.keys()].filter((id) => isOfBoard(id) && !dirty.includes(id));
}

const boardOfSpace = (projectId?: string) => generateRequestId("getProjectViewData", projectId);
const boardOfChat = (projectId?: string) => generateRequestId("getConversationViewData", projectId);

/** How the ids of their requests begin; what those were asked for follows. */
function findBoards(
  state: RootState,
  news: AnyAction,
  isKnown: (taskId: string) => boolean,
): readonly string[] {
  const { projectIdsByListIds } = state.ListsModel;
  if (is(listsActions.onUpdateListData, news)) {
    const { id, projectId } = news.payload.listEntity;
    const isFromElsewhere = projectId && projectIdsByListIds.get(id) !== projectId;
    return isFromElsewhere ? [boardOfSpace(projectId)] : [];
  }
  if (is(tasksActions.onUpdateTaskData, news)) {
    const { taskData, taskListId = "", projectId } = news.payload;
    if (isKnown(taskData.id)) return [];
    const spaceId = projectId ?? projectIdsByListIds.get(taskListId);
    if (spaceId) return [boardOfSpace(spaceId)];
    // Nothing says where a card is that comes out of the archive, nor whose it is.
    return taskData.isArchived === false ? [boardOfSpace(), boardOfChat()] : [];
  }
  // Anybody may have cards in it.
  return findReturnedSpace(state, news).map(() => boardOfChat());
}

function findBoardOfChat(state: RootState, userId: string): readonly string[] {
  const people = [selectCurrentIds(state).userId, userId];
  const chatId = conversationIdSelectors.selectConversationId(state, { people });
  return chatId ? [boardOfChat(chatId)] : [];
}
