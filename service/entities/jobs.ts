import type { JobNamespace } from "@/models/workspaces/jobs/JobStatus";

/** How far a long operation is that somebody has asked for. */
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
