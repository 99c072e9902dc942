import { asOneWrite } from "@/client/Callback";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { computeOrder } from "@/models/cards/orderValues";
import { tasksActions } from "@/models/cards/tasks/actions";
import { edit, send } from "@/store/edits/edit";
import { putNews } from "@/store/edits/putNews";
import { delay, fork, put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { entitiesOf, fieldsOf } from "@/store/records";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { listsActions, type ListChanges, type ListsAction } from "./actions";
import { listsSelectors } from "./selectors";
import { TaskList } from "./TaskList";

const { restApiClient } = VendaroClient;

type NewList = ListsAction<"onCreateList">["payload"];

/** Makes a list. It is there at once, and stays also if the service refuses it. */
export function* onCreateList({ payload }: ListsAction<"onCreateList">): Workflow {
  const { id = generateUuid("list"), name = "", projectId = "" } = payload;
  yield* trackRequest("createList", id, function* () {
    const listIds = yield* select(listsSelectors.selectProjectListIdsInOrder, { projectId });
    const orders = yield* select(listsSelectors.selectListsOrderByProjectId, { projectId });
    const updatedOrders = computeOrder(id, placeFor(payload, listIds), orders);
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

function placeFor(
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
  // Below the only list there is, a new one goes above it.
  const isBelow = destination < 0 || (createBelowDestination && listIds.length > 1);
  return isBelow ? destination + 1 : destination;
}

/**
 * Makes a list for cards that follow at once: whatever is sent from here on reaches the service after it.
 */
export function* makeList(projectId: string, name: string): Workflow<string> {
  const id = generateUuid("list");
  yield* fork(onCreateList, listsActions.onCreateList({ id, name, projectId }));
  yield* delay(0);
  return id;
}

/** Renames or archives a list once the service agrees. */
export function* onUpdateList({
  payload: { id, updatedFields },
}: ListsAction<"onUpdateList">): Workflow {
  yield* trackRequest("updateList", id, function* () {
    const projectId = yield* select(listsSelectors.selectProjectIdByListId, { listId: id });
    yield* send(changeList, id, projectId ?? "", updatedFields);
    yield* putNews(listsActions.onUpdateListSuccess(id, updatedFields));
  });
}

/**
 * The service is told the whole list each time. It is asked for just before: the change may have waited
 * for the connection, and would undo what others have done meanwhile. A list that they have moved to
 * another space stays there.
 */
const changeList = asOneWrite<[id: string, spaceId: string, changes: ListChanges], unknown>(
  (id, _spaceId, changes) => restApiClient.updateList.requestOf?.(id, changes),
  (id, spaceId, changes, done) =>
    restApiClient.getProjectLists(spaceId, (failure, answer) => {
      if (failure) return done(failure);
      const stored = entitiesOf(fieldsOf(answer).lists).find((list) => list.id === id);
      const { name, isArchived, order, projectId } = TaskList.read(stored);
      restApiClient.updateList(id, { name, isArchived, order, projectId, ...changes }, done);
    }),
);

/** Moves a list within its space, or with its cards to another one. */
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

/** Puts a copy right behind a list. Its cards come with the feed. */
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

/** Empties a list once the service agrees. The cards show in the other one as the feed tells of them. */
export function* onMoveAllTasksInList({
  payload: { sourceListId, destinationListId },
}: ListsAction<"onMoveAllTasksInList">): Workflow {
  yield* trackRequest("moveAllTasksInList", sourceListId, function* () {
    yield* send(restApiClient.moveAllTasksInList, sourceListId, destinationListId);
    yield* put(listsActions.onMoveAllTasksInListSuccess(sourceListId, destinationListId));
  });
}
