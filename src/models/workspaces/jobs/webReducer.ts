import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntries, putEntry } from "@/store/tables";
import { jobStatusActions } from "./actions";
import { isOutdated, type JobStatus } from "./JobStatus";

/** The jobs of every workspace that was opened since the start. Nothing resets them. */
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
    const known = state.jobStatusData;
    // Else the feed's news, which come once more after a fetch, would be told again.
    const fetched = payload.jobStatusData.filter((job, id) => !isOutdated(job, known.get(id)));
    return change(state, { jobStatusData: putEntries(known, fetched) });
  });
});
