import { randomUUID } from "node:crypto";
import type { JobStatus } from "./entities";
import type { Call } from "./routing";

/** Tells the person that a long operation is done: here, none takes any time. */
export function recordJob(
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
