import { Map as Table } from "immutable";
import type { EntityType } from "@/client/entityEnums";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { createReducer } from "@/store/createReducer";
import { monotonicTimestamp } from "@/store/time";
import { requestActions } from "./actions";
import { RequestStatus } from "./requestEnums";
import type { RequestId } from "./requestId";

/** State of all requests, by request id. */
export interface RequestState {
  readonly status: Table<RequestId, RequestStatus>;
  readonly data: Table<RequestId, unknown>;
  /** Last error of each request. It stays after a later success, so check the status first. */
  readonly error: Table<RequestId, unknown>;
  /** Number of times that a request was started. */
  readonly count: Table<RequestId, number>;
  /** Requests whose data is outdated. They are repeated when a view needs the data. */
  readonly dirty: readonly RequestId[];
  readonly timestamp: Table<RequestId, number>;
  /** Time when the user last lost access to a space or conversation, by its entity type and id. */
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
