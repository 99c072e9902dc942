import { Map as Table } from "immutable";
import type { EntityType } from "@/client/entityEnums";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { createReducer } from "@/store/createReducer";
import { entityHistoryActions, type EntityHistory } from "./actions";

export interface EntityHistoryState {
  readonly entityHistory: Table<EntityType, Table<string, EntityHistory>>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly EntityHistoryModel: EntityHistoryState;
  }
}

const initialState: EntityHistoryState = { entityHistory: Table() };

export const entityHistoryReducer = createReducer(initialState, (on) => {
  on(
    entityHistoryActions.onSetEntityHistory,
    ({ entityHistory }, { payload: { entityType, entityId, history } }) => ({
      entityHistory: entityHistory.setIn([entityType, entityId], history),
    }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});
