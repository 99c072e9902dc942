import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntries, putEntry } from "@/store/tables";
import { jobStatusActions } from "./actions";
import { isJobStatusOutdated, type JobStatus } from "./JobStatus";

/** Jobs of all workspaces that were opened since the web client started. */
export interface JobStatusState {
  readonly jobStatusData: Table<string, JobStatus>;
}

declare module "@/store/webState" {
  interface WebState {
    readonly JobStatusModel: JobStatusState;
  }
}

const initialState: JobStatusState = { jobStatusData: Table() };

export const jobStatusReducer = createReducer(initialState, (on) => {
  on(jobStatusActions.onUpdateJobStatusDataSuccess, (state, { payload: { jobStatus } }) =>
    change(state, {
      jobStatusData: putEntry(state.jobStatusData, jobStatus.id ?? "", jobStatus),
    }),
  );
  on(jobStatusActions.onFetchJobStatusesSuccess, (state, { payload }) => {
    const storedJobs = state.jobStatusData;
    // Ignore fetched statuses that are older than the stored ones. Otherwise, recent feed messages,
    // which are applied again after a fetch, would cause a second alert.
    const fetched = payload.jobStatusData.filter(
      (job, id) => !isJobStatusOutdated(job, storedJobs.get(id)),
    );
    return change(state, { jobStatusData: putEntries(storedJobs, fetched) });
  });
});
