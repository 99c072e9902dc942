import { defineActions } from "./actions";
import { batchActions } from "./batchActions";
import { createReducer } from "./createReducer";
import { createStore, type RootStore } from "./createStore";
import { takeEvery, type Workflow } from "./effects";

const actions = defineActions("Words", { onAdd: (word: string) => ({ word }) });
const createImmediateAddAction = (word: string) => ({
  ...actions.onAdd(word),
  meta: { isBatchDisabled: true },
});

const wordsReducer = createReducer<readonly string[]>([], (on) => {
  on(actions.onAdd, (state, { payload }) => [...state, payload.word]);
});
const getWords = (store: RootStore) =>
  (store.getState() as unknown as { Words: string[] }).Words.join(" ");

/** Creates a store of words, and a log of the words that subscribers and workflows see. */
function createWordStore() {
  const log: string[] = [];
  const start = Date.now();
  const write = (who: string) => log.push(`${Date.now() - start} ${who}: ${getWords(store)}`);
  function* rootWorkflow(): Workflow {
    yield* takeEvery(actions.onAdd, () => void write("workflow"));
  }
  const store = createStore({ Words: wordsReducer } as never, rootWorkflow);
  store.subscribe(() => write("subscriber"));
  return { log, store };
}

beforeEach(() => void jest.useFakeTimers());

test("notifies subscribers 100 ms after each change, with the latest state", () => {
  const { log, store } = createWordStore();
  store.dispatch(actions.onAdd("a"));
  jest.advanceTimersByTime(30);
  store.dispatch(actions.onAdd("b"));
  jest.advanceTimersByTime(200);
  expect(log).toEqual([
    "0 workflow: a",
    "30 workflow: a b",
    "100 subscriber: a b",
    "130 subscriber: a b",
  ]);
});

test("notifies subscribers before workflows when an action disables the 100 ms delay", () => {
  const { log, store } = createWordStore();
  store.dispatch(createImmediateAddAction("a"));
  expect(log).toEqual(["0 subscriber: a", "0 workflow: a"]);
});

test("applies nested batches in order, without triggering workflows", () => {
  const { log, store } = createWordStore();
  const { onAdd } = actions;
  store.dispatch(
    batchActions([
      onAdd("a"),
      batchActions([onAdd("b"), createImmediateAddAction("c")]),
      onAdd("d"),
    ]),
  );
  expect(getWords(store)).toBe("a b c d");
  store.dispatch(batchActions([]));
  jest.runAllTimers();
  expect(log).toEqual(["100 subscriber: a b c d", "100 subscriber: a b c d"]);
});
