import { listsActions } from "@/models/cards/lists/actions";
import { isPlaced } from "@/models/cards/lists/places";
import { tasksActions } from "@/models/cards/tasks/actions";
import { conversationIdSelectors } from "@/models/spaces/conversations/conversationIdSelectors";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { is, type AnyAction } from "@/store/actions";
import { generateRequestId, type RequestId } from "@/store/requests/requestId";
import type { RootState } from "@/store/rootState";

/**
 * The fetched boards that some news leave incomplete: of what the phone has never fetched, the feed tells
 * only what has changed. Such a board is asked for again when it is seen. Each card by itself would be
 * asked for by every phone.
 */
export function selectStaleBoards(
  state: RootState,
  news: readonly AnyAction[],
): readonly RequestId[] {
  const madeIds = new Set(
    news.map((one) => is(tasksActions.onCreateTaskData, one) && one.payload.taskData.id),
  );
  const isKnown = (taskId: string) =>
    madeIds.has(taskId) ||
    isPlaced(
      { parents: state.ListsModel.listIdByTaskId, orders: state.ListsModel.tasksOrderByListId },
      taskId,
    );
  const boards = news.flatMap((one) => findBoards(state, one, isKnown));
  if (boards.length === 0) return [];
  const { status, dirty } = state.RequestModel;
  return [...status.keys()].filter(
    (id) => boards.some((board) => id.startsWith(board)) && !dirty.includes(id),
  );
}

const boardOfSpace = (projectId?: string) => generateRequestId("getProjectViewData", projectId);
const boardOfChat = (projectId?: string | null) =>
  generateRequestId("getConversationViewData", projectId);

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
  if (is(tasksActions.onAddTaskPerson, news)) {
    const { taskId, userId } = news.payload;
    if (isKnown(taskId)) return [];
    const people = [selectCurrentIds(state).userId, userId];
    const chatId = conversationIdSelectors.selectConversationId(state, { people });
    return chatId ? [boardOfChat(chatId)] : [];
  }
  return [];
}
