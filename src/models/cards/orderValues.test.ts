import { Map as Table } from "immutable";
import { computeOrder, unfilteredDropIndex } from "./orderValues";

const STEP = 65536;

test.each([
  ["alone", {}, 3, { X: STEP }],
  ["alone but for one without a place", { A: null }, 0, { X: STEP }],
  ["last", { A: STEP, B: 2 * STEP }, 9, { X: 3 * STEP }],
  ["first", { A: 3, B: STEP }, 0, { X: 2 }],
  ["between two", { A: STEP, B: 2 * STEP }, 1, { X: 1.5 * STEP }],
  ["where it is", { X: 7, A: STEP, B: 2 * STEP }, 0, { X: STEP / 2 }],
  ["first, without room", { A: 1, B: STEP }, 0, { X: 1, A: STEP + 1, B: 2 * STEP }],
  ["between two, without room", { A: 5, B: 6 }, 1, { X: 6, B: STEP + 6 }],
  [
    "between equals",
    { A: 100, B: 100, C: 200 },
    1,
    { X: 100, A: STEP + 100, B: STEP + 100, C: STEP + 200 },
  ],
])("a member that is placed %s", (_place, orders, index, expected) => {
  expect(computeOrder("X", index, Table<string, number | null>(orders)).toObject()).toEqual(
    expected,
  );
});

test.each([
  ["at the top", "BD", 0, 1],
  ["below the first", "BD", 1, 2],
  ["at the end", "BD", 2, 4],
  ["past the end", "BD", 5, 4],
  ["with nothing hidden", "ABCDE", 3, 3],
  ["alone", "X", 0, 0],
])("a card that is dropped %s of what a filter shows", (_place, shown, index, expected) => {
  expect(unfilteredDropIndex("X", index, "ABCDE".split(""), shown.split(""))).toBe(expected);
});
