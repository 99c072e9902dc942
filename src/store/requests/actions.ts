import type { EntityType } from "@/client/entityEnums";
import { defineActions, withoutDelay } from "@/store/actions";
import type { RequestStatus } from "./requestEnums";
import { generateRequestId, type RequestId, type RequestObjectId } from "./requestId";
import type { RequestType } from "./requestType";

export interface StatusDetails {
  /** What made the request fail; without it a failure raises no alert. */
  readonly error?: unknown;
  readonly data?: unknown;
  readonly showAlert?: boolean;
  /** Views learn of the status at once. */
  readonly isBatchDisabled?: boolean;
}

const actions = defineActions("RequestModel", {
  onSetRequestStatus: (
    requestType: RequestType,
    objectId: RequestObjectId,
    status: RequestStatus,
    { isBatchDisabled: _, ...details }: StatusDetails = {},
  ) => ({ id: generateRequestId(requestType, objectId), requestType, status, ...details }),
  /** Marks all requests so far: whoever asks for their data next fetches it again. */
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
const setStatusAtOnce = withoutDelay(setStatus);

export const requestActions = {
  ...actions,
  onSetRequestStatus: Object.assign(
    (...args: Parameters<typeof setStatus>) =>
      args[3]?.isBatchDisabled ? setStatusAtOnce(...args) : setStatus(...args),
    { type: setStatus.type },
  ),
};
