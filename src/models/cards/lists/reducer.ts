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
import {
  removeMissingItems,
  hasPosition,
  mergePositions,
  setPosition,
  setPositions,
  type Positions,
} from "./positions";

export interface ListsState {
  readonly listNames: Table<string, string>;
  readonly listIsArchivedStatuses: Table<string, boolean>;
  readonly listFollowers: Table<string, Ids>;

  readonly projectIdsByListIds: Table<string, string>;
  /** The number that defines a list's position in its space, by space id and list id. */
  readonly listIdsOrderByProject: Table<string, Table<string, number>>;

  readonly listIdByTaskId: Table<string, string>;
  /** The number that defines a card's position in its list, by list id and card id. */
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
    storeFetchedCards(
      removeMissingFromBoard(storeFetchedLists(state, data), projectId, data),
      data,
    ),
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

  for (const dataAction of [listsActions.onCreateListData, listsActions.onUpdateListData]) {
    on(dataAction, (state, { payload }) => storeList(state, payload.listEntity));
  }
  for (const dataAction of [tasksActions.onCreateTaskData, tasksActions.onUpdateTaskData]) {
    on(dataAction, (state, { payload: { taskData, taskListId, order } }) =>
      storeCardPositions(
        state,
        setPosition(getCardPositions(state), taskData.id, taskListId, order),
      ),
    );
  }
  on(tasksActions.onFetchTaskDetailsSuccess, (state, { payload: { data } }) =>
    storeCardPositions(
      state,
      setPosition(
        getCardPositions(state),
        data.taskId,
        data.taskData?.taskListId,
        data.taskData?.order,
      ),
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
    return storeListPositions(
      state,
      setPositions(getListPositions(state), sourceProjectId, destinationProjectId, updatedOrders),
    );
  });
  on(listsActions.onSetTaskOrdersInList, (state, { payload }) => {
    const { sourceListId, destinationListId, updatedOrders } = payload;
    return storeCardPositions(
      state,
      setPositions(getCardPositions(state), sourceListId, destinationListId, updatedOrders),
    );
  });
  // Empty the old list. Its cards appear in the new list when the feed reports their new positions.
  on(listsActions.onMoveAllTasksInListSuccess, (state, { payload }) =>
    change(state, { tasksOrderByListId: state.tasksOrderByListId.delete(payload.sourceListId) }),
  );
  on(listsActions.onBatchProjectIdsByListIds, (state, { payload }) =>
    storeListPositions(
      state,
      mergePositions(getListPositions(state), {
        parents: payload.projectIdsByListIds,
        orders: Table(),
      }),
    ),
  );
  on(listsActions.onBatchListIdsByTaskIds, (state, { payload }) =>
    storeCardPositions(
      state,
      mergePositions(getCardPositions(state), {
        parents: payload.listIdsByTaskIds,
        orders: Table(),
      }),
    ),
  );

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
    storeNotificationPositions(state, payload.externalData),
  );
  on(notificationsActions.onBatchNotificationsData, (state, { payload }) =>
    payload.notificationsExternalData.reduce(
      (result, externalData, id) =>
        storeNotificationPositions(
          result,
          externalData,
          payload.notificationsData.get(id)?.creationTimestamp,
        ),
      state,
    ),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const getListPositions = (state: ListsState): Positions => ({
  parents: state.projectIdsByListIds,
  orders: state.listIdsOrderByProject,
});

const getCardPositions = (state: ListsState): Positions => ({
  parents: state.listIdByTaskId,
  orders: state.tasksOrderByListId,
});

const storeListPositions = (state: ListsState, { parents, orders }: Positions): ListsState =>
  change(state, { projectIdsByListIds: parents, listIdsOrderByProject: orders });

const storeCardPositions = (state: ListsState, { parents, orders }: Positions): ListsState =>
  change(state, { listIdByTaskId: parents, tasksOrderByListId: orders });

/**
 * Removes lists and cards that are missing from a fetched board. Cards of a removed list keep their
 * positions: if the list was moved here after the request, `recentChanges.ts` shows it again.
 */
function removeMissingFromBoard(
  state: ListsState,
  projectId: string,
  { normalizedListsData: { names }, listIdByTaskId }: ProjectViewData,
): ListsState {
  const { listIdsOrderByProject, tasksOrderByListId } = state;
  return change(state, {
    tasksOrderByListId: removeMissingItems(tasksOrderByListId, names.keys(), listIdByTaskId),
    listIdsOrderByProject: removeMissingItems(listIdsOrderByProject, [projectId], names),
  });
}

const storeFetchedCards = (state: ListsState, data: TasksData): ListsState =>
  storeCardPositions(
    state,
    mergePositions(getCardPositions(state), {
      parents: data.listIdByTaskId,
      orders: data.tasksOrderByListId,
    }),
  );

function storeFetchedLists(state: ListsState, data: ProjectListsData): ListsState {
  const { names, isArchivedStatuses, projectIdsByListIds } = data.normalizedListsData;
  const fetched = { parents: projectIdsByListIds, orders: data.listsOrderByProjectId };
  return change(storeListPositions(state, mergePositions(getListPositions(state), fetched)), {
    listNames: putEntries(state.listNames, names),
    listIsArchivedStatuses: putEntries(state.listIsArchivedStatuses, isArchivedStatuses),
    listFollowers: putEntries(state.listFollowers, data.listFollowers),
  });
}

const storeList = (state: ListsState, { id, ...list }: ListFields): ListsState =>
  change(
    storeListPositions(state, setPosition(getListPositions(state), id, list.projectId, list.order)),
    {
      listNames: putEntry(state.listNames, id, list.name),
      listIsArchivedStatuses: putEntry(state.listIsArchivedStatuses, id, list.isArchived),
    },
  );

/**
 * Stores the list of a card and the space of a list from a notification. The notification may be
 * old, so it does not change cards and lists that already have a position on a board.
 */
function storeNotificationPositions(
  state: ListsState,
  { taskId, taskListId, projectId }: NotificationExternalData,
  time?: number,
): ListsState {
  const isNewer = (storedTime = -Infinity) => time === undefined || storedTime < time;
  let result = state;
  if (
    taskId &&
    taskListId &&
    !hasPosition(getCardPositions(state), taskId) &&
    isNewer(state.listIdByTaskIdChangedAt.get(taskId))
  ) {
    result = change(result, {
      listIdByTaskId: state.listIdByTaskId.set(taskId, taskListId),
      listIdByTaskIdChangedAt: putEntry(state.listIdByTaskIdChangedAt, taskId, time),
    });
  }
  if (
    taskListId &&
    projectId &&
    !hasPosition(getListPositions(state), taskListId) &&
    isNewer(state.projectIdsByListIdsChangedAt.get(taskListId))
  ) {
    result = change(result, {
      projectIdsByListIds: state.projectIdsByListIds.set(taskListId, projectId),
      projectIdsByListIdsChangedAt: putEntry(state.projectIdsByListIdsChangedAt, taskListId, time),
    });
  }
  return result;
}
