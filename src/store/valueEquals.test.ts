import { Map as Table, OrderedMap, Set as IdSet } from "immutable";
import { valueEquals } from "./valueEquals";

test.each([
  ["equal records as equal", { a: { b: 1 } }, { a: { b: 1 } }, true],
  ["records with different values as different", { a: { b: 1 } }, { a: { b: 2 } }, false],
  ["records with different keys as different", { a: undefined }, { b: undefined }, false],
  ["NaN and NaN as equal", NaN, NaN, true],
  ["0 and -0 as equal", 0, -0, true],
  ["maps in any order as equal", Table({ a: [1], b: [2] }), Table({ b: [2], a: [1] }), true],
  [
    "ordered maps with different orders as different",
    OrderedMap({ a: 1, b: 2 }),
    OrderedMap({ b: 2, a: 1 }),
    false,
  ],
  ["a map and an ordered map as different", Table({ a: 1 }), OrderedMap({ a: 1 }), false],
  ["arrays of different lengths as different", [1], [1, 2], false],
  ["native sets with different elements as different", new Set([1]), new Set([2]), false],
  ["sets in any order as equal", IdSet(["a", "b"]), IdSet(["b", "a"]), true],
])("treats %s", (_name, a, b, equal) => {
  expect(valueEquals(a, b)).toBe(equal);
});
