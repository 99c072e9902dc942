import {
  defineRecord,
  field,
  flag,
  listOf,
  nullable,
  number,
  tableOf,
  text,
  type RecordOf,
} from "./records";

const Note = defineRecord({
  id: field(text, ""),
  title: field(text),
  dueDate: field(nullable(number), null),
  isPinned: field(flag, false),
});
type Note = RecordOf<typeof Note>;

test("reads only the valid fields of a partial response", () => {
  const note: Note = Note.make({ id: "n1", title: "Milk", dueDate: 5 });
  expect(note).toEqual({ id: "n1", title: "Milk", dueDate: 5, isPinned: false });
  const response = JSON.parse(
    '{"title":null,"dueDate":null,"isPinned":"yes","__proto__":{"id":"x"}}',
  );
  expect({ ...note, ...Note.read(response) }).toEqual({ ...note, dueDate: null });
  expect([Note.read(null), Note.read([1])]).toEqual([{}, {}]);
});

test("removes values of the wrong type from lists and tables", () => {
  expect(listOf(text)(["a", 1, null, "b"])).toEqual(["a", "b"]);
  expect(tableOf(listOf(text))({ a: ["x"], b: "y" })?.toJS()).toEqual({ a: ["x"] });
  expect(tableOf(text)(["a"])).toBeUndefined();
});
