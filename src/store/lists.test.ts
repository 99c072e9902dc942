import { Map as Table } from "immutable";
import { filterList, mergeLists, mergeObjectLists, pushUniqToList } from "./lists";

test("returns the same list object when a change has no effect", () => {
  const list = ["a", "b"];
  expect(mergeLists(list, ["b", "c"])).toEqual(["a", "b", "c"]);
  expect(mergeLists(undefined, list)).toEqual(list);
  expect(mergeLists(list, ["b"])).toBe(list);
  expect(mergeLists(["a", "a"], ["b"])).toEqual(list);
  expect(pushUniqToList(list, "b")).toBe(list);
  expect(filterList(list, "c")).toBe(list);
  expect(filterList(undefined, "a")).toBeNull();
  const table = Table({ one: list, two: ["x"] });
  expect(mergeObjectLists(table, Table({ one: ["c"] })).toObject()).toEqual({
    one: ["a", "b", "c"],
    two: ["x"],
  });
  expect(mergeObjectLists(table, Table({ one: ["a"] }))).toBe(table);
});
