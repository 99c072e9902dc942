import { Map as Table } from "immutable";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { listsActions } from "@/models/cards/lists/actions";
import { startCreatingList } from "@/models/cards/lists/listWorkflows";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { computeOrder, sortIdsByOrder } from "@/models/cards/orderValues";
import { onFetchListTasksData } from "@/models/loading/listAndCardWorkflows";
import { projectsActions } from "@/models/spaces/projects/actions";
import { edit, send } from "@/store/edits/edit";
import { all, put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { tasksActions, type TasksAction } from "./actions";
import { tasksSelectors } from "./selectors";
import { Task } from "./Task";
import {
  DEFAULT_COPY_CARD_OPTIONS,
  TaskCreateSource,
  TaskPeopleRole,
  TaskStatus,
} from "./taskEnums";
import { addMissingSpaceMembers } from "./taskPeopleWorkflows";

const { restApiClient } = VendaroClient;

type TaskCreation = TasksAction<"onTaskCreate">["payload"];
type NewCard = Partial<TaskCreation> & Pick<TaskCreation, "taskFields">;

const noPeople: Table<string, TaskPeopleRole> = Table();

/**
 * Creates a card and shows it immediately. If the service refuses the card, an alert appears, but
 * the card stays visible until the board is fetched again.
 */
export function* onTaskCreate({ payload }: { readonly payload: NewCard }): Workflow {
  const { taskFields, listId = "", taskPeople = noPeople, taskFollowerIds = [] } = payload;
  const taskId = taskFields.id ?? generateUuid("task");
  yield* trackRequest(
    "createTask",
    taskId,
    function* () {
      // The space and the description are stored in separate tables.
      const { projectId = "", description = "", ...fields } = taskFields;
      const { sourceMessageId } = fields;
      const orders = yield* select(listsSelectors.selectAllTasksOrderByListId, { listId });
      const updatedOrders = computeOrder(
        taskId,
        getNewCardIndex(payload, sortIdsByOrder(orders)),
        orders,
      );
      const order = updatedOrders.get(taskId, 0);
      const people = [...taskPeople.keys()];
      const created = tasksActions.onTaskCreateSuccess(
        successResult("onTaskCreateSuccess", {
          task: Task.make({ ...fields, id: taskId }),
          people,
          peopleRole: taskPeople,
          taskFollowerIds,
          index: order,
          taskId,
          projectId,
          description,
          sourceMessageId,
        }),
      );
      const { name = "", isArchived, progress, dueDate, startDate } = fields;
      yield* edit(
        [created, listsActions.onSetTaskOrdersInList(null, listId, updatedOrders)],
        function* () {
          // Queue all requests now, in this order, without waiting for responses. The device keeps
          // queued requests even if the app is closed before the card is created.
          const create = send(restApiClient.createTask, taskId, {
            projectId,
            name,
            description,
            order,
            taskListId: listId,
            sourceMessageId,
            isArchived,
            status: TaskStatus.ACTIVE,
            progress,
            dueDate,
            startDate,
          } satisfies Record<Exclude<keyof Task, "id" | "creatorId">, unknown>);
          yield* all([
            create,
            ...people.map((id) =>
              send(restApiClient.addUserToTaskPeople, taskId, id, taskPeople.get(id, "")),
            ),
            ...taskFollowerIds.map((id) => send(restApiClient.addUserToTaskFollowers, taskId, id)),
            addMissingSpaceMembers(projectId, people),
          ]);
        },
      );
      const source = sourceMessageId ? TaskCreateSource.CHAT : payload.taskCreateSource;
      UserTracker.track(UserTrackerEvent.cardCreated, { source });
    },
    { data: { taskFields } },
  );
}

function getNewCardIndex(
  {
    destinationTaskId,
    createBelowDestination = true,
    createAtTheEnd,
    createAtTheBeginning,
  }: NewCard,
  taskIds: Ids,
): number {
  if (createAtTheEnd) return taskIds.length;
  if (createAtTheBeginning) return 0;
  const destination = taskIds.indexOf(destinationTaskId ?? "");
  return createBelowDestination ? destination + 1 : destination;
}

interface NewCardOptions {
  readonly cardName: string;
  readonly spaceId?: string | null | undefined;
  readonly listId?: string | null | undefined;
  /** The user to assign to the card. */
  readonly userId?: string | null | undefined;
}

/** Creates a card and returns its id. Creates a space or list first if none is given. */
export function* createCardAndMissingParents(
  { cardName, spaceId, listId, userId }: NewCardOptions,
  place: Pick<NewCard, "createAtTheBeginning" | "createAtTheEnd">,
  sourceMessageId?: string,
): Workflow<string> {
  const currentUserId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
  const people = [...new Set([currentUserId, userId ?? currentUserId])];
  const projectId = spaceId || generateUuid("space");
  if (!spaceId) {
    yield* put(projectsActions.onProjectCreate({ id: projectId, name: "New space" }, people));
  }
  // Load the other cards of the list. The position of the new card depends on them.
  if (listId) yield* onFetchListTasksData({ listId });
  const cardId = generateUuid("task");
  yield* onTaskCreate({
    payload: {
      taskFields: { id: cardId, name: cardName, projectId, sourceMessageId },
      ...place,
      listId: listId || (yield* startCreatingList(projectId, "New list")),
      taskPeople: userId ? Table([[userId, TaskPeopleRole.ASSIGNEE]]) : noPeople,
      taskFollowerIds: people,
    },
  });
  return cardId;
}

/** Inserts a copy of a card below the original. The copy appears when the feed sends its data. */
export function* onCopyCard({
  payload: { taskId, newName, options },
}: TasksAction<"onCopyCard">): Workflow {
  yield* trackRequest(
    "copyTask",
    taskId,
    function* () {
      const listId = (yield* select(listsSelectors.selectListIdByTaskId, { taskId })) ?? "";
      const orders = yield* select(listsSelectors.selectAllTasksOrderByListId, { listId });
      const copyId = generateUuid("task");
      const updatedOrders = computeOrder(
        copyId,
        sortIdsByOrder(orders).indexOf(taskId) + 1,
        orders,
      );
      const name = newName || `${yield* select(tasksSelectors.selectTaskName, { taskId })} COPY`;
      yield* edit([listsActions.onSetTaskOrdersInList(null, listId, updatedOrders)], () =>
        send(restApiClient.copyTask, taskId, name, updatedOrders.get(copyId, 0), copyId, {
          ...DEFAULT_COPY_CARD_OPTIONS,
          ...options,
        }),
      );
    },
    { data: { taskId } },
  );
}

// Only the web client uses the workflows below.

export function* onCreateTaskInEmptyList({
  payload: { taskFields, taskPeople, taskCreateSource },
}: TasksAction<"onCreateTaskInEmptyList">): Workflow {
  const listId = yield* startCreatingList(taskFields.projectId ?? "", i18n.t("New list"));
  yield* onTaskCreate({ payload: { taskFields, listId, taskPeople, taskCreateSource } });
}

export function* onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard({
  payload,
}: TasksAction<"onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard">): Workflow {
  yield* createCardAndMissingParents(payload, { createAtTheEnd: true });
}
