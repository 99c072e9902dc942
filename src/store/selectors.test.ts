import { Map as Table } from "immutable";
import type { RootState } from "./rootState";
import { createKeyedSelector, makeSelectorCacheKey } from "./selectors";

test("creates a selector's cache key from the named props", () => {
  const key = makeSelectorCacheKey;
  expect(key({ modalType: "X" }, ["modalType", "property"])).toBe("X:");
  expect(key({ ids: ["a", null, "b"], isOpen: false, count: 0 }, ["ids", "isOpen", "count"])).toBe(
    "a::b:false:0",
  );
  expect(() => key({}, [])).toThrow("Missing acceptedParams argument");
});

test("returns the previous object when a selector's new result is equal", () => {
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
