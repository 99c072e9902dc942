import { Map as Table } from "immutable";
import { viewDataActions } from "@/models/loading/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { changeRecord, mergeRecords, putEntries, putEntry, updateEntry } from "@/store/tables";
import { checklistsActions } from "./actions";
import { ChecklistItem } from "./ChecklistItem";

export interface ChecklistsState {
  readonly checklistItemsData: Table<string, ChecklistItem>;
  /** Unsorted item ids by card id. Use `compareItemsOrder` to sort the items. */
  readonly checklistsByTaskId: Table<string, Ids>;
  /** Ids of assigned users, by item id. */
  readonly checklistItemPeopleIds: Table<string, Ids>;
  readonly taskIdByChecklistItemId: Table<string, string>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly ChecklistsModel: ChecklistsState;
  }
}

const initialState: ChecklistsState = {
  checklistItemsData: Table(),
  checklistsByTaskId: Table(),
  checklistItemPeopleIds: Table(),
  taskIdByChecklistItemId: Table(),
};

export const checklistsReducer = createReducer(initialState, (on) => {
  // Merge the items, because a fetched board contains only their ids and checked states.
  for (const fetched of [
    viewDataActions.onFetchProjectViewDataSuccess,
    viewDataActions.onFetchProjectTasksDataSuccess,
  ]) {
    on(fetched, (state, { payload: { data } }) =>
      change(state, {
        checklistItemsData: mergeRecords(
          state.checklistItemsData,
          data.checklistItemsData,
          ChecklistItem.make,
        ),
        checklistsByTaskId: putEntries(state.checklistsByTaskId, data.checklistsByTaskId),
        taskIdByChecklistItemId: putEntries(
          state.taskIdByChecklistItemId,
          data.taskIdByChecklistItemId,
        ),
      }),
    );
  }
  on(checklistsActions.onBatchChecklistItemsData, (state, { payload }) => {
    const { checklistItemsData, taskIdsByChecklistItemIds, taskId } = payload;
    return change(state, {
      checklistItemsData: putEntries(state.checklistItemsData, checklistItemsData),
      checklistsByTaskId: putEntry(state.checklistsByTaskId, taskId, [
        ...checklistItemsData.keys(),
      ]),
      taskIdByChecklistItemId: putEntries(state.taskIdByChecklistItemId, taskIdsByChecklistItemIds),
    });
  });

  on(checklistsActions.onAddItemToChecklistSuccess, (state, { payload }) => {
    const { checklistItemData: item, taskId } = payload;
    return change(state, {
      // Keep a stored item: the feed's echo of a new item would reset its `wasJustCreated`.
      checklistItemsData: state.checklistItemsData.has(item.id)
        ? state.checklistItemsData
        : putEntry(state.checklistItemsData, item.id, item),
      checklistsByTaskId: updateEntry(
        state.checklistsByTaskId,
        taskId,
        updateListWithNewItem(item.id),
      ),
      taskIdByChecklistItemId: putEntry(state.taskIdByChecklistItemId, item.id, taskId),
    });
  });
  on(checklistsActions.onRemoveItemFromChecklistSuccess, (state, { payload: { id, taskId } }) =>
    change(state, {
      checklistItemsData: state.checklistItemsData.delete(id),
      checklistsByTaskId: updateEntry(state.checklistsByTaskId, taskId, removeIdFromList(id)),
      taskIdByChecklistItemId: state.taskIdByChecklistItemId.delete(id),
    }),
  );

  on(checklistsActions.onChangeChecklistItemDataSuccess, (state, { payload }) => {
    const { checklistItemData: item } = payload.actionResult.data;
    return change(state, {
      checklistItemsData: changeRecord(state.checklistItemsData, item.id, item),
    });
  });
  on(checklistsActions.onUpdateChecklistItemDataSuccess, (state, { payload }) =>
    storeItem(state, payload.checklistItem),
  );
  on(checklistsActions.onNewChecklistItemSeen, (state, { payload: { checklistItemId } }) =>
    change(state, {
      checklistItemsData: changeRecord(state.checklistItemsData, checklistItemId, {
        wasJustCreated: false,
      }),
    }),
  );
  on(checklistsActions.onUpdateChecklistItemsOrder, (state, { payload }) =>
    change(state, {
      checklistItemsData: payload.updatedOrders.reduce(
        (items, order, id) => changeRecord(items, id, { order }),
        state.checklistItemsData,
      ),
    }),
  );

  on(checklistsActions.onCreateChecklistItemAssignee, (state, { payload }) =>
    updateItemAssignees(state, payload.checklistItemId, updateListWithNewItem(payload.userId)),
  );
  on(checklistsActions.onDeleteChecklistItemAssignee, (state, { payload }) =>
    updateItemAssignees(state, payload.checklistItemId, removeIdFromList(payload.userId)),
  );
  on(checklistsActions.onUpdateChecklistItemAssignees, (state, { payload }) =>
    updateItemAssignees(state, payload.checklistItemId, () => payload.assigneeIds),
  );
  on(checklistsActions.onBatchChecklistItemsAssignees, (state, { payload }) =>
    change(state, {
      checklistItemPeopleIds: putEntries(
        state.checklistItemPeopleIds,
        payload.checklistItemsAssignees,
      ),
    }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const storeItem = (state: ChecklistsState, item: ChecklistItem): ChecklistsState =>
  change(state, { checklistItemsData: putEntry(state.checklistItemsData, item.id, item) });

const updateItemAssignees = (
  state: ChecklistsState,
  itemId: string,
  edit: (ids?: Ids) => Ids,
): ChecklistsState =>
  change(state, {
    checklistItemPeopleIds: updateEntry(state.checklistItemPeopleIds, itemId, edit),
  });
