import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { createReducer } from "@/store/createReducer";
import type { RequestId } from "@/store/requests/requestId";
import { monotonicTimestamp } from "@/store/time";
import { paginationActions, type Cursor } from "./actions";

export interface PaginationState {
  readonly page: Table<RequestId, Cursor>;
  /** Time when each cursor was stored. */
  readonly pageTimestamp: Table<RequestId, number>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly PaginationModel: PaginationState;
  }
}

const initialState: PaginationState = { page: Table(), pageTimestamp: Table() };

export const paginationReducer = createReducer(initialState, (on) => {
  on(paginationActions.onSetPageLastNext, ({ page, pageTimestamp }, { pageId, lastPageNext }) => ({
    page: page.set(pageId, lastPageNext),
    pageTimestamp: pageTimestamp.set(pageId, monotonicTimestamp()),
  }));

  for (const reset of [
    paginationActions.onClearState,
    appActions.onCleanModels,
    onSignOutSuccess,
  ]) {
    on(reset, () => initialState);
  }
});
