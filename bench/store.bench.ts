import type { EntityActivity } from "@/client/FeedActivity";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { normalizeTasksDataFromAPI, parseProjectViewData } from "@/models/loading/parseViewData";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { idOf } from "../service/scenarios";
import { clientForFile } from "../test/client";

const client = clientForFile();

/** How much longer a single change may take with a hundred times as many cards. */
const HIGHEST_RATIO = 4;
const CHANGES = 1000;

const print = (line: string) => process.stdout.write(`${line}\n`);

const time = (run: () => void) => {
  const start = performance.now();
  run();
  return performance.now() - start;
};

const median = (values: readonly number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** Milliseconds for a thousand changes, each of one card, in a store with so many. */
function timeChanges(cardCount: number): number {
  const store = createStore(domainReducers, function* () {});
  const ids = Array.from({ length: cardCount }, (_, place) => idOf(`card ${place}`));
  const cards = ids.map((id, order) => ({
    id,
    name: id,
    order,
    taskListId: "l1",
    projectId: "p1",
  }));
  store.dispatch(viewDataActions.onFetchListTasksDataSuccess(normalizeTasksDataFromAPI(cards)));
  const changes = Array.from({ length: CHANGES }, (_, place) => {
    const id = ids[(place * 7919) % cardCount] ?? "";
    const activity = { entityId: id, body: { id, name: `Change ${place}`, progress: place % 100 } };
    return tasksActions.onUpdateTaskData(activity as EntityActivity);
  });
  return median(Array.from({ length: 9 }, () => time(() => changes.forEach(store.dispatch))));
}

test("a single change takes about as long among 20,000 cards as among 200", () => {
  timeChanges(200); // warms the engine up
  const few = timeChanges(200);
  const many = timeChanges(20_000);
  const ratio = many / few;
  print(`${CHANGES} changes among    200 cards: ${few.toFixed(1)} ms`);
  print(
    `${CHANGES} changes among 20,000 cards: ${many.toFixed(1)} ms, ${ratio.toFixed(1)} times that`,
  );
  expect(ratio).toBeLessThan(HIGHEST_RATIO);
});

test("a board of 5,000 cards is parsed and stored", async () => {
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
