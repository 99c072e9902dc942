import { Map as Table, OrderedMap, Set as IdSet } from "immutable";
import { generateConversationId } from "./ids";
import { makeObjectKeyPressId } from "./keys";
import { filterList, mergeLists, mergeObjectLists, pushUniqToList } from "./lists";
import { mergeDeepSkipUndefined, mergeIfExists, recordMergerFactory } from "./merge";
import type { RootState } from "./rootState";
import { createKeyedSelector, makeSelectorCacheKey } from "./selectors";
import { dateAsEpoch } from "./time";
import { valueEquals } from "./valueEquals";

test("lists keep their order, and the very same list where nothing changes", () => {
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

test("a merge keeps what the update lacks, and the very same objects where nothing changes", () => {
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

test.each([
  ["records", { a: { b: 1 } }, { a: { b: 1 } }, true],
  ["other values", { a: { b: 1 } }, { a: { b: 2 } }, false],
  ["an absent field", { a: undefined }, { b: undefined }, false],
  ["no numbers", NaN, NaN, true],
  ["zeros", 0, -0, true],
  ["tables", Table({ a: [1], b: [2] }), Table({ b: [2], a: [1] }), true],
  ["tables in another order", OrderedMap({ a: 1, b: 2 }), OrderedMap({ b: 2, a: 1 }), false],
  ["a table and an ordered one", Table({ a: 1 }), OrderedMap({ a: 1 }), false],
  ["sets", IdSet(["a", "b"]), IdSet(["b", "a"]), true],
])("compares %s by value", (_name, a, b, equal) => {
  expect(valueEquals(a, b)).toBe(equal);
});

test("a selector key joins the named properties", () => {
  const key = makeSelectorCacheKey;
  expect(key({ modalType: "X" }, ["modalType", "property"])).toBe("X:");
  expect(key({ ids: ["a", null, "b"], isOpen: false, count: 0 }, ["ids", "isOpen", "count"])).toBe(
    "a::b:false:0",
  );
  expect(() => key({}, [])).toThrow("Missing acceptedParams argument");
});

test("selectors give their previous result while it stays equal", () => {
  type State = { readonly names: Table<string, string> };
  const selectNames = (state: RootState) => (state as unknown as State).names;
  const stateWith = (names: object) => ({ names: Table(names) }) as unknown as RootState;
  const selectName = createKeyedSelector(
    ["id"],
    [selectNames, (_state: RootState, { id }: { id: string }) => id],
    (names, id) => ({ name: names.get(id) }),
  );
  const state = stateWith({ a: "Anna", b: "Bob" });
  const anna = selectName(state, { id: "a" });
  expect(selectName(state, { id: "b" })).toEqual({ name: "Bob" });
  expect(selectName(state, { id: "a" })).toBe(anna);
  expect(selectName(stateWith({ a: "Anna", b: "Rob" }), { id: "a" })).toBe(anna);
});

test("ids and keys made of several parts are the same on every phone", () => {
  const ofBoth = generateConversationId(["b", "a", "b"], "w");
  expect(ofBoth).toBe("9882a17e-1134-537d-bb3b-580a9a8a2c6d");
  expect(generateConversationId(["a", "b"], "w")).toBe(ofBoth);
  expect(makeObjectKeyPressId("c1", undefined)).toBe("messageKeypress::c1::");
});

test("a missing date is now, and so is 0", () => {
  jest.useFakeTimers({ now: 5000 });
  expect([null, 0, ""].map((date) => dateAsEpoch(date))).toEqual([5000, 5000, 5000]);
  expect(dateAsEpoch("1970-01-01T00:00:01Z")).toBe(1000);
});
