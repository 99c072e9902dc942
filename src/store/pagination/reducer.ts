import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "../app/actions";
import { createReducer } from "../createReducer";
import type { RequestId } from "../requests/requestId";
import { timestampNow } from "../time";
import { paginationActions, type Cursor } from "./actions";

export interface PaginationState {
  readonly page: Table<RequestId, Cursor>;
  /** When each cursor was stored. */
  readonly pageTimestamp: Table<RequestId, number>;
}

declare module "../rootState" {
  interface RootState {
    readonly PaginationModel: PaginationState;
  }
}

const initialState: PaginationState = { page: Table(), pageTimestamp: Table() };

export const paginationReducer = createReducer(initialState, (on) => {
  on(paginationActions.onSetPageLastNext, ({ page, pageTimestamp }, { pageId, lastPageNext }) => ({
    page: page.set(pageId, lastPageNext),
    pageTimestamp: pageTimestamp.set(pageId, timestampNow()),
  }));

  for (const reset of [
    paginationActions.onClearState,
    appActions.onCleanModels,
    onSignOutSuccess,
  ]) {
    on(reset, () => initialState);
  }
});
