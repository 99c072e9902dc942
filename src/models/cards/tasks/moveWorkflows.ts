import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { TaskFiltersTargetType } from "@/models/cards/filters/filterEnums";
import { makeFilterId } from "@/models/cards/filters/filterIds";
import { listsActions } from "@/models/cards/lists/actions";
import { startCreatingList } from "@/models/cards/lists/listWorkflows";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { computeOrder, unfilteredDropIndex } from "@/models/cards/orderValues";
import { viewDataActions } from "@/models/loading/actions";
import { onFetchProjectViewData } from "@/models/loading/boardWorkflows";
import { edit, send } from "@/store/edits/edit";
import { select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { tasksActions, type TasksAction } from "./actions";
import { tasksSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

const NEW_LIST_NAME = "Section";

/** Moves a card to a position among the visible cards of a list, even in another space. */
export function* onMoveTaskInSections({ payload }: TasksAction<"onMoveTaskInSections">): Workflow {
  const { taskId, sourceListId, destinationListTaskIndex } = payload;
  if (yield* select(tasksSelectors.selectIsTaskArchived, { taskId })) return;
  const spaceOf = (listId: string) => select(listsSelectors.selectProjectIdByListId, { listId });
  const sourceProjectId = yield* spaceOf(sourceListId);
  const projectId =
    payload.destinationProjectId || (yield* spaceOf(payload.destinationListId ?? "")) || "";
  const listId = payload.destinationListId || (yield* startCreatingList(projectId, NEW_LIST_NAME));

  const isMovedAway = projectId !== sourceProjectId;
  yield* trackRequest(
    "updateTask",
    taskId,
    function* () {
      const targetIndex = unfilteredDropIndex(
        taskId,
        destinationListTaskIndex,
        yield* select(listsSelectors.selectTaskIdsInOrderByListId, { listId }),
        yield* selectVisibleTaskIds(listId, projectId),
      );
      const orders = yield* select(listsSelectors.selectAllTasksOrderByListId, { listId });
      const updatedOrders = computeOrder(taskId, targetIndex, orders);
      const moved = successResult("onMoveTaskSuccess", { projectId, taskId });
      yield* edit(
        [
          listsActions.onSetTaskOrdersInList(sourceListId, listId, updatedOrders),
          ...(isMovedAway ? [tasksActions.onMoveTaskSuccess(moved)] : []),
        ],
        () =>
          send(restApiClient.updateTask, taskId, {
            order: updatedOrders.get(taskId),
            ...(listId !== sourceListId && { taskListId: listId }),
            ...(isMovedAway && { projectId }),
          }),
      );
      UserTracker.track(UserTrackerEvent.cardEdited, { what: "position-changed" });
    },
    { data: { ...payload } },
  );
}

/** Selects the cards of a list that match the user's filter for the board. */
function* selectVisibleTaskIds(listId: string, projectId: string): Workflow<Ids> {
  const userId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
  const filterId = makeFilterId(userId, TaskFiltersTargetType.KANBAN, projectId);
  return yield* select(listsSelectors.selectFilteredTaskIdsByListId, { listId, filterId });
}

/** Moves a card next to another card, or to another space. Only the web client uses this. */
export function* onMoveTask({ payload }: TasksAction<"onMoveTask">): Workflow {
  const {
    sourceTaskId: taskId,
    destinationTaskId,
    sourceProjectId,
    destinationProjectId,
  } = payload;
  const selectListIdOf = (id: string) =>
    select(listsSelectors.selectListIdByTaskId, { taskId: id });
  const sourceListId = (yield* selectListIdOf(taskId)) ?? "";
  const sourceIndex = (yield* selectVisibleTaskIds(sourceListId, sourceProjectId)).indexOf(taskId);
  const besideListId =
    payload.destinationListId || (yield* selectListIdOf(destinationTaskId ?? ""));
  const shownIds = yield* selectVisibleTaskIds(besideListId ?? "", destinationProjectId);
  const destinationIndex = Math.max(0, shownIds.indexOf(destinationTaskId ?? ""));
  const moveTo = (listId?: string) =>
    onMoveTaskInSections(
      tasksActions.onMoveTaskInSections(
        taskId,
        sourceIndex,
        destinationIndex,
        sourceListId,
        listId,
        destinationProjectId,
      ),
    );
  if (sourceProjectId === destinationProjectId) {
    yield* moveTo(besideListId);
    return;
  }
  yield* onFetchProjectViewData(
    viewDataActions.onFetchProjectViewData(destinationProjectId).payload,
  );
  const [firstListId] = yield* select(listsSelectors.selectProjectNotArchivedListIdsInOrder, {
    projectId: destinationProjectId,
  });
  yield* moveTo(firstListId);
}
