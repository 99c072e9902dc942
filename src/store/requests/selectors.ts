import type { EntityType } from "@/client/entityEnums";
import type { ErrorParams } from "@/client/serviceErrors";
import type { RootState } from "@/store/rootState";
import type { RequestState } from "./reducer";
import { RequestStatus, ResponseCode } from "./requestEnums";
import {
  generateRequestId,
  isEntityContainedRequestRepetable,
  isRequestRepetable,
  type RequestId,
  type RequestObjectId,
} from "./requestId";
import type { RequestType } from "./requestType";

// These selectors are not memoized, because a cache would cost more than the lookup.

export interface RequestProps {
  readonly requestType: RequestType;
  readonly objectId?: RequestObjectId;
}

export interface ContainerProps {
  readonly containerType: EntityType;
  readonly containerId: string | null | undefined;
}

const selectRequestDomain = (state: RootState): RequestState => state.RequestModel;

const createTableSelector =
  <Name extends keyof RequestState>(name: Name) =>
  (state: RootState): RequestState[Name] =>
    state.RequestModel[name];

export const requestDomainSelectors = {
  selectRequestDomain,
  selectRequestStatusDomain: createTableSelector("status"),
  selectRequestDataDomain: createTableSelector("data"),
  selectRequestErrorDomain: createTableSelector("error"),
  selectRequestCountDomain: createTableSelector("count"),
  selectRequestDirtyDomain: createTableSelector("dirty"),
  selectRequestTimestampDomain: createTableSelector("timestamp"),
  selectContainerAccessLossTimestampDomain: createTableSelector("containerAccessLossTimestamp"),
};

const { LOADING, SUCCESS, FAILURE } = RequestStatus;
const refusalStatusCodes: readonly unknown[] = [
  ResponseCode.FORBIDDEN,
  ResponseCode.RESOURCE_NOT_FOUND,
];

/** Functions that read the state of one request by its id. */
export const requestGetters = {
  status: (state: RequestState, id: RequestId) => state.status.get(id),
  count: (state: RequestState, id: RequestId) => state.count.get(id, 0),
  isDirty: (state: RequestState, id: RequestId) => state.dirty.includes(id),
  isFinished: (state: RequestState, id: RequestId) =>
    [SUCCESS, FAILURE].some((status) => status === state.status.get(id)),
  isLoadingInitially: (state: RequestState, id: RequestId) =>
    state.status.get(id) === LOADING && state.count.get(id) === 1,
  isRepeatableIn: (
    state: RequestState,
    id: RequestId,
    { containerType, containerId }: ContainerProps,
  ) =>
    isEntityContainedRequestRepetable(
      state.status.get(id),
      state.dirty.includes(id),
      state.containerAccessLossTimestamp.get(containerType)?.get(containerId ?? ""),
      state.timestamp.get(id),
    ),
  errorStatusCode: (state: RequestState, id: RequestId) =>
    (state.error.get(id) as { params?: ErrorParams } | undefined)?.params?.statusCode,
  /** Whether the service has refused access, or has not found the object. */
  isRefused: (state: RequestState, id: RequestId): boolean =>
    state.status.get(id) === FAILURE &&
    refusalStatusCodes.includes(requestGetters.errorStatusCode(state, id)),
  /** Whether the request needs no retry, because the service has either accepted or refused it. */
  hasFinalResponse: (state: RequestState, id: RequestId): boolean =>
    state.status.get(id) === SUCCESS || requestGetters.isRefused(state, id),
};

const createRequestSelector =
  <Result>(read: (state: RequestState, id: RequestId) => Result) =>
  (state: RootState, { requestType, objectId }: RequestProps): Result =>
    read(state.RequestModel, generateRequestId(requestType, objectId));

const createStatusSelector = (status: RequestStatus) =>
  createRequestSelector((state, id) => state.status.get(id) === status);

export const requestSelectors = {
  selectRequestStatus: createRequestSelector(requestGetters.status),
  selectRequestData: createRequestSelector((state, id) => state.data.get(id)),
  selectRequestTimestamp: createRequestSelector((state, id) => state.timestamp.get(id)),
  selectRequestCount: createRequestSelector(requestGetters.count),
  selectIsRequestDirty: createRequestSelector(requestGetters.isDirty),
  selectRequestIsLoading: createStatusSelector(LOADING),
  selectRequestIsSuccess: createStatusSelector(SUCCESS),
  selectRequestIsFailure: createStatusSelector(FAILURE),
  selectRequestIsRefused: createRequestSelector(requestGetters.isRefused),
  selectRequestHasFinalResponse: createRequestSelector(requestGetters.hasFinalResponse),
  selectIsRequestFinished: createRequestSelector(requestGetters.isFinished),
  selectIsRequestNotFinishedInitially: createRequestSelector(
    (state, id) => !requestGetters.isFinished(state, id) && requestGetters.count(state, id) <= 1,
  ),
  selectRequestIsLoadingInitially: createRequestSelector(requestGetters.isLoadingInitially),
  isRequestRepeated: createRequestSelector((state, id) => requestGetters.count(state, id) > 1),
  selectIsRequestRepeatable: createRequestSelector((state, id) =>
    isRequestRepetable(state.status.get(id), requestGetters.isDirty(state, id)),
  ),
  selectRequestErrorStatusCode: createRequestSelector(requestGetters.errorStatusCode),
  selectIsForbiddenError: createRequestSelector(
    (state, id) => requestGetters.errorStatusCode(state, id) === ResponseCode.FORBIDDEN,
  ),

  selectContainerAccessLossTimestamps: (
    state: RootState,
    { containerType }: Pick<ContainerProps, "containerType">,
  ) => state.RequestModel.containerAccessLossTimestamp.get(containerType),
  selectContainerAccessLossTimestamp: (
    state: RootState,
    { containerType, containerId }: ContainerProps,
  ) => state.RequestModel.containerAccessLossTimestamp.get(containerType)?.get(containerId ?? ""),

  /** Like `selectIsRequestRepeatable`, but also true after the user lost access to the space. */
  selectIsEntityContainedRequestRepeatable: (
    state: RootState,
    { requestType, objectId, ...container }: RequestProps & ContainerProps,
  ) =>
    requestGetters.isRepeatableIn(
      state.RequestModel,
      generateRequestId(requestType, objectId),
      container,
    ),
};
