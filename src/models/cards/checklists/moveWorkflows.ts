import { Map as Table } from "immutable";
import { VendaroClient } from "@/client/serviceContainer";
import { computeOrder } from "@/models/cards/orderValues";
import { onTaskCreate } from "@/models/cards/tasks/creationWorkflows";
import { TaskPeopleRole } from "@/models/cards/tasks/taskEnums";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { edit, send } from "@/store/edits/edit";
import { select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { requestSelectors } from "@/store/requests/selectors";
import { ABANDONED, trackRequest } from "@/store/requests/trackRequest";
import { checklistsActions, type ChecklistsAction } from "./actions";
import { checklistsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

// Only the web client uses the workflows below.

/** Moves an item to another position in its checklist. */
export function* onMoveChecklistItem({
  payload: { checklistItemId, selectedPosition, taskId },
}: ChecklistsAction<"onMoveChecklistItem">): Workflow {
  yield* trackRequest("moveChecklistItem", checklistItemId, function* () {
    const orders = yield* select(checklistsSelectors.selectChecklistItemsOrderByTaskId, { taskId });
    const updatedOrders = computeOrder(checklistItemId, selectedPosition, orders);
    yield* edit([checklistsActions.onUpdateChecklistItemsOrder(updatedOrders)], () =>
      send(restApiClient.updateChecklistItem, taskId, checklistItemId, {
        order: updatedOrders.get(checklistItemId),
      }),
    );
  });
}

/** Creates a card from a checklist item, at the top of a list. The item stays in the checklist. */
export function* onConvertChecklistItemToCard({
  payload: { cardName, listId, projectId, checklistItemId },
}: ChecklistsAction<"onConvertChecklistItemToCard">): Workflow {
  yield* trackRequest("convertChecklistItemToCard", checklistItemId, function* () {
    const { userId } = yield* select(selectCurrentIds);
    const assigneeIds = yield* select(checklistsSelectors.selectChecklistItemAssigneeIds, {
      checklistItemId,
    });
    const taskId = generateUuid("task");
    yield* onTaskCreate({
      payload: {
        listId,
        taskFields: {
          id: taskId,
          projectId,
          taskListId: listId,
          creatorId: userId,
          name: cardName,
        },
        taskPeople: Table([userId, ...assigneeIds].map((id) => [id, TaskPeopleRole.ASSIGNEE])),
        taskFollowerIds: assigneeIds,
        createBelowDestination: false,
        createAtTheBeginning: true,
      },
    });
    const isCreated = yield* select(requestSelectors.selectRequestIsSuccess, {
      requestType: "createTask",
      objectId: taskId,
    });
    return isCreated ? undefined : ABANDONED;
  });
}
