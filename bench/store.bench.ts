import type { EntityActivity } from "@/client/FeedActivity";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import type { RootState } from "@/store/rootState";
import { idOf } from "../service/scenarios";
import { clientForFile } from "../test/client";
import { print, time } from "./measure";

const client = clientForFile();

/** Limit for the time of a change among 20,000 cards, relative to the time among 200 cards. */
const HIGHEST_RATIO = 4;
const CHANGES = 100;

/** Limit for the time of 20,000 feed messages, relative to the time of 1,000. */
const HIGHEST_FLOOD_RATIO = 60;

const median = (values: readonly number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const BOARD = 200;
const LIST = 50;

/** Reads the same data as the views of an open board: the lists and their cards. */
function readBoard(state: RootState) {
  for (const listId of listsSelectors.selectFilteredListIdsInOrder(state, { projectId: "p0" })) {
    for (const taskId of listsSelectors.selectFilteredTaskIdsByListId(state, { listId })) {
      tasksSelectors.selectTask(state, { taskId });
    }
  }
}

/** Returns the milliseconds for 100 changes on an open board, in a store with `cardCount` cards. */
function timeChanges(cardCount: number): number {
  const store = createStore(domainReducers, function* () {});
  const ids = Array.from({ length: cardCount }, (_, place) => idOf(`card ${place}`));
  for (let first = 0; first < cardCount; first += BOARD) {
    const projectId = `p${first / BOARD}`;
    const tasks = ids.slice(first, first + BOARD).map((id, order) => {
      const taskListId = `${projectId} ${Math.floor(order / LIST)}`;
      return { id, name: id, order, taskListId, projectId };
    });
    const lists = [0, 1, 2, 3].map((order) => ({ id: `${projectId} ${order}`, order, projectId }));
    const answer = { lists, tasks, taskPeople: {}, checklistsItemsBasicData: [] };
    const data = parseProjectViewData(answer);
    store.dispatch(projectsActions.onCreateProjectData({ id: projectId, organizationId: "w" }));
    store.dispatch(viewDataActions.onFetchProjectViewDataSuccess(projectId, data));
  }
  const changes = Array.from({ length: CHANGES }, (_, place) => {
    const id = ids[(place * 7) % BOARD] ?? "";
    const activity = { entityId: id, body: { id, name: `Change ${place}`, progress: place % 100 } };
    return tasksActions.onUpdateTaskData(activity as EntityActivity);
  });
  const run = () =>
    changes.forEach((change) => {
      store.dispatch(change);
      readBoard(store.getState());
    });
  return median(Array.from({ length: 9 }, () => time(run)));
}

test("a change on an open board takes about as long with 20,000 stored cards as with 200", () => {
  timeChanges(BOARD); // lets the JavaScript engine optimize the code before the measurement
  const few = timeChanges(BOARD);
  const many = timeChanges(20_000);
  const ratio = many / few;
  print(`${CHANGES} changes among    200 cards: ${few.toFixed(1)} ms`);
  print(
    `${CHANGES} changes among 20,000 cards: ${many.toFixed(1)} ms (${ratio.toFixed(1)} times as long)`,
  );
  expect(ratio).toBeLessThan(HIGHEST_RATIO);
});

test("parses and stores a board of 5,000 cards", async () => {
  await client.control("POST reset", { scenario: "large" });
  const anna = await client.signInElsewhere("anna");
  const { response } = await anna.call(`GET _internal/projects/${idOf("Warehouse")}/viewData`);
  let action = {} as ReturnType<typeof viewDataActions.onFetchProjectViewDataSuccess>;
  const parsing = time(() => {
    const data = parseProjectViewData(response);
    action = viewDataActions.onFetchProjectViewDataSuccess(idOf("Warehouse"), data);
  });
  const storing = time(() => client.RootStore.dispatch(action));
  const { size } = client.RootStore.getState().TasksModel.tasksData;
  print(
    `A board of ${size} cards: parsed in ${parsing.toFixed()} ms, stored in ${storing.toFixed()} ms`,
  );
});

test("a feed message takes about as long among 20,000 at once as among 1,000", async () => {
  await client.signIn("anna");
  const feed = client.container.ActivityFeed.getEventEmitter();
  const id = idOf("Website");
  const news = { type: "entity", entityType: "project", operation: "UPDATE", entityId: id };
  const timeFlood = (count: number) =>
    time(() => {
      for (let place = 0; place < count; place++) feed.emit("message", { ...news, body: { id } });
    });
  const few = median(Array.from({ length: 9 }, () => timeFlood(1000)));
  const many = timeFlood(20_000);
  print(`1,000 feed messages take ${few.toFixed()} ms, 20,000 take ${many.toFixed()} ms`);
  expect(many / few).toBeLessThan(HIGHEST_FLOOD_RATIO);
});
