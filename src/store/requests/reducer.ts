import { Map as Table } from "immutable";
import type { EntityType } from "@/client/entityEnums";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { createReducer } from "@/store/createReducer";
import { monotonicTimestamp } from "@/store/time";
import { requestActions } from "./actions";
import { RequestStatus } from "./requestEnums";
import type { RequestId } from "./requestId";

/** What became of each request; every table has the request's id as its key. */
export interface RequestState {
  readonly status: Table<RequestId, RequestStatus>;
  readonly data: Table<RequestId, unknown>;
  /** Stays when the request succeeds later. */
  readonly error: Table<RequestId, unknown>;
  /** How often the request was started. */
  readonly count: Table<RequestId, number>;
  /** The requests to do again, although they succeeded. */
  readonly dirty: readonly RequestId[];
  readonly timestamp: Table<RequestId, number>;
  /** When the person lost access to a container, by its type and id. */
  readonly containerAccessLossTimestamp: Table<EntityType, Table<string, number>>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly RequestModel: RequestState;
  }
}

const initialState: RequestState = {
  status: Table(),
  data: Table(),
  error: Table(),
  count: Table(),
  dirty: [],
  timestamp: Table(),
  containerAccessLossTimestamp: Table(),
};

export const requestReducer = createReducer(initialState, (on) => {
  on(requestActions.onSetRequestStatus, (state, { payload }) => {
    const { id, status, error, data } = payload;
    const isStarted = status === RequestStatus.LOADING;
    return {
      ...state,
      status: state.status.set(id, status),
      data: state.data.set(id, data),
      error: error === undefined ? state.error : state.error.set(id, error),
      count: isStarted ? state.count.update(id, 0, (count) => count + 1) : state.count,
      dirty:
        isStarted && state.dirty.includes(id)
          ? state.dirty.filter((other) => other !== id)
          : state.dirty,
      timestamp: state.timestamp.set(id, monotonicTimestamp()),
    };
  });

  on(requestActions.onSetDirtyRequests, (state) => ({
    ...state,
    dirty: [...state.status.keys()],
  }));
  on(requestActions.onSetIsRequestDirty, (state, { payload }) => ({
    ...state,
    dirty: [...state.dirty, payload.requestId],
  }));

  on(requestActions.onSetContainerAccessLossTimestamp, (state, { payload }) => ({
    ...state,
    containerAccessLossTimestamp: state.containerAccessLossTimestamp.setIn(
      [payload.containerType, payload.containerId],
      payload.timestamp,
    ),
  }));

  for (const reset of [appActions.onCleanModels, onSignOutSuccess, requestActions.onClearState]) {
    on(reset, () => initialState);
  }
});
