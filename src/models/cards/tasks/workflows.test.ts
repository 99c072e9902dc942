import { Map as Table } from "immutable";
import { tagsSelectors } from "@/models/cards/tags/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { deviceStorage } from "@/platform/deviceStorage";
import { requestSelectors } from "@/store/requests/selectors";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { tasksActions } from "./actions";
import { tasksSelectors } from "./selectors";

const client = clientForTestFile();
const { dispatch, state } = client;

const taskId = idOf("Second talk with the designer");
const DAY = 24 * 60 * 60 * 1000;

/** Returns the writes for this card that the service has received. */
const getTaskWrites = async () =>
  (await client.requests())
    .filter(({ method, path }) => method !== "GET" && path.includes(taskId))
    .map(({ method, path, body }) => [`${method} ${path.slice(taskId.length + 7)}`, body]);

beforeAll(async () => {
  await client.signIn("anna");
  const projectId = idOf("Hiring");
  dispatch(projectsActions.onGetOrganizationProjects({ isMember: true, status: "exists" }));
  await until(() => projectsSelectors.selectHasAccessToProject(state(), { projectId }));
  dispatch(viewDataActions.onFetchProjectViewData(projectId));
  await until(() => tasksSelectors.selectHasAccessToTask(state(), { taskId }));
});
beforeEach(async () => {
  await client.control("DELETE requests");
  client.takeAlerts();
});

test("sends several edits of a card in one request, without an invalid due date", async () => {
  const startDate = tasksSelectors.selectTaskStartDate(state(), { taskId }) ?? 0;
  dispatch(tasksActions.onTaskUpdate(taskId, { name: "Third talk" }));
  dispatch(tasksActions.onChangeDueDate(taskId, startDate - DAY));
  expect(client.takeAlerts()).toEqual(["Card start date must be earlier than due date"]);
  dispatch(tasksActions.onChangeDueDate(taskId, startDate + DAY));
  dispatch(tasksActions.onArchiveTask(taskId));
  await until(() => client.alerts().includes("You've successfully archived card: Third talk"));
  const dueDate = new Date(startDate + DAY).toISOString();
  expect(await getTaskWrites()).toEqual([
    ["PATCH ", { name: "Third talk", dueDate, isArchived: true }],
  ]);
});

test("saves the progress of a card after the given debounce time", async () => {
  dispatch(tasksActions.onChangeProgressEstimate(taskId, 30, false, 300));
  dispatch(tasksActions.onChangeProgressEstimate(taskId, 40, false, 300));
  expect(state().TasksModel.isWaitingToUpdateProgress).toBe(true);
  await until(() => !state().TasksModel.isWaitingToUpdateProgress, 2000);
  await until(async () => (await getTaskWrites()).length > 0);
  expect(await getTaskWrites()).toEqual([["PATCH ", { progress: 40, status: "incomplete" }]]);
});

/** Waits until the service has notified a user about a card. This requires access to it. */
async function waitForNotification(name: string, cardId: string) {
  const { call } = await client.signInElsewhere(name);
  await until(async () => {
    const { response } = await call("GET users/self/unreadNotifications");
    return (response as { containerId: string }[]).some(
      ({ containerId }) => containerId === cardId,
    );
  });
}

test("an assignee who is added to a private space gets a notification about the card", async () => {
  const [projectId, gus] = [idOf("Hiring"), idOf("gus")];
  const card = { taskId: idOf("Read the new applications") };
  await client.control("POST faults", { drop: true });
  dispatch(tasksActions.onAddToTaskPeople(card.taskId, gus, "assignee"));
  expect(tasksSelectors.selectTaskPeople(state(), card)).toContain(gus);
  // The device keeps the assignment in case the app ends while it is offline.
  const assignment = `tasks/${card.taskId}/people/${gus}`;
  await until(async () => (await deviceStorage.getItem("unsentWrites"))?.includes(assignment));
  await client.control("DELETE faults");
  await waitForNotification("gus", card.taskId);
  // Adding the user to the space must also count as successful. Otherwise, an alert would report
  // that the user was not added.
  const request = { requestType: "addUserToProjectPeople", objectId: projectId } as const;
  await until(() => requestSelectors.selectRequestIsSuccess(state(), request));

  dispatch(projectsActions.onFetchProject(projectId, { metadata: ["projectPeople"] }));
  await until(client.isIdle);
});

test("adds a user to the space before adding them to a card", async () => {
  const [anna, mia] = [idOf("anna"), idOf("mia")];
  const peopleOf = () => tasksSelectors.selectTaskPeople(state(), { taskId });
  dispatch(tasksActions.onAddToTaskPeople(taskId, mia, "assignee"));
  expect(peopleOf()).toEqual([anna, mia]);
  const members = () =>
    projectsSelectors.selectProjectPeople(state(), { projectId: idOf("Hiring") });
  await until(() => members().includes(mia));
  await waitForNotification("mia", taskId);

  dispatch(tasksActions.onAddToTaskPeople(taskId, mia, "owner"));
  dispatch(tasksActions.onRemoveFromTaskPeople(taskId, mia));
  dispatch(tasksActions.onRemoveFromTaskPeople(taskId, mia));
  expect(peopleOf()).toEqual([anna]);
  await until(async () => (await getTaskWrites()).length === 3);
  expect(await getTaskWrites()).toEqual([
    [`PUT people/${mia}`, { role: "assignee" }],
    [`PATCH people/${mia}`, { role: "owner" }],
    [`DELETE people/${mia}`, {}],
  ]);
});

test("stores all requests for a new card on the device before the first one gets a response", async () => {
  const [projectId, robo] = [idOf("Hiring"), idOf("robo")];
  const card = { id: idOf("Call back"), name: "Call back", projectId };
  await client.control("POST faults", { method: "PUT", path: "tasks/*", drop: true, times: 1 });
  const people = Table([[robo, "assignee"] as const]);
  dispatch(tasksActions.onTaskCreate(card, null, false, true, false, idOf("Applications"), people));
  expect(await deviceStorage.getItem("unsentWrites")).toContain(
    `projects/${projectId}/people/${robo}`,
  );
});

test("fetching a card shows changes that were made while the feed was disconnected", async () => {
  const card = { taskId: idOf("Replace the photos on the front page") };
  const tags = () => tagsSelectors.selectTagsIdsList(state(), { objectId: card.taskId });
  const text = () => tasksSelectors.selectTaskDescription(state(), card);
  dispatch(tasksActions.onFetchTaskDetails(card.taskId));
  await until(() => tags().includes(idOf("design")));

  const adam = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "silence" });
  await adam.call(`PATCH tasks/${card.taskId}`, { description: "From the summer party" });
  await adam.call(`DELETE tasks/${card.taskId}/tags/${idOf("design")}`);
  expect(text()).toBe("");
  dispatch(tasksActions.onFetchTaskDetails(card.taskId));
  await until(() => text() === "From the summer party");
  expect(tags()).toEqual([]);
});

test("assigning a user keeps an assignee whom another user has just added", async () => {
  const [adam, mia] = [idOf("adam"), idOf("mia")];
  const card = { taskId: idOf("Replace the photos on the front page") };
  const people = () => tasksSelectors.selectTaskPeople(state(), card);
  const before = people();
  const elsewhere = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "silence" });
  await elsewhere.call(`PUT tasks/${card.taskId}/people/${adam}`, { role: "assignee" });

  // Send this request before the edit, but delay its response until after the edit.
  const path = `_internal/tasks/${card.taskId}`;
  await client.control("POST faults", { path, responseDelayMs: 300, times: 1 });
  dispatch(tasksActions.onFetchTaskDetails(card.taskId));
  await until(async () => (await client.requests()).some((request) => request.path === path));
  dispatch(tasksActions.onAddToTaskPeople(card.taskId, mia, "assignee"));
  await client.hasEnded("getTaskDetails", card.taskId);
  expect(people()).toEqual([...before, adam, mia]);
});

test("fetches a card again automatically after a server error", async () => {
  const details = { requestType: "getTaskDetails", objectId: taskId } as const;
  await client.control("POST faults", { path: `_internal/tasks/${taskId}`, status: 503, times: 1 });
  dispatch(tasksActions.onFetchTaskDetails(taskId));
  await client.hasEnded("getTaskDetails", taskId);
  expect(requestSelectors.selectRequestIsFailure(state(), details)).toBe(true);
  await until(() => requestSelectors.selectRequestIsSuccess(state(), details));
});

test("adds a description written offline below the text that another user has saved since", async () => {
  const card = { taskId: idOf("Dark theme") };
  const path = `_internal/tasks/${card.taskId}`;
  const elsewhere = await client.signInElsewhere("adam");
  const describe = (description: string) =>
    dispatch(tasksActions.onTaskUpdate(card.taskId, { description }, true));
  await client.control("POST feed", { action: "resume" });
  dispatch(tasksActions.onFetchTaskDetails(card.taskId));
  await client.hasEnded("getTaskDetails", card.taskId);
  describe("Ours");
  await until(() => state().EditsModel.edits.length === 0);

  await client.control("POST faults", { path, drop: true, times: 1 });
  describe("Mine");
  describe("Mine!");
  await elsewhere.call(`PATCH tasks/${card.taskId}`, { description: "Theirs" });
  await until(() => state().EditsModel.edits.length === 0);
  const { response } = await elsewhere.call(`GET ${path}`);
  expect(response).toMatchObject({ task: { description: "Theirs\n\nMine!" } });
  await until(() => tasksSelectors.selectTaskDescription(state(), card) === "Theirs\n\nMine!");
});

test("saves the latest description when the user edits it twice without receiving feed messages", async () => {
  await client.control("POST feed", { action: "silence" });
  for (const description of ["Mine", "Mine, longer"]) {
    dispatch(tasksActions.onTaskUpdate(taskId, { description }, true));
    await until(() => state().EditsModel.edits.length === 0);
  }
  expect((await getTaskWrites()).at(-1)).toEqual(["PATCH ", { description: "Mine, longer" }]);
});
