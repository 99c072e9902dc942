import { Map as Table } from "immutable";
import { EntityType, OperationType } from "@/client/entityEnums";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { normalizeTasksDataFromAPI, parseProjectViewData } from "@/models/loading/parseViewData";
import { notificationsActions } from "@/models/notifications/actions";
import type { AnyAction } from "@/store/actions";
import { stateAfter } from "../../../../test/state";
import { listsActions } from "./actions";
import { listsReducer } from "./reducer";

const getListsStateAfter = (...actions: readonly AnyAction[]) => stateAfter(...actions).ListsModel;

const createCardUpdateAction = (body: object) =>
  tasksActions.onUpdateTaskData({
    type: "entity",
    entityType: EntityType.TASK_DATA,
    operation: OperationType.UPDATE,
    entityId: "c",
    body: { id: "c", ...body },
  });
const createCardFetchedAction = (taskListId?: string, order?: number) =>
  viewDataActions.onFetchListTasksDataSuccess(
    normalizeTasksDataFromAPI([{ id: "c", taskListId, order }]),
  );
const createNotificationsAction = (
  ...rows: readonly (readonly [createdAt: number, taskListId: string])[]
) =>
  notificationsActions.onBatchNotificationsData(
    rows.map(([createdAt, taskListId]) => ({
      id: `n${createdAt}`,
      createdAt,
      data: { taskId: "c", taskListId },
    })),
  );

const createReorderAction = (listId: string) =>
  listsActions.onSetTaskOrdersInList(listId, listId, Table({ c: 9 }));

const storeCardInListAAction = createCardFetchedAction("a", 7);

test.each<[string, AnyAction, string, object]>([
  [
    "a feed message with a new list and order value",
    createCardUpdateAction({ taskListId: "b", order: 9 }),
    "b",
    { a: {}, b: { c: 9 } },
  ],
  [
    "a feed message with a new list only",
    createCardUpdateAction({ taskListId: "b" }),
    "b",
    { a: {}, b: { c: 7 } },
  ],
  [
    "a feed message with a new order value only",
    createCardUpdateAction({ order: 9 }),
    "a",
    { a: { c: 9 } },
  ],
  ["a fetch with a new list", createCardFetchedAction("b", 9), "b", { a: {}, b: { c: 9 } }],
  ["a fetch without a list", createCardFetchedAction(), "a", { a: { c: 7 } }],
  [
    "a move to another list by the user",
    listsActions.onSetTaskOrdersInList("a", "b", Table({ c: 9 })),
    "b",
    { a: {}, b: { c: 9 } },
  ],
  ["a new order of a list that the card has left", createReorderAction("b"), "a", { a: { c: 7 } }],
  [
    "an old notification that names another list",
    createNotificationsAction([1, "b"]),
    "a",
    { a: { c: 7 } },
  ],
])("keeps a card in exactly one list after %s", (_name, action, listId, orders) => {
  const state = getListsStateAfter(storeCardInListAAction, action);
  expect(state.listIdByTaskId.get("c")).toBe(listId);
  expect(state.tasksOrderByListId.toJS()).toEqual(orders);
});

test("uses the newest notification about a card to find its list if the card is not loaded", () => {
  const state = getListsStateAfter(
    createNotificationsAction([2, "old"], [3, "new"], [1, "older"]),
    createNotificationsAction([2, "old"]),
  );
  expect(state.listIdByTaskId.get("c")).toBe("new");
});

test("removes a list from its old space when another user moves it", () => {
  const list = { id: "l", name: "Ideas", order: 5, isArchived: false, projectId: "s" };
  const moved = listsActions.onUpdateListData({ ...list, projectId: "t" });
  const state = getListsStateAfter(listsActions.onCreateListData(list), moved);
  expect(state.listIdsOrderByProject.toJS()).toEqual({ s: {}, t: { l: 5 } });
  expect(listsReducer(state, moved)).toBe(state);
});

test("fetching a board removes archived cards, even from a list that was moved to this board", () => {
  const board = parseProjectViewData({
    lists: [{ id: "a", projectId: "t", order: 5 }],
    tasks: [],
    checklistsItemsBasicData: [],
  });
  const fetchedBoard = viewDataActions.onFetchProjectViewDataSuccess("t", board);
  const orders = getListsStateAfter(
    storeCardInListAAction,
    fetchedBoard,
    createReorderAction("a"),
  ).tasksOrderByListId;
  expect(orders.toJS()).toEqual({ a: {} });
});
