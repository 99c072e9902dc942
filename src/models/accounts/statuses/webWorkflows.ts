import { VendaroClient } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { send } from "@/store/edits/edit";
import { cps, put, select, takeLatest, type Workflow } from "@/store/effects";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { usersStatusActions } from "./actions";
import { UserStatus } from "./UserStatus";

const { restApiClient } = VendaroClient;

export function* usersStatusWorkflows(): Workflow {
  yield* takeLatest(usersStatusActions.onInit, onFetchOrganizationUserStatuses);
  yield* takeLatest(usersStatusActions.onSetUserStatus, onSetUserStatus);
  yield* takeLatest(usersStatusActions.onRemoveUserStatus, onRemoveUserStatus);
}

function* onFetchOrganizationUserStatuses(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch("getOrganizationUserStatuses", organizationId, function* () {
    const statuses = yield* cps(restApiClient.getOrganizationUserStatuses, organizationId);
    yield* put(usersStatusActions.onBatchUserStatusData(statuses));
  });
}

function* onSetUserStatus({
  payload: fields,
}: ReturnType<typeof usersStatusActions.onSetUserStatus>): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest("setUserStatus", userId, function* () {
    const status = { ...fields, userId, organizationId };
    const response = yield* send(restApiClient.setUserStatus, organizationId, status);
    yield* put(usersStatusActions.onSetUserStatusSuccess(UserStatus.from(response)));
  });
}

/** The store keeps the status until the feed reports the removal. */
function* onRemoveUserStatus(): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest("deleteUserStatus", userId, function* () {
    yield* send(restApiClient.deleteUserStatus, organizationId);
  });
}
