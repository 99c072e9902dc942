import { markAsSingleWrite } from "@/client/Callback";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { computeOrder } from "@/models/cards/orderValues";
import { tasksActions } from "@/models/cards/tasks/actions";
import { edit, send } from "@/store/edits/edit";
import { putWriteResult } from "@/store/edits/putWriteResult";
import { delay, fork, put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { parseEntities, asObject } from "@/store/records";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { listsActions, type ListChanges, type ListsAction } from "./actions";
import { listsSelectors } from "./selectors";
import { TaskList } from "./TaskList";

const { restApiClient } = VendaroClient;

type NewList = ListsAction<"onCreateList">["payload"];

/**
 * Creates a list and shows it immediately. If the service refuses the list, an alert appears, but
 * the list stays visible until the board is fetched again.
 */
export function* onCreateList({ payload }: ListsAction<"onCreateList">): Workflow {
  const { id = generateUuid("list"), name = "", projectId = "" } = payload;
  yield* trackRequest("createList", id, function* () {
    const listIds = yield* select(listsSelectors.selectProjectListIdsInOrder, { projectId });
    const orders = yield* select(listsSelectors.selectListsOrderByProjectId, { projectId });
    const updatedOrders = computeOrder(id, getNewListIndex(payload, listIds), orders);
    const list = { id, name, projectId, order: updatedOrders.get(id, 0), isArchived: false };
    yield* edit(
      [
        listsActions.onUpdateListsOrder(null, projectId, updatedOrders),
        listsActions.onCreateListSuccess(list),
      ],
      () => send(restApiClient.createList, id, list),
    );
    UserTracker.track(UserTrackerEvent.spaceListCreated);
  });
}

function getNewListIndex(
  {
    destinationListId = "",
    createBelowDestination = true,
    createAtTheBottom,
    createAtTheTop,
  }: NewList,
  listIds: Ids,
): number {
  if (createAtTheBottom) return listIds.length;
  if (createAtTheTop) return 0;
  const destination = listIds.indexOf(destinationListId);
  // If the space has only one list, insert the new list above it.
  const isBelow = destination < 0 || (createBelowDestination && listIds.length > 1);
  return isBelow ? destination + 1 : destination;
}

/**
 * Creates a list and returns its id without waiting for the response. Cards can be added to the
 * list immediately: requests are sent in order, so the service creates the list first.
 */
export function* startCreatingList(projectId: string, name: string): Workflow<string> {
  const id = generateUuid("list");
  yield* fork(onCreateList, listsActions.onCreateList({ id, name, projectId }));
  yield* delay(0);
  return id;
}

/** Renames or archives a list. The store changes only after the service has accepted the change. */
export function* onUpdateList({
  payload: { id, updatedFields },
}: ListsAction<"onUpdateList">): Workflow {
  yield* trackRequest("updateList", id, function* () {
    const projectId = yield* select(listsSelectors.selectProjectIdByListId, { listId: id });
    yield* send(fetchAndUpdateList, id, projectId ?? "", updatedFields);
    yield* putWriteResult(listsActions.onUpdateListSuccess(id, updatedFields));
  });
}

/**
 * Changes a list. The request contains all fields of the list, so their current values are fetched
 * first. Older values would revert what other users have changed while the write was queued.
 */
const fetchAndUpdateList = markAsSingleWrite<
  [id: string, spaceId: string, changes: ListChanges],
  unknown
>(
  (id, _spaceId, changes) => restApiClient.updateList.buildRequest?.(id, changes),
  (id, spaceId, changes, done) =>
    restApiClient.getProjectLists(spaceId, (failure, response) => {
      if (failure) return done(failure);
      const stored = parseEntities(asObject(response).lists).find((list) => list.id === id);
      const { name, isArchived, order, projectId } = TaskList.read(stored);
      restApiClient.updateList(id, { name, isArchived, order, projectId, ...changes }, done);
    }),
);

/** Moves a list to another position in its space, or to another space. Its cards move with it. */
export function* onMoveList({
  payload: { listId, selectedPosition, destinationProjectId },
}: ListsAction<"onMoveList">): Workflow {
  if (yield* select(listsSelectors.selectListIsArchived, { listId })) return;
  yield* trackRequest("updateList", listId, function* () {
    const sourceProjectId = yield* select(listsSelectors.selectProjectIdByListId, { listId });
    const projectId = destinationProjectId || (sourceProjectId ?? "");
    const isMovedAway = projectId !== sourceProjectId;
    const orders = yield* select(listsSelectors.selectListsOrderByProjectId, { projectId });
    const updatedOrders = computeOrder(listId, selectedPosition, orders);
    const cards = yield* select(listsSelectors.selectAllTasksOrderByListId, { listId });
    const movedCards = isMovedAway ? [...cards.keys()] : [];
    yield* edit(
      [
        listsActions.onUpdateListsOrder(sourceProjectId, projectId, updatedOrders),
        ...movedCards.map((taskId) =>
          tasksActions.onMoveTaskSuccess(successResult("onMoveTaskSuccess", { projectId, taskId })),
        ),
      ],
      () =>
        send(restApiClient.updateList, listId, {
          order: updatedOrders.get(listId),
          ...(isMovedAway && { projectId }),
        }),
    );
  });
}

/** Inserts a copy of a list directly after the original. The feed then sends the copied cards. */
export function* onCopyList({ payload: { listId, newName } }: ListsAction<"onCopyList">): Workflow {
  yield* trackRequest("copyListWithTasks", listId, function* () {
    const projectId = (yield* select(listsSelectors.selectProjectIdByListId, { listId })) ?? "";
    const listIds = yield* select(listsSelectors.selectProjectListIdsInOrder, { projectId });
    const orders = yield* select(listsSelectors.selectListsOrderByProjectId, { projectId });
    const id = generateUuid("list");
    const updatedOrders = computeOrder(id, listIds.indexOf(listId) + 1, orders);
    const order = updatedOrders.get(id, 0);
    yield* edit(
      [
        listsActions.onUpdateListsOrder(null, projectId, updatedOrders),
        listsActions.onCreateListSuccess({ id, name: newName, projectId, order }),
      ],
      () => send(restApiClient.copyListWithTasks, listId, newName, order, id),
    );
  });
}

/**
 * Moves all cards of a list to another one. The list becomes empty when the service accepts the
 * request. The feed then reports the new list of each card.
 */
export function* onMoveAllTasksInList({
  payload: { sourceListId, destinationListId },
}: ListsAction<"onMoveAllTasksInList">): Workflow {
  yield* trackRequest("moveAllTasksInList", sourceListId, function* () {
    yield* send(restApiClient.moveAllTasksInList, sourceListId, destinationListId);
    yield* put(listsActions.onMoveAllTasksInListSuccess(sourceListId, destinationListId));
  });
}
