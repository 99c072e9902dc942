import type { WebState } from "@/store/webState";
import { isJobDone, JobStatus } from "./JobStatus";

interface JobProps {
  readonly id: string;
}

const selectJobStatusDataDomain = (state: WebState) => state.JobStatusModel.jobStatusData;
const selectJobStatusData = (state: WebState, { id }: JobProps) =>
  selectJobStatusDataDomain(state).get(id);

export const jobStatusSelectors = {
  selectJobsDomain: (state: WebState) => state.JobStatusModel,
  selectJobStatusDataDomain,
  selectJobStatusData,
  selectJobIsDone: (state: WebState, props: JobProps) =>
    isJobDone(selectJobStatusData(state, props) ?? JobStatus.make()),
};
