import { randomUUID } from "node:crypto";
import type { JobStatus } from "./entities";
import type { Call } from "./routing";

/** Stores a long operation as finished, because this local service runs it immediately. */
export function recordFinishedJob(
  { data, person, params }: Call<"organizationId">,
  namespace: JobStatus["namespace"],
  jobsDone: number,
) {
  const time = Date.now();
  data.insert("jobStatus", {
    id: randomUUID(),
    userId: person.id,
    organizationId: params.organizationId,
    namespace,
    jobsSpawned: jobsDone,
    jobsDone,
    isFailed: false,
    createdAt: time,
    updatedAt: time,
  });
}
