import { defineActions } from "@/store/actions";
import { createReducer } from "@/store/createReducer";
import { createStore } from "@/store/createStore";
import { delay, type Workflow } from "@/store/effects";
import { takeLatestEdits } from "./latestEdits";

type Fields = Readonly<Record<string, unknown>>;

const { onEdit, onReceive } = defineActions("Notes", {
  onEdit: (id: string, fields: Fields, ignoreDebounce?: boolean) => ({
    id,
    fields,
    ignoreDebounce,
  }),
  onReceive: (id: string, fields: Fields) => ({ id, fields }),
});

/** Creates a store that contains notes, and a log of when each save starts and ends. */
function createNoteStore() {
  const log: string[] = [];
  const start = Date.now();
  const write = (...words: string[]) => log.push([Date.now() - start, ...words].join(" "));
  function* save(id: string, fields: Fields): Workflow {
    write("send", id, JSON.stringify(fields));
    yield* delay(100);
    write("end", id);
  }
  function* rootWorkflow(): Workflow {
    yield* takeLatestEdits(onEdit, {
      getEdit: ({ payload }) => payload,
      createShowAction: onReceive,
      save,
    });
  }
  const notes = createReducer<Readonly<Record<string, Fields>>>({}, (on) => {
    on(onReceive, (state, { payload: { id, fields } }) => ({
      ...state,
      [id]: { ...state[id], ...fields },
    }));
  });
  const store = createStore({ Notes: notes } as never, rootWorkflow);
  const shown = () => (store.getState() as unknown as { readonly Notes: unknown }).Notes;
  return { log, store, shown };
}

beforeEach(() => jest.useFakeTimers());

test("sends the edits of each object together after the debounce time", async () => {
  const { log, store } = createNoteStore();
  const editAfter = async (time: number, ...args: Parameters<typeof onEdit>) => {
    await jest.advanceTimersByTimeAsync(time);
    store.dispatch(onEdit(...args));
  };
  await editAfter(0, "a", { name: "M" });
  await editAfter(1000, "a", { name: "Milk", color: "red" });
  await editAfter(0, "b", { name: "Bread" });
  await editAfter(1000, "a", { name: "Milk!" });
  await editAfter(2000, "b", { isDone: true }, true);
  await editAfter(2050, "a", { color: "blue" });
  await jest.advanceTimersByTimeAsync(5000);
  expect(log).toEqual([
    '4000 send b {"name":"Bread","isDone":true}',
    "4100 end b",
    '6000 send a {"name":"Milk!","color":"red"}',
    "6100 end a",
    '10050 send a {"color":"blue"}',
    "10150 end a",
  ]);
});

test("overwrites an edit only with newer changes by other users", async () => {
  const { store, shown } = createNoteStore();
  const after = async (time: number, ...actions: readonly ReturnType<typeof onReceive>[]) => {
    await jest.advanceTimersByTimeAsync(time);
    actions.forEach(store.dispatch);
    return (shown() as Readonly<Record<string, Fields>>)["a"];
  };
  await after(0, onReceive("a", { name: "Shop", color: "red" }), onEdit("a", { name: "Sho" }));
  // The first edit has been sent. The feed's echo of it arrives after the user has typed more.
  await after(4050, onEdit("a", { name: "Shops" }));
  expect(await after(20, onReceive("a", { name: "Sho" }))).toEqual({ name: "Shops", color: "red" });
  expect(await after(100, onReceive("a", { color: "blue" }))).toEqual({
    name: "Shops",
    color: "blue",
  });
  // Another user changes the name after the second edit was sent, but before the response to it.
  expect(await after(3910, onReceive("a", { name: "Store" }))).toMatchObject({ name: "Shops" });
  expect(await after(1100)).toMatchObject({ name: "Store" });
});
