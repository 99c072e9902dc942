import type { AnyAction } from "@/store/actions";
import { put, type Workflow } from "@/store/effects";
import { rememberChange } from "./recentChanges";

/** Stores the result of a write. A late response to an earlier fetch can't revert this result. */
export function* putWriteResult(action: AnyAction): Workflow {
  rememberChange(action);
  yield* put(action);
}
