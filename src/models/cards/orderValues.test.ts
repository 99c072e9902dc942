/*
 * Checks with tables of cases how a moved item gets its order value, and how a drop index among
 * visible cards becomes an index among all cards.
 */
import { Map as Table } from "immutable";
import { computeOrder, unfilteredDropIndex } from "./orderValues";

/**
 * Repeats ORDER_INTERVAL as a literal, so a changed interval makes these cases fail.
 */
const STEP = 65536;

test.each([
  ["into an empty list", {}, 3, { X: STEP }],
  ["next to an item without an order value", { A: null }, 0, { X: STEP }],
  ["at the end", { A: STEP, B: 2 * STEP }, 9, { X: 3 * STEP }],
  ["at the beginning", { A: 3, B: STEP }, 0, { X: 2 }],
  ["between two items", { A: STEP, B: 2 * STEP }, 1, { X: 1.5 * STEP }],
  ["at its current position", { X: 7, A: STEP, B: 2 * STEP }, 0, { X: STEP / 2 }],
  [
    "at the beginning if no lower value is free",
    { A: 1, B: STEP },
    0,
    { X: 1, A: STEP + 1, B: 2 * STEP },
  ],
  ["between two items if no value between them is free", { A: 5, B: 6 }, 1, { X: 6, B: STEP + 6 }],
  [
    "between two items with equal values",
    { A: 100, B: 100, C: 200 },
    1,
    { X: 100, A: STEP + 100, B: STEP + 100, C: STEP + 200 },
  ],
])("computes the order value of an item that is inserted %s", (_place, orders, index, expected) => {
  // The result holds only changed items. With A at 5 and B at 6, the rounded middle is 6, which B
  // already has, so B moves to STEP + 6 and A is absent.
  expect(computeOrder("X", index, Table<string, number | null>(orders)).toObject()).toEqual(
    expected,
  );
});

test.each([
  ["above all visible cards", "BD", 0, 1],
  ["below the first visible card", "BD", 1, 2],
  ["below all visible cards", "BD", 2, 4],
  ["at an index past the end", "BD", 5, 4],
  ["while no card is hidden", "ABCDE", 3, 3],
  ["while no other card is visible", "X", 0, 0],
])("computes the index among all cards for a card dropped %s", (_place, shown, index, expected) => {
  // For "BD" and index 5, the index is limited to 2, the card above is D, and the result is 4.
  expect(unfilteredDropIndex("X", index, "ABCDE".split(""), shown.split(""))).toBe(expected);
});
