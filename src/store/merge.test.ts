import { Map as Table } from "immutable";
import { mergeDeepSkipUndefined, mergeIfExists, recordMergerFactory } from "./merge";

test("keeps the stored values of fields that are missing in an update", () => {
  const untouched = { name: "Two", color: "red", tags: ["a"] };
  const table = Table({
    one: { name: "One", color: "blue", details: { a: 1, b: 2 } },
    two: untouched,
  });
  const update = Table({
    one: { name: undefined, color: null, details: { b: 3 } },
    two: untouched,
  });
  const merged = mergeDeepSkipUndefined(table, update);
  expect(merged.get("one")).toEqual({ name: "One", color: null, details: { a: 1, b: 3 } });
  expect(merged.get("two")).toBe(untouched);
  expect(mergeDeepSkipUndefined(table, Table({ two: { name: "Two", tags: ["a"] } }))).toBe(table);

  const onlyNames = recordMergerFactory(["id", "name"]);
  const known = { name: "Old", color: "blue", isPrivate: undefined };
  expect(
    mergeDeepSkipUndefined(known, { name: "New", color: "red", isPrivate: true }, onlyNames),
  ).toEqual({ name: "New", color: "blue", isPrivate: true });

  expect(mergeIfExists(null, table)).toBeNull();
  expect(mergeIfExists(table, undefined)).toBe(table);
});
