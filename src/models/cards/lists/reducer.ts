import { Map as Table } from "immutable";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import type { ProjectListsData, ProjectViewData, TasksData } from "@/models/loading/viewData";
import { notificationsActions } from "@/models/notifications/actions";
import type { NotificationExternalData } from "@/models/notifications/Notification";
import { projectsActions } from "@/models/spaces/projects/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { putEntries, putEntry, updateEntry } from "@/store/tables";
import { listsActions, type ListFields } from "./actions";
import { dropMissing, isPlaced, mergePlaces, place, placeAll, type Places } from "./places";

export interface ListsState {
  readonly listNames: Table<string, string>;
  readonly listIsArchivedStatuses: Table<string, boolean>;
  readonly listFollowers: Table<string, Ids>;

  readonly projectIdsByListIds: Table<string, string>;
  /** Order values by list id, grouped by space id. */
  readonly listIdsOrderByProject: Table<string, Table<string, number>>;

  readonly listIdByTaskId: Table<string, string>;
  /** Order values by card id, grouped by list id. */
  readonly tasksOrderByListId: Table<string, Table<string, number>>;

  /**
   * The two tables below contain times of notifications. Some entries of `projectIdsByListIds` and
   * `listIdByTaskId` come from notifications, and an older notification must not overwrite them.
   */
  readonly projectIdsByListIdsChangedAt: Table<string, number>;
  readonly listIdByTaskIdChangedAt: Table<string, number>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly ListsModel: ListsState;
  }
}

const initialState: ListsState = {
  listNames: Table(),
  listIsArchivedStatuses: Table(),
  listFollowers: Table(),
  projectIdsByListIds: Table(),
  listIdsOrderByProject: Table(),
  listIdByTaskId: Table(),
  tasksOrderByListId: Table(),
  projectIdsByListIdsChangedAt: Table(),
  listIdByTaskIdChangedAt: Table(),
};

export const listsReducer = createReducer(initialState, (on) => {
  // Data from the service

  on(viewDataActions.onFetchProjectViewDataSuccess, (state, { payload: { projectId, data } }) =>
    storeFetchedCards(clearBoard(storeFetchedLists(state, data), projectId, data), data),
  );
  on(viewDataActions.onFetchConversationViewDataSuccess, (state, { payload: { data } }) =>
    storeFetchedCards(storeFetchedLists(state, data), data),
  );
  on(viewDataActions.onFetchProjectListsDataSuccess, (state, { payload }) =>
    storeFetchedLists(state, payload.data),
  );
  for (const fetched of [
    viewDataActions.onFetchProjectTasksDataSuccess,
    viewDataActions.onFetchListTasksDataSuccess,
  ]) {
    on(fetched, (state, { payload }) => storeFetchedCards(state, payload.data));
  }

  for (const told of [listsActions.onCreateListData, listsActions.onUpdateListData]) {
    on(told, (state, { payload }) => storeList(state, payload.listEntity));
  }
  for (const told of [tasksActions.onCreateTaskData, tasksActions.onUpdateTaskData]) {
    on(told, (state, { payload: { taskData, taskListId, order } }) =>
      putCards(state, place(cardPlaces(state), taskData.id, taskListId, order)),
    );
  }
  on(tasksActions.onFetchTaskDetailsSuccess, (state, { payload: { data } }) =>
    putCards(
      state,
      place(cardPlaces(state), data.taskId, data.taskData?.taskListId, data.taskData?.order),
    ),
  );

  // Changes by the user

  on(listsActions.onCreateListSuccess, (state, { payload: { taskList } }) => ({
    ...storeList(state, { isArchived: false, ...taskList }),
    listFollowers: state.listFollowers.set(taskList.id, []),
  }));
  on(listsActions.onUpdateListSuccess, (state, { payload: { id, updatedFields } }) =>
    storeList(state, { ...updatedFields, id }),
  );
  on(listsActions.onUpdateListsOrder, (state, { payload }) => {
    const { sourceProjectId, destinationProjectId, updatedOrders } = payload;
    return putLists(
      state,
      placeAll(listPlaces(state), sourceProjectId, destinationProjectId, updatedOrders),
    );
  });
  on(listsActions.onSetTaskOrdersInList, (state, { payload }) => {
    const { sourceListId, destinationListId, updatedOrders } = payload;
    return putCards(
      state,
      placeAll(cardPlaces(state), sourceListId, destinationListId, updatedOrders),
    );
  });
  // Empty the old list. Its cards appear in the new list when the feed reports their new positions.
  on(listsActions.onMoveAllTasksInListSuccess, (state, { payload }) =>
    change(state, { tasksOrderByListId: state.tasksOrderByListId.delete(payload.sourceListId) }),
  );
  on(listsActions.onBatchProjectIdsByListIds, (state, { payload }) =>
    putLists(
      state,
      mergePlaces(listPlaces(state), { parents: payload.projectIdsByListIds, orders: Table() }),
    ),
  );
  on(listsActions.onBatchListIdsByTaskIds, (state, { payload }) =>
    putCards(
      state,
      mergePlaces(cardPlaces(state), { parents: payload.listIdsByTaskIds, orders: Table() }),
    ),
  );

  // Followers

  for (const followed of [
    listsActions.onAddUserToTaskListFollowersSuccess,
    listsActions.onAddUserToTaskListFollowersData,
  ]) {
    on(followed, (state, { payload: { listId, userId } }) =>
      change(state, {
        listFollowers: updateEntry(state.listFollowers, listId, updateListWithNewItem(userId)),
      }),
    );
  }
  for (const unfollowed of [
    listsActions.onRemoveUserFromTaskListFollowersSuccess,
    listsActions.onRemoveUserFromTaskListFollowersData,
  ]) {
    on(unfollowed, (state, { payload: { listId, userId } }) =>
      change(state, {
        listFollowers: updateEntry(state.listFollowers, listId, removeIdFromList(userId)),
      }),
    );
  }
  on(projectsActions.onFollowerRemoveSuccess, (state, { payload }) =>
    change(state, {
      listFollowers: putEntries(state.listFollowers, payload.data.listsFollowerIds),
    }),
  );

  // Lists and spaces that notifications mention

  on(notificationsActions.onUpdateNotificationData, (state, { payload }) =>
    learnPlaces(state, payload.externalData),
  );
  on(notificationsActions.onBatchNotificationsData, (state, { payload }) =>
    payload.notificationsExternalData.reduce(
      (result, externalData, id) =>
        learnPlaces(result, externalData, payload.notificationsData.get(id)?.creationTimestamp),
      state,
    ),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const listPlaces = (state: ListsState): Places => ({
  parents: state.projectIdsByListIds,
  orders: state.listIdsOrderByProject,
});

const cardPlaces = (state: ListsState): Places => ({
  parents: state.listIdByTaskId,
  orders: state.tasksOrderByListId,
});

const putLists = (state: ListsState, { parents, orders }: Places): ListsState =>
  change(state, { projectIdsByListIds: parents, listIdsOrderByProject: orders });

const putCards = (state: ListsState, { parents, orders }: Places): ListsState =>
  change(state, { listIdByTaskId: parents, tasksOrderByListId: orders });

/**
 * Removes what a fetched board of a space no longer contains, because it was moved or archived. A
 * list that was removed keeps its cards. It may have been moved here after the request was sent,
 * and is then shown again with its cards.
 */
function clearBoard(
  state: ListsState,
  projectId: string,
  { normalizedListsData: { names }, listIdByTaskId }: ProjectViewData,
): ListsState {
  const { listIdsOrderByProject, tasksOrderByListId } = state;
  return change(state, {
    tasksOrderByListId: dropMissing(tasksOrderByListId, names.keys(), listIdByTaskId),
    listIdsOrderByProject: dropMissing(listIdsOrderByProject, [projectId], names),
  });
}

const storeFetchedCards = (state: ListsState, data: TasksData): ListsState =>
  putCards(
    state,
    mergePlaces(cardPlaces(state), {
      parents: data.listIdByTaskId,
      orders: data.tasksOrderByListId,
    }),
  );

function storeFetchedLists(state: ListsState, data: ProjectListsData): ListsState {
  const { names, isArchivedStatuses, projectIdsByListIds } = data.normalizedListsData;
  const fetched = { parents: projectIdsByListIds, orders: data.listsOrderByProjectId };
  return change(putLists(state, mergePlaces(listPlaces(state), fetched)), {
    listNames: putEntries(state.listNames, names),
    listIsArchivedStatuses: putEntries(state.listIsArchivedStatuses, isArchivedStatuses),
    listFollowers: putEntries(state.listFollowers, data.listFollowers),
  });
}

const storeList = (state: ListsState, { id, ...list }: ListFields): ListsState =>
  change(putLists(state, place(listPlaces(state), id, list.projectId, list.order)), {
    listNames: putEntry(state.listNames, id, list.name),
    listIsArchivedStatuses: putEntry(state.listIsArchivedStatuses, id, list.isArchived),
  });

/**
 * Stores the list of a card and the space of a list from a notification. The notification may be
 * old, so it does not change cards and lists that already have a position on a board.
 */
function learnPlaces(
  state: ListsState,
  { taskId, taskListId, projectId }: NotificationExternalData,
  time?: number,
): ListsState {
  const isNews = (knownTime = -Infinity) => time === undefined || knownTime < time;
  let result = state;
  if (
    taskId &&
    taskListId &&
    !isPlaced(cardPlaces(state), taskId) &&
    isNews(state.listIdByTaskIdChangedAt.get(taskId))
  ) {
    result = change(result, {
      listIdByTaskId: state.listIdByTaskId.set(taskId, taskListId),
      listIdByTaskIdChangedAt: putEntry(state.listIdByTaskIdChangedAt, taskId, time),
    });
  }
  if (
    taskListId &&
    projectId &&
    !isPlaced(listPlaces(state), taskListId) &&
    isNews(state.projectIdsByListIdsChangedAt.get(taskListId))
  ) {
    result = change(result, {
      projectIdsByListIds: state.projectIdsByListIds.set(taskListId, projectId),
      projectIdsByListIdsChangedAt: putEntry(state.projectIdsByListIdsChangedAt, taskListId, time),
    });
  }
  return result;
}
