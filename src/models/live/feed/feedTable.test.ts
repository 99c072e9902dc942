import { EntityType, OperationType } from "@/client/entityEnums";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { getActionFromActivity } from "./feedTable";

/** Matches an empty id in JSON. Selectors would find its data while nothing is selected. */
const EMPTY_ID_PATTERN = /[{,]"(undefined)?":|\[(""|null)\]/;

test.each([
  ["any id", {}],
  ["an id in the body", { entityId: "x" }],
])("stores nothing under an empty id for feed messages without %s", (_what, ids) => {
  for (const entityType of Object.values(EntityType)) {
    for (const operation of Object.values(OperationType)) {
      const store = createStore(domainReducers, function* () {});
      const news = { type: "entity", entityType, operation, body: {}, ...ids };
      const action = getActionFromActivity(news);
      if (action) store.dispatch(action);
      const state = JSON.stringify(store.getState());
      expect([entityType, operation, EMPTY_ID_PATTERN.exec(state)]).toEqual([
        entityType,
        operation,
        null,
      ]);
    }
  }
});
