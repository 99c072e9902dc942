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
import { clientForTestFile } from "../test/client";
import { printLine, time } from "./measure";

const client = clientForTestFile();

/** Limit for the time of a change among 20,000 cards, relative to the time among 200 cards. */
const MAX_TIME_RATIO = 4;
const CHANGE_COUNT = 100;

/** Limit for the time of 20,000 feed messages, relative to the time of 1,000. */
const MAX_FEED_TIME_RATIO = 60;

const median = (values: readonly number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const CARDS_PER_BOARD = 200;
const CARDS_PER_LIST = 50;

/** Reads the same data as the views of an open board: the lists and their cards. */
function readBoard(state: RootState) {
  for (const listId of listsSelectors.selectFilteredListIdsInOrder(state, { projectId: "p0" })) {
    for (const taskId of listsSelectors.selectFilteredTaskIdsByListId(state, { listId })) {
      tasksSelectors.selectTask(state, { taskId });
    }
  }
}

/** Returns the milliseconds for 100 changes on an open board, in a store with `cardCount` cards. */
function measureChangeTime(cardCount: number): number {
  const store = createStore(domainReducers, function* () {});
  const ids = Array.from({ length: cardCount }, (_, place) => idOf(`card ${place}`));
  for (let first = 0; first < cardCount; first += CARDS_PER_BOARD) {
    const projectId = `p${first / CARDS_PER_BOARD}`;
    const tasks = ids.slice(first, first + CARDS_PER_BOARD).map((id, order) => {
      const taskListId = `${projectId} ${Math.floor(order / CARDS_PER_LIST)}`;
      return { id, name: id, order, taskListId, projectId };
    });
    const lists = [0, 1, 2, 3].map((order) => ({ id: `${projectId} ${order}`, order, projectId }));
    const answer = { lists, tasks, taskPeople: {}, checklistsItemsBasicData: [] };
    const data = parseProjectViewData(answer);
    store.dispatch(projectsActions.onCreateProjectData({ id: projectId, organizationId: "w" }));
    store.dispatch(viewDataActions.onFetchProjectViewDataSuccess(projectId, data));
  }
  const changes = Array.from({ length: CHANGE_COUNT }, (_, place) => {
    const id = ids[(place * 7) % CARDS_PER_BOARD] ?? "";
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
  measureChangeTime(CARDS_PER_BOARD); // lets the JavaScript engine optimize the code before the measurement
  const few = measureChangeTime(CARDS_PER_BOARD);
  const many = measureChangeTime(20_000);
  const ratio = many / few;
  printLine(`${CHANGE_COUNT} changes among    200 cards: ${few.toFixed(1)} ms`);
  printLine(
    `${CHANGE_COUNT} changes among 20,000 cards: ${many.toFixed(1)} ms (${ratio.toFixed(1)} times as long)`,
  );
  expect(ratio).toBeLessThan(MAX_TIME_RATIO);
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
  printLine(
    `A board of ${size} cards: parsed in ${parsing.toFixed()} ms, stored in ${storing.toFixed()} ms`,
  );
});

test("handling 20,000 feed messages at once takes about as long per message as 1,000", async () => {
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
  printLine(`1,000 feed messages take ${few.toFixed()} ms, 20,000 take ${many.toFixed()} ms`);
  expect(many / few).toBeLessThan(MAX_FEED_TIME_RATIO);
});
