import { defineActions } from "@/store/actions";
import { getMapOfRecords } from "@/store/lists";
import { parseEntities } from "@/store/records";
import { JobStatus } from "./JobStatus";

export const jobStatusActions = defineActions("JobStatusModel", {
  onInit: () => undefined,
  onFetchJobStatuses: (userId: string, organizationId: string) => ({ userId, organizationId }),
  onFetchJobStatusesSuccess: (jobStatuses: unknown) => ({
    jobStatusData: getMapOfRecords(parseEntities(jobStatuses), JobStatus.from),
  }),
  onUpdateJobStatusData: (jobStatus: unknown) => ({ jobStatus: JobStatus.from(jobStatus) }),
  onUpdateJobStatusDataSuccess: (jobStatus: JobStatus) => ({ jobStatus }),
});

export type JobStatusAction<Name extends keyof typeof jobStatusActions> = ReturnType<
  (typeof jobStatusActions)[Name]
>;
