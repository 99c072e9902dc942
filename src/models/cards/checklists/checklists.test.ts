import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { stateAfter } from "../../../../test/state";
import { checklistsActions } from "./actions";
import { checklistsFeedHandlers } from "./feed";
import { checklistsReducer } from "./reducer";
import { checklistsSelectors } from "./selectors";

const createBoardFetchedAction = (...items: readonly object[]) =>
  viewDataActions.onFetchProjectViewDataSuccess(
    "s",
    parseProjectViewData({
      lists: [],
      tasks: [],
      checklistsItemsBasicData: items.map((item) => ({ taskId: "c", ...item })),
    }),
  );
const storeChecklistAction = checklistsActions.onBatchChecklistItemsData(
  {
    b: { id: "b", name: "Bread", order: 9 },
    a: { id: "a", name: "Apples", order: 9 },
    z: { id: "z", name: "Salt", order: 1 },
  },
  "c",
);

test("storing a board updates the checked state of checklist items, but keeps their names and order", () => {
  const state = stateAfter(
    storeChecklistAction,
    createBoardFetchedAction({ id: "a", isChecked: true }, { id: "b" }, { id: "z" }),
  );
  const props = { taskId: "c" };
  expect(checklistsSelectors.selectChecklistItemsIdsByTaskId(state, props)).toEqual([
    "z",
    "a",
    "b",
  ]);
  expect(checklistsSelectors.selectTaskDoneChecklistItemIds(state, props)).toEqual(["a"]);
  expect(checklistsSelectors.selectChecklistItemText(state, { checklistItemId: "a" })).toBe(
    "Apples",
  );
  // Items that are missing in a fetched board were deleted, so the card no longer has them.
  const later = stateAfter(storeChecklistAction, createBoardFetchedAction({ id: "a" }));
  expect(checklistsSelectors.selectTaskChecklistItemsCount(later, props)).toBe(1);
});

test("ignores the feed message about a checklist item that was created on this device", () => {
  const item = { id: "n", name: "Nuts", order: 3 };
  const state = stateAfter(
    checklistsActions.onAddItemToChecklistSuccess({ ...item, wasJustCreated: true }, "c"),
  ).ChecklistsModel;
  const echoAction = checklistsFeedHandlers.checklistItem.INSERT({
    type: "entity",
    entityType: "checklistItem",
    operation: "INSERT",
    entityId: "n",
    body: { ...item, taskId: "c" },
  });
  expect(checklistsReducer(state, echoAction)).toBe(state);
});
