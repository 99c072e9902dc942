import { defineRecord, field, flag, number, oneOf, text, type RecordOf } from "@/store/records";

/** Types of long operations that the service runs in the background. */
export const JobNamespace = {
  ARCHIVE_NOTIFICATIONS: "archive_notifications",
  TRELLO_DATA_IMPORT: "trello_data_import",
} as const;
export type JobNamespace = (typeof JobNamespace)[keyof typeof JobNamespace];

/** Progress of a long operation, which the service splits into many small jobs. */
export const JobStatus = defineRecord({
  id: field(text),
  userId: field(text),
  organizationId: field(text),
  namespace: field(oneOf(JobNamespace)),
  jobsSpawned: field(number),
  jobsDone: field(number),
  iterationCount: field(number),
  isFailed: field(flag),
  createdAt: field(number),
  updatedAt: field(number),
});
export type JobStatus = RecordOf<typeof JobStatus>;

/** Whether the stored status is newer than the received one. */
export const isJobStatusOutdated = ({ updatedAt = 0 }: JobStatus, stored: JobStatus | undefined) =>
  updatedAt < (stored?.updatedAt ?? 0);

export const isJobDone = ({ jobsSpawned, jobsDone = 0 }: JobStatus) =>
  jobsDone > 0 && jobsSpawned === jobsDone;

/**
 * Whether the operation has just started. A completed operation can start again under the same id.
 */
export const isJobStarting = ({ jobsSpawned, jobsDone }: JobStatus) =>
  jobsSpawned === 0 && jobsDone === 0;
