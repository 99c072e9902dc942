import { VendaroClient } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { createFailureAlert, createSuccessAlert } from "@/store/alerts/requestAlerts";
import { cps, put, select, takeEvery, type Workflow } from "@/store/effects";
import { trackFetch } from "@/store/requests/trackRequest";
import { valueEquals } from "@/store/valueEquals";
import { selectFromWebState } from "@/store/webState";
import { jobStatusActions, type JobStatusAction } from "./actions";
import {
  isJobDone,
  isJobStarting,
  isJobStatusOutdated,
  JobNamespace,
  type JobStatus,
} from "./JobStatus";
import { jobStatusSelectors } from "./webSelectors";

const { restApiClient } = VendaroClient;

/** Fetches the user's background jobs on the service, and shows an alert when one ends. */
export function* jobStatusWorkflows(): Workflow {
  yield* takeEvery(jobStatusActions.onInit, onInit);
  yield* takeEvery(jobStatusActions.onUpdateJobStatusData, onUpdateJobStatusData);
  yield* takeEvery(jobStatusActions.onFetchJobStatuses, onFetchJobStatuses);
}

function* onInit(): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  yield* put(jobStatusActions.onFetchJobStatuses(userId, organizationId));
}

function* onUpdateJobStatusData({
  payload: { jobStatus },
}: JobStatusAction<"onUpdateJobStatusData">): Workflow {
  const { id = "", namespace, isFailed } = jobStatus;
  const storedJob = yield* selectFromWebState(jobStatusSelectors.selectJobStatusData, { id });
  if (storedJob && isAlreadyHandled(jobStatus, storedJob)) return;
  const wasDone = yield* selectFromWebState(jobStatusSelectors.selectJobIsDone, { id });
  if (wasDone && !isJobStarting(jobStatus)) return;
  if (namespace === JobNamespace.ARCHIVE_NOTIFICATIONS) {
    if (isFailed) yield* createFailureAlert("archiveUserInOrganizationNotifications");
    else if (isJobDone(jobStatus))
      yield* createSuccessAlert("archiveUserInOrganizationNotificationsSuccess");
  }
  yield* put(jobStatusActions.onUpdateJobStatusDataSuccess(jobStatus));
}

/** Whether this status was already handled. Recent messages are applied again after a fetch. */
const isAlreadyHandled = (received: JobStatus, stored: JobStatus) =>
  valueEquals(received, stored) || isJobStatusOutdated(received, stored);

function* onFetchJobStatuses({ payload }: JobStatusAction<"onFetchJobStatuses">): Workflow {
  const { userId, organizationId } = payload;
  const requestType = "getUserInOrganizationJobStatuses";
  yield* trackFetch(
    requestType,
    [userId, organizationId],
    function* () {
      const jobs = yield* cps(restApiClient[requestType], organizationId);
      yield* put(jobStatusActions.onFetchJobStatusesSuccess(jobs));
    },
    { data: payload },
  );
}
