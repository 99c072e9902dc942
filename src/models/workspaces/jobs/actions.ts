import { defineActions } from "@/store/actions";
import { getMapOfRecords } from "@/store/lists";
import { entitiesOf } from "@/store/records";
import { JobStatus } from "./JobStatus";

export const jobStatusActions = defineActions("JobStatusModel", {
  onInit: () => undefined,
  onFetchJobStatuses: (userId: string, organizationId: string) => ({ userId, organizationId }),
  onFetchJobStatusesSuccess: (jobStatuses: unknown) => ({
    jobStatusData: getMapOfRecords(entitiesOf(jobStatuses), JobStatus.from),
  }),
  onUpdateJobStatusData: (jobStatus: unknown) => ({ jobStatus: JobStatus.from(jobStatus) }),
  onUpdateJobStatusDataSuccess: (jobStatus: JobStatus) => ({ jobStatus }),
});

export type JobStatusAction<Name extends keyof typeof jobStatusActions> = ReturnType<
  (typeof jobStatusActions)[Name]
>;
