import { Map as Table, OrderedMap, Set as IdSet } from "immutable";
import { valueEquals } from "./valueEquals";

test.each([
  ["records", { a: { b: 1 } }, { a: { b: 1 } }, true],
  ["records with different values", { a: { b: 1 } }, { a: { b: 2 } }, false],
  ["records with different keys", { a: undefined }, { b: undefined }, false],
  ["NaN", NaN, NaN, true],
  ["positive and negative zero", 0, -0, true],
  ["maps", Table({ a: [1], b: [2] }), Table({ b: [2], a: [1] }), true],
  [
    "ordered maps with different orders",
    OrderedMap({ a: 1, b: 2 }),
    OrderedMap({ b: 2, a: 1 }),
    false,
  ],
  ["a map and an ordered map", Table({ a: 1 }), OrderedMap({ a: 1 }), false],
  ["arrays of different lengths", [1], [1, 2], false],
  ["native sets", new Set([1]), new Set([2]), false],
  ["sets", IdSet(["a", "b"]), IdSet(["b", "a"]), true],
])("compares %s by value", (_name, a, b, equal) => {
  expect(valueEquals(a, b)).toBe(equal);
});
