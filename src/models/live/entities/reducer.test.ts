import type { EntityActivity } from "@/client/FeedActivity";
import { tasksActions } from "@/models/cards/tasks/actions";
import { entityReducer } from "./reducer";

test("returns the same state if the type of an entity is already stored", () => {
  const change = (name: string) =>
    tasksActions.onUpdateTaskData({ entityId: "c1", body: { id: "c1", name } } as EntityActivity);
  const state = entityReducer(undefined, change("Milk"));
  expect(state.entityTypes.toObject()).toEqual({ c1: "task" });
  expect(entityReducer(state, change("Bread"))).toBe(state);
});
