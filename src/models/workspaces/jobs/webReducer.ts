import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntries, putEntry } from "@/store/tables";
import { jobStatusActions } from "./actions";
import type { JobStatus } from "./JobStatus";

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
  on(jobStatusActions.onFetchJobStatusesSuccess, (state, { payload }) =>
    change(state, { jobStatusData: putEntries(state.jobStatusData, payload.jobStatusData) }),
  );
});
