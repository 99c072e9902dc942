import { Map as Table } from "immutable";
import { filterTasks } from "./filterTasks";
import { sortTasks } from "./sortTasks";

/** A Wednesday. */
const NOW = new Date(2024, 4, 15, 12).getTime();
const DAY = 24 * 60 * 60 * 1000;

beforeEach(() => void jest.useFakeTimers({ now: NOW }));

const createTable = <V>(values: Readonly<Record<string, V>>) =>
  Table<string, V>(Object.entries(values));

const cards = {
  taskStatuses: createTable<"complete" | "incomplete">({
    done: "complete",
    almost: "complete",
    open: "incomplete",
    old: "incomplete",
    shelved: "incomplete",
  }),
  taskProgressEstimates: createTable({ done: 100, almost: 99, open: 50, old: 0, shelved: 0 }),
  taskIsArchivedStatuses: createTable({ old: true }),
  listIdByTaskId: createTable({ shelved: "shelf", open: "list" }),
  listIsArchivedStatuses: createTable({ shelf: true, list: false }),
  taskDueDates: createTable<number | null>({
    done: NOW - DAY,
    almost: NOW + 4 * DAY, // the Sunday of this week
    open: NOW + 5 * DAY,
    old: null,
    shelved: new Date(2024, 4, 27).getTime() - 1, // the last moment of next week
  }),
  taskPeopleRole: createTable({ done: Table({ ann: "assignee" }), open: Table({ ann: "owner" }) }),
  tagsByObjectId: createTable({ done: ["bug"], open: ["idea", "bug"], old: [] }),
  projectIdsByTaskIds: createTable({ done: "shop", open: "home" }),
  weekStartsOn: 1,
};
const taskIds = ["done", "almost", "open", "old", "shelved"];

test.each([
  [{}, "done almost open"],
  [{ status: "complete" }, "done"],
  [{ status: "incomplete" }, "open"],
  [{ status: "archived" }, "old shelved"],
  [{ tags: ["idea"] }, "open"],
  [{ tags: ["none"] }, "almost"],
  [{ tags: ["none", "idea"] }, "almost open"],
  [{ tags: [] }, "done almost open"],
  [{ projects: ["shop"] }, "done"],
  [{ assigneeId: ["ann"] }, "done"],
  [{ assigneeId: ["none"] }, "almost open"],
  [{ dueDate: ["today", "overdue"] }, "done"],
  [{ dueDate: ["this-week"] }, "done almost"],
  [{ dueDate: ["next-week"] }, "open"],
  [{ dueDate: ["next-week"], status: "archived" }, ""],
  [{ dueDate: ["none"], status: "archived" }, "old"],
  [{ dueDate: ["someday"] }, "done almost open"],
])("the filter %j matches these cards: %s", (filter, expected) => {
  const filterBy = Table<string, string | readonly string[]>(Object.entries(filter));
  expect(filterTasks({ ...cards, taskIds, filterBy }).join(" ")).toBe(expected);
});

test.each([
  [undefined, "b a d c"],
  [{ name: "asc" }, "c b a d"],
  [{ name: "desc" }, "b a d c"],
  [{ date: "asc" }, "a b d c"],
  [{ date: "desc" }, "b a d c"],
] as const)("sorts cards by %j into this order: %s", (order, expected) => {
  const names = createTable({ a: "banana", b: "Banana", c: "apple", d: "Banana" });
  const data = {
    tasksOrderByList: createTable({
      one: createTable({ a: 2, b: 1 }),
      two: createTable({ c: 2, d: 1 }),
    }),
    taskNames: names,
    taskListNames: names,
    taskProjectNames: names,
    taskProgressEstimates: createTable<number>({}),
    taskDueDates: createTable<number | null>({ a: 1, b: 2, d: null }),
  };
  const sorted = sortTasks(
    ["a", "b", "c", "d", "nowhere"],
    data,
    order && Table(Object.entries(order)),
  );
  expect(sorted.join(" ")).toBe(expected);
});
