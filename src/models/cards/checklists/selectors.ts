import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import type { ChecklistItem } from "./ChecklistItem";
import { compareItemsOrder } from "./compareItemsOrder";
import type { ChecklistsState } from "./reducer";

interface CardProps {
  readonly taskId: string;
}
interface ItemProps {
  readonly checklistItemId: string;
}

const none: Ids = [];

const selectChecklistsDomain = (state: RootState): ChecklistsState => state.ChecklistsModel;
const selectChecklistItemsData = (state: RootState) => state.ChecklistsModel.checklistItemsData;
const selectChecklistItemIdsByTaskId = (state: RootState, { taskId }: CardProps) =>
  state.ChecklistsModel.checklistsByTaskId.get(taskId, none);
const selectChecklistItemData = (state: RootState, { checklistItemId }: ItemProps) =>
  selectChecklistItemsData(state).get(checklistItemId);

/** Selects the sorted checklist items of a card. */
const selectSortedItems = createKeyedSelector(
  ["taskId"],
  [selectChecklistItemIdsByTaskId, selectChecklistItemsData],
  (ids, items) =>
    ids
      .map((id) => items.get(id))
      .filter((item) => item !== undefined)
      .sort(compareItemsOrder),
);

const createItemsSelector = <Result>(compute: (items: readonly ChecklistItem[]) => Result) =>
  createKeyedSelector(["taskId"], [selectSortedItems], compute);

const selectTaskDoneChecklistItemIds = createItemsSelector((items) =>
  items.filter(({ isChecked }) => isChecked).map(({ id }) => id),
);

export const checklistsSelectors = {
  selectChecklistsDomain,
  selectChecklistItemsData,
  selectChecklistsByTaskIds: (state: RootState) => state.ChecklistsModel.checklistsByTaskId,
  selectChecklistItemsPeopleIds: (state: RootState) => state.ChecklistsModel.checklistItemPeopleIds,
  selectTaskIdByChecklistItemIdDomain: (state: RootState) =>
    state.ChecklistsModel.taskIdByChecklistItemId,

  /** Unsorted ids, including items whose data is not loaded yet. */
  selectChecklistItemIdsByTaskId,
  selectChecklistItemsIdsByTaskId: createItemsSelector((items) => items.map(({ id }) => id)),
  selectChecklistItemsDataByTaskId: createItemsSelector((items) =>
    Table(items.map((item) => [item.id, item])),
  ),
  selectChecklistItemsOrderByTaskId: createItemsSelector((items) =>
    Table(items.map(({ id, order }) => [id, order])),
  ),
  selectTaskChecklistItemsCount: (state: RootState, props: CardProps) =>
    selectSortedItems(state, props).length,
  selectTaskDoneChecklistItemIds,
  selectTaskDoneChecklistItemsCount: (state: RootState, props: CardProps) =>
    selectTaskDoneChecklistItemIds(state, props).length,

  selectTaskIdByChecklistItemId: (state: RootState, { checklistItemId }: ItemProps) =>
    state.ChecklistsModel.taskIdByChecklistItemId.get(checklistItemId),
  selectChecklistItemData,
  selectChecklistItemText: (state: RootState, props: ItemProps) =>
    selectChecklistItemData(state, props)?.name ?? "",
  selectChecklistItemIsChecked: (state: RootState, props: ItemProps) =>
    selectChecklistItemData(state, props)?.isChecked ?? false,
  selectChecklistItemWasJustCreated: (state: RootState, props: ItemProps) =>
    selectChecklistItemData(state, props)?.wasJustCreated ?? false,
  selectChecklistItemAssigneeIds: (state: RootState, { checklistItemId }: ItemProps) =>
    state.ChecklistsModel.checklistItemPeopleIds.get(checklistItemId, none),
};
