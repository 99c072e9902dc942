import { EntityType } from "@/client/entityEnums";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { computeOrder } from "@/models/cards/orderValues";
import { entityHistoryActions } from "@/models/live/entityHistory/actions";
import { batchActions } from "@/store/batchActions";
import { edit, send } from "@/store/edits/edit";
import { waitForDebounce } from "@/store/edits/latestEdits";
import { put, select, takeEvery, takeLatestOfEach, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { asObject } from "@/store/records";
import { trackRequest } from "@/store/requests/trackRequest";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { shortDebounceTime } from "@/store/time";
import { checklistsActions, type ChecklistsAction } from "./actions";
import {
  onAddChecklistItemAssignee,
  onCreateUserAndAddToSubscribers,
  onRemoveChecklistItemAssignee,
} from "./assigneeWorkflows";
import { onConvertChecklistItemToCard, onMoveChecklistItem } from "./moveWorkflows";
import { checklistsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

export function* checklistsWorkflows(): Workflow {
  const actions = checklistsActions;
  yield* takeEvery(actions.onAddItemToChecklist, onAddItemToChecklist);
  yield* takeEvery(actions.onRemoveItemFromChecklist, onRemoveItemFromChecklist);
  yield* takeEvery(actions.onChangeChecklistItemData, onChangeChecklistItemData);
  yield* takeLatestOfEach(
    actions.onChangeChecklistItemText,
    ({ payload }) => payload.checklistItemId,
    onChangeChecklistItemText,
  );
  yield* takeEvery(actions.onMoveChecklistItem, onMoveChecklistItem);
  yield* takeEvery(actions.onConvertChecklistItemToCard, onConvertChecklistItemToCard);
  yield* takeEvery(actions.onAddChecklistItemAssignee, onAddChecklistItemAssignee);
  yield* takeEvery(actions.onRemoveChecklistItemAssignee, onRemoveChecklistItemAssignee);
  yield* takeEvery(actions.onCreateUserAndAddToSubscribers, onCreateUserAndAddToSubscribers);
  yield* takeEvery(actions.onUpdateChecklistItemData, onUpdateChecklistItemData);
}

/**
 * Selects the data of an item, or a falsy value if the item was deleted. An outdated feed message
 * may have stored the data of a deleted item again, so the item must also have a card.
 */
const selectStoredItem = (state: RootState, checklistItemId: string) =>
  checklistsSelectors.selectTaskIdByChecklistItemId(state, { checklistItemId }) &&
  checklistsSelectors.selectChecklistItemData(state, { checklistItemId });

// The workflows below show an edit immediately. If the service refuses the edit, an alert appears,
// but the edit stays visible until the card is fetched again.

function* onAddItemToChecklist({
  payload: { taskId, previousChecklistItemId, name },
}: ChecklistsAction<"onAddItemToChecklist">): Workflow {
  const id = generateUuid("checklistItem");
  yield* trackRequest(
    "createChecklistItem",
    id,
    function* () {
      const itemIds = yield* select(checklistsSelectors.selectChecklistItemsIdsByTaskId, {
        taskId,
      });
      const orders = yield* select(checklistsSelectors.selectChecklistItemsOrderByTaskId, {
        taskId,
      });
      const index = previousChecklistItemId
        ? itemIds.indexOf(previousChecklistItemId) + 1
        : itemIds.length;
      const updatedOrders = computeOrder(id, index, orders);
      const item = { id, name, order: updatedOrders.get(id, 0) };
      yield* edit(
        [
          checklistsActions.onAddItemToChecklistSuccess({ ...item, wasJustCreated: true }, taskId),
          checklistsActions.onUpdateChecklistItemsOrder(updatedOrders),
        ],
        () => send(restApiClient.createChecklistItem, taskId, id, { ...item, taskId }),
      );
      UserTracker.track(UserTrackerEvent.cardEdited, { what: "checklist" });
    },
    {
      data: { taskId, previousChecklistItemId, name },
      onFailure: (error) =>
        checklistsActions.onAddItemToChecklistFailure(
          createActionResult({ code: "onAddItemToChecklistFailure", error }),
        ),
    },
  );
}

function* onRemoveItemFromChecklist({
  payload: { taskId, checklistItemId },
}: ChecklistsAction<"onRemoveItemFromChecklist">): Workflow {
  if (!(yield* select(selectStoredItem, checklistItemId))) return;
  yield* trackRequest(
    "removeChecklistItem",
    checklistItemId,
    function* () {
      yield* edit(
        [checklistsActions.onRemoveItemFromChecklistSuccess(checklistItemId, taskId)],
        () => send(restApiClient.removeChecklistItem, taskId, checklistItemId),
      );
    },
    {
      data: { taskId, checklistItemId },
      onFailure: (error) =>
        checklistsActions.onRemoveItemFromChecklistFailure(
          createActionResult({ code: "onRemoveItemFromChecklistFailure", error }),
        ),
    },
  );
}

/** Checks, unchecks or renames an item. */
function* onChangeChecklistItemData({
  payload: { checklistItemId, checklistItemFields, taskId, updatedAt },
}: ChecklistsAction<"onChangeChecklistItemData">): Workflow {
  if (!(yield* select(selectStoredItem, checklistItemId))) return;
  yield* trackRequest(
    "updateChecklistItem",
    checklistItemId,
    function* () {
      const changed = successResult("onChangeChecklistItemDataSuccess", {
        checklistItemData: { ...checklistItemFields, id: checklistItemId },
      });
      yield* edit([checklistsActions.onChangeChecklistItemDataSuccess(changed)], () =>
        send(restApiClient.updateChecklistItem, taskId, checklistItemId, {
          ...checklistItemFields,
          updatedAt,
        }),
      );
    },
    {
      data: { checklistItemId, checklistItemFields },
      onFailure: (error) =>
        checklistsActions.onChangeChecklistItemDataFailure(
          createActionResult({ code: "onChangeChecklistItemDataFailure", error }),
        ),
    },
  );
}

function* onChangeChecklistItemText({
  payload: { checklistItemId, text: name, taskId, ignoreDebounce, updatedAt },
}: ChecklistsAction<"onChangeChecklistItemText">): Workflow {
  if (!ignoreDebounce) yield* waitForDebounce(shortDebounceTime);
  yield* put(
    checklistsActions.onChangeChecklistItemData(checklistItemId, { name }, taskId, updatedAt),
  );
}

/** Stores a changed item from the feed, together with its history. */
function* onUpdateChecklistItemData({
  payload: { checklistItem, entityHistory },
}: ChecklistsAction<"onUpdateChecklistItemData">): Workflow {
  yield* put(
    batchActions([
      entityHistoryActions.onSetEntityHistory(
        EntityType.CHECKLIST_ITEM,
        checklistItem.id,
        asObject(entityHistory),
      ),
      checklistsActions.onUpdateChecklistItemDataSuccess(checklistItem),
    ]),
  );
}
