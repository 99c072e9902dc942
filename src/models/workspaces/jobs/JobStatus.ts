import { defineRecord, field, flag, number, oneOf, text, type RecordOf } from "@/store/records";

/** What a job does. */
export const JobNamespace = {
  ARCHIVE_NOTIFICATIONS: "archive_notifications",
  TRELLO_DATA_IMPORT: "trello_data_import",
} as const;
export type JobNamespace = (typeof JobNamespace)[keyof typeof JobNamespace];

/** How far the service is with a long operation, which it splits into many small jobs. */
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

/** Whether something newer is known. */
export const isOutdated = ({ updatedAt = 0 }: JobStatus, known: JobStatus | undefined) =>
  updatedAt < (known?.updatedAt ?? 0);

export const isJobDone = ({ jobsSpawned, jobsDone = 0 }: JobStatus) =>
  jobsDone > 0 && jobsSpawned === jobsDone;

/** The first news of a job, also of one that is done and runs again. */
export const isJobStarting = ({ jobsSpawned, jobsDone }: JobStatus) =>
  jobsSpawned === 0 && jobsDone === 0;
