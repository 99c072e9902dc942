import { defineActions } from "./actions";
import { createReducer } from "./createReducer";
import { createStore } from "./createStore";
import { delay, type Workflow } from "./effects";
import { takeLatestEdits } from "./latestEdits";

const { onEdit } = defineActions("Notes", {
  onEdit: (id: string, fields: object, ignoreDebounce?: boolean) => ({
    id,
    fields,
    ignoreDebounce,
  }),
});

/** A store of notes, with a log of when what is sent, and of the calls whose end somebody awaits. */
function createNotes() {
  const log: string[] = [];
  const start = Date.now();
  const write = (...words: string[]) => log.push([Date.now() - start, ...words].join(" "));
  function* save(id: string, fields: object, waitForNewer: () => Workflow): Workflow {
    yield* waitForNewer();
    write("send", id, JSON.stringify(fields));
    yield* delay(100);
    write("end", id);
  }
  function* rootWorkflow(): Workflow {
    yield* takeLatestEdits(onEdit, ({ payload }) => payload, save);
  }
  const notes = createReducer({}, () => {});
  return { log, store: createStore({ Notes: notes } as never, rootWorkflow) };
}

test("sends the edits of each object together, once no newer one comes", async () => {
  jest.useFakeTimers();
  const { log, store } = createNotes();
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
    '10050 send a {"color":"blue"}',
    "10150 end a",
  ]);
});
