import type { EntityType } from "@/client/entityEnums";
import { defineActions, withImmediateViewUpdate } from "@/store/actions";
import type { RequestStatus } from "./requestEnums";
import { generateRequestId, type RequestId, type RequestObjectId } from "./requestId";
import type { RequestType } from "./requestType";

export interface StatusDetails {
  /** Error of a failed request. If it is missing, no alert appears. */
  readonly error?: unknown;
  readonly data?: unknown;
  readonly showAlert?: boolean;
  /** Whether views are notified immediately, not after 100 ms. */
  readonly isBatchDisabled?: boolean;
}

const actions = defineActions("RequestModel", {
  onSetRequestStatus: (
    requestType: RequestType,
    objectId: RequestObjectId,
    status: RequestStatus,
    { isBatchDisabled: _, ...details }: StatusDetails = {},
  ) => ({ id: generateRequestId(requestType, objectId), requestType, status, ...details }),
  /** Marks all earlier requests as outdated. They are repeated when a view needs their data. */
  onSetDirtyRequests: () => undefined,
  onSetIsRequestDirty: (requestId: RequestId) => ({ requestId }),
  onSetContainerAccessLossTimestamp: (
    containerType: EntityType,
    containerId: string,
    timestamp: number,
  ) => ({ containerType, containerId, timestamp }),
  onClearState: () => undefined,
});

const setStatus = actions.onSetRequestStatus;
const setStatusImmediately = withImmediateViewUpdate(setStatus);

export const requestActions = {
  ...actions,
  onSetRequestStatus: Object.assign(
    (...args: Parameters<typeof setStatus>) =>
      args[3]?.isBatchDisabled ? setStatusImmediately(...args) : setStatus(...args),
    { type: setStatus.type },
  ),
};
