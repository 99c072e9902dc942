import { EntityType, OperationType } from "@/client/entityEnums";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { notificationsActions } from "@/models/notifications/actions";
import type { AnyAction } from "@/store/actions";
import { successResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { tasksActions } from "./actions";
import { tasksDomainSelectors } from "./domainSelectors";
import { tasksReducer } from "./reducer";

const getTasksStateAfter = (...actions: readonly AnyAction[]) => stateAfter(...actions).TasksModel;

const createActivity = (body: object) => ({
  type: "entity" as const,
  entityType: EntityType.TASK_DATA,
  operation: OperationType.UPDATE,
  entityId: "c",
  body,
});
const createUpdateAction = (changes: object) =>
  tasksActions.onUpdateTaskData(createActivity({ id: "c", ...changes }));

const createBoardFetchedAction = (task: object, taskPeople: object = { c: [] }) =>
  viewDataActions.onFetchProjectViewDataSuccess(
    "s",
    parseProjectViewData({
      lists: [],
      tasks: [{ id: "c", projectId: "s", taskListId: "l", ...task }],
      taskPeople,
      checklistsItemsBasicData: [],
    }),
  );

const storeTaskAction = tasksActions.onCreateTaskData(
  createActivity({
    id: "c",
    projectId: "s",
    name: "Milk",
    description: "Two litres",
    dueDate: 5,
    progress: 60,
  }),
);

test.each([
  ["only a name", { name: "Oat milk" }, { name: "Oat milk" }],
  ["null as a date", { dueDate: null }, { dueDate: null }],
  ["a date as text", { dueDate: "1970-01-01T00:00:01.000Z" }, { dueDate: 1000 }],
  [
    "invalid values and unknown fields",
    { name: null, progress: null, status: "odd", other: 1 },
    {},
  ],
])("applies only the valid fields of a feed message to a card: %s", (_name, changes, expected) => {
  const before = getTasksStateAfter(storeTaskAction).tasksData.get("c");
  expect(
    getTasksStateAfter(storeTaskAction, createUpdateAction(changes)).tasksData.get("c"),
  ).toEqual({
    ...before,
    ...expected,
  });
});

test("storing a fetched board keeps the descriptions of cards", () => {
  const people = { c: [{ userId: "ann", role: "assignee" }] };
  const state = getTasksStateAfter(
    storeTaskAction,
    createBoardFetchedAction({ name: "Soy milk" }, people),
  );
  expect(state.tasksData.get("c")).toMatchObject({ name: "Soy milk", description: "Two litres" });
  expect(tasksReducer(state, createBoardFetchedAction({ name: "Soy milk" }, people))).toBe(state);
  expect(
    tasksReducer(state, createBoardFetchedAction({}, { c: [] })).taskPeopleIds.get("c"),
  ).toEqual(["ann"]);
  expect(tasksReducer(state, createBoardFetchedAction({}, {})).taskPeopleIds.get("c")).toEqual([]);
});

test("keeps the order of the assignees when one is removed", () => {
  const state = stateAfter(
    storeTaskAction,
    createUpdateAction({ taskAssigneeIds: ["ann", "bob", "eve"] }),
    tasksActions.onRemoveTaskPerson(createActivity({ userId: "ann" })),
  );
  expect(tasksDomainSelectors.selectTaskAssigneeIds(state, { taskId: "c" })).toEqual([
    "bob",
    "eve",
  ]);
});

test("assignees in a feed message replace all users on the card", () => {
  const owner = tasksActions.onAddTaskPerson(createActivity({ userId: "ann", role: "owner" }));
  const state = getTasksStateAfter(
    storeTaskAction,
    owner,
    createUpdateAction({ taskAssigneeIds: ["bob"] }),
  );
  expect(state.taskPeopleIds.get("c")).toEqual(["bob"]);
  expect(state.taskPeopleRole.get("c")?.toObject()).toEqual({ bob: "assignee" });
  expect(
    tasksReducer(state, createUpdateAction({ taskAssigneeIds: [] })).taskPeopleRole.get("c")?.size,
  ).toBe(0);
});

test("stores the new space of a moved card", () => {
  const moved = successResult("onMoveTaskSuccess", { taskId: "c", projectId: "t" });
  const state = getTasksStateAfter(storeTaskAction, tasksActions.onMoveTaskSuccess(moved));
  expect(state.projectIdsByTaskIds.get("c")).toBe("t");
});

test("ignores feed messages about attachments without file ids, and about a reaction without an emoji", () => {
  const state = getTasksStateAfter(
    storeTaskAction,
    tasksActions.onCreateTaskAttachmentsIds("c", ["file"]),
  );
  expect(tasksReducer(state, tasksActions.onCreateTaskAttachmentsIds("c", null))).toBe(state);
  const reaction = tasksActions.onUpdateTaskReactionData(
    createActivity({ taskId: "c", userId: "ann" }),
  );
  expect(tasksReducer(state, reaction)).toBe(state);
});

test("updates the status of a card when its progress changes, and the other way round", () => {
  const { onChangeProgressEstimate, onChangeStatus } = tasksActions;
  const cardAfter = (action: AnyAction) =>
    getTasksStateAfter(storeTaskAction, action).tasksData.get("c");
  expect(cardAfter(onChangeProgressEstimate("c", 100))).toMatchObject({ status: "complete" });
  expect(cardAfter(onChangeProgressEstimate("c", 99))).toMatchObject({ status: "incomplete" });
  expect(cardAfter(onChangeStatus("c", "complete"))).toMatchObject({ progress: 100 });
  expect(cardAfter(onChangeStatus("c", "incomplete"))).toMatchObject({ progress: 0 });
});

test("takes the space of a card from the newest notification only if the card is not loaded", () => {
  const notification = (id: string, createdAt: number, taskId: string, projectId: string) => ({
    id,
    createdAt,
    data: { taskId, projectId },
  });
  const state = getTasksStateAfter(
    storeTaskAction,
    notificationsActions.onBatchNotificationsData([
      notification("1", 1, "new", "old space"),
      notification("2", 2, "new", "space"),
      notification("3", 3, "c", "old space"),
    ]),
  );
  expect(state.projectIdsByTaskIds.toObject()).toEqual({ c: "s", new: "space" });
});
