import { Map as Table, OrderedMap, Set as IdSet } from "immutable";
import { valueEquals } from "./valueEquals";

test.each([
  ["records", { a: { b: 1 } }, { a: { b: 1 } }, true],
  ["other values", { a: { b: 1 } }, { a: { b: 2 } }, false],
  ["an absent field", { a: undefined }, { b: undefined }, false],
  ["no numbers", NaN, NaN, true],
  ["zeros", 0, -0, true],
  ["tables", Table({ a: [1], b: [2] }), Table({ b: [2], a: [1] }), true],
  ["tables in another order", OrderedMap({ a: 1, b: 2 }), OrderedMap({ b: 2, a: 1 }), false],
  ["a table and an ordered one", Table({ a: 1 }), OrderedMap({ a: 1 }), false],
  ["lists of another length", [1], [1, 2], false],
  ["native sets", new Set([1]), new Set([2]), false],
  ["sets", IdSet(["a", "b"]), IdSet(["b", "a"]), true],
])("compares %s by value", (_name, a, b, equal) => {
  expect(valueEquals(a, b)).toBe(equal);
});
