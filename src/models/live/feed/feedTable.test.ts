import { EntityType, OperationType } from "@/client/entityEnums";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { getActionFromActivity } from "./feedTable";

/** Keys and lists with an id that is none: selectors look there for whatever is not chosen yet. */
const EMPTY_ID = /[{,]"(undefined)?":|\[(""|null)\]/;

test.each([
  ["of what it is", {}],
  ["what has changed", { entityId: "x" }],
])("news that do not say %s are stored under no empty id", (_what, ids) => {
  for (const entityType of Object.values(EntityType)) {
    for (const operation of Object.values(OperationType)) {
      const store = createStore(domainReducers, function* () {});
      const news = { type: "entity", entityType, operation, body: {}, ...ids };
      const action = getActionFromActivity(news);
      if (action) store.dispatch(action);
      const state = JSON.stringify(store.getState());
      expect([entityType, operation, EMPTY_ID.exec(state)]).toEqual([entityType, operation, null]);
    }
  }
});
