/*
 * Runs history actions through the real reducer and reads the result back through the selectors,
 * so action creators, reducer, type lookup and selectors are tested together. One table covers
 * which entries chats show, and the last test covers fetching the same page twice. Each state is
 * built from scratch.
 */
import type { AnyAction } from "@/store/actions";
import type { RootState } from "@/store/rootState";
import { activitiesActions } from "./actions";
import { activitiesReducer } from "./reducer";
import { activitiesSelectors } from "./selectors";

/**
 * Passing undefined makes the reducer supply its initial state. The result has just this one
 * slice, hence the cast.
 */
const stateAfter = (...actions: readonly AnyAction[]) =>
  ({
    ActivitiesModel: actions.reduce(activitiesReducer, activitiesReducer(undefined, { type: "" })),
  }) as RootState;

const changed = (propertyName: string) => ({ activityId: "a", propertyName, old: 1, new: 2 });

// "remove project people" has a type, but not one that chats show, so it gives null just like "add
// task_list user", which has no type.
test.each([
  ["create", "project", "task", [], "TASK_CREATED"],
  ["add", "task", "user", [], "TASK_ASSIGNEE_ADDED"],
  ["add", "task_list", "user", [], null],
  ["remove", "task", "user", [], "TASK_ASSIGNEE_REMOVED"],
  ["remove", "project", "people", [], null],
  ["modify", "project", "task", ["status", "name"], ["TASK_STATUS_CHANGED", null]],
  ["modify", "project", "task", ["name"], [null]],
  ["modify", "project", "task", [], null],
])(
  "chats show a history entry (operation %s, container %s, object %s, changed properties %j) as %j",
  (type, containerType, targetType, props, shown) => {
    const body = { containerId: "s", targetId: "c", createdAt: 5, type, containerType, targetType };
    const state = stateAfter(
      activitiesActions.onCreateActivityData("a", { ...body, changedProps: props.map(changed) }),
    );
    expect(activitiesSelectors.selectFilteredActivityTypes(state, { activityId: "a" })).toEqual(
      shown,
    );
    // One visible property is enough: the status change makes the entry visible although the name
    // change next to it gives null.
    const isVisible = [shown].flat().some(Boolean);
    for (const objectId of ["s", "c"]) {
      const times = activitiesSelectors.selectFilteredObjectActivityTimestamps(state, { objectId });
      expect(times.toObject()).toEqual(isVisible ? { a: 5 } : {});
    }
  },
);

test("does not change the state when the same page of a history is fetched again", () => {
  const page = [
    activitiesActions.onBatchActivitiesData([{ id: "a", containerId: "s" }], { a: "c" }),
    activitiesActions.onBatchActivitiesChangedProps(["name", "status", "name"].map(changed)),
  ];
  const state = stateAfter(...page).ActivitiesModel;
  expect(state.activitiesData.get("a")?.objectId).toBe("c");
  expect(state.activitiesChangedProps.get("a")).toHaveLength(2);
  // The comparison is by identity, so the reducer must return the same state object, not an equal
  // copy.
  expect(page.reduce<typeof state>(activitiesReducer, state)).toBe(state);
});
