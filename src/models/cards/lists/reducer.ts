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

  /** The space of each list. */
  readonly projectIdsByListIds: Table<string, string>;
  /** By space, the order value of each of its lists. */
  readonly listIdsOrderByProject: Table<string, Table<string, number>>;

  /** The list of each card. */
  readonly listIdByTaskId: Table<string, string>;
  /** By list, the order value of each of its cards. */
  readonly tasksOrderByListId: Table<string, Table<string, number>>;

  /** How new the notification is that told a list's space, and the one that told a card's list. */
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
  // What the service tells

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

  // What changes here first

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
  // The cards still name the list until the feed tells their new one.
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

  // Where notifications say that cards and lists are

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
 * Removes lists and cards that are missing from a response with the whole board of a space: they were moved
 * away or archived. Missing lists keep their cards, because a list may have been moved here after the
 * request. The response contains neither that list nor its cards.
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
 * Takes over the newest that notifications tell. They may be old: a card or list that has a place on a
 * board has it from the service itself, and keeps it.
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
