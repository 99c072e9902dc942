import type { JobNamespace } from "@/models/workspaces/jobs/JobStatus";

/** Progress of a long operation that a user has started. */
export interface JobStatus {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly namespace: JobNamespace;
  readonly jobsSpawned: number;
  readonly jobsDone: number;
  readonly isFailed: boolean;
  readonly createdAt: number;
  readonly updatedAt: number;
}
