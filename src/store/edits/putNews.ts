import type { AnyAction } from "@/store/actions";
import { put, type Workflow } from "@/store/effects";
import { rememberNews } from "./recentChanges";

/** Stores the result of a write. A late response to an earlier fetch can't revert this result. */
export function* putNews(action: AnyAction): Workflow {
  rememberNews(action);
  yield* put(action);
}
