import { listsActions } from "@/models/cards/lists/actions";
import { isPlaced } from "@/models/cards/lists/places";
import { tasksActions } from "@/models/cards/tasks/actions";
import { conversationIdSelectors } from "@/models/spaces/conversations/conversationIdSelectors";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { is, type AnyAction } from "@/store/actions";
import { requestActions } from "@/store/requests/actions";
import { generateRequestId, type RequestId } from "@/store/requests/requestId";
import type { RootState } from "@/store/rootState";

/**
 * What has to follow the news of cards that were never fetched here: of those, the feed tells only what
 * has changed. The fetched boards on which they may stand are stale, and are asked for again when they
 * are seen; each card by itself would be asked for by every phone. Until then a card does not show:
 * nobody knows its name, or whether it is archived.
 */
export function selectConsequences(
  state: RootState,
  news: readonly AnyAction[],
): readonly AnyAction[] {
  const { ListsModel, TasksModel } = state;
  const places = { parents: ListsModel.listIdByTaskId, orders: ListsModel.tasksOrderByListId };
  const newIds = new Set(
    news.map((one) => is(tasksActions.onCreateTaskData, one) && one.payload.taskData.id),
  );
  const isKnown = (taskId: string) => newIds.has(taskId) || isPlaced(places, taskId);
  const assignees = news.flatMap((one) => {
    if (is(tasksActions.onAddTaskPerson, one)) {
      return isKnown(one.payload.taskId) ? [] : [one.payload.userId];
    }
    const isOfUnknownCard =
      is(tasksActions.onUpdateTaskData, one) && !isKnown(one.payload.taskData.id);
    return isOfUnknownCard ? (one.payload.taskAssigneeIds ?? []) : [];
  });
  // Each once: a flood of news may name the same ones again and again.
  const staleBoards = new Set([
    ...news.flatMap((one) => findBoards(state, one, isKnown)),
    ...[...new Set(assignees)].flatMap((userId) => findBoardOfChat(state, userId)),
  ]);
  const hidden = news.flatMap((one) => {
    if (!is(tasksActions.onUpdateTaskData, one)) return [];
    const { id } = one.payload.taskData;
    return newIds.has(id) || TasksModel.tasksData.has(id) ? [] : [id];
  });
  return [
    ...hidden.map((id) => tasksActions.onTaskUpdate(id, { isArchived: true })),
    ...selectRequestIds(state, [...staleBoards]).map((id) =>
      requestActions.onSetIsRequestDirty(id),
    ),
  ];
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
  return [];
}

function findBoardOfChat(state: RootState, userId: string): readonly string[] {
  const people = [selectCurrentIds(state).userId, userId];
  const chatId = conversationIdSelectors.selectConversationId(state, { people });
  return chatId ? [boardOfChat(chatId)] : [];
}
