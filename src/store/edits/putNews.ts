import type { AnyAction } from "@/store/actions";
import { put, type Workflow } from "@/store/effects";
import { rememberNews } from "./news";

/** Puts what a write has brought into the store, so that no answer to an older question undoes it. */
export function* putNews(action: AnyAction): Workflow {
  rememberNews(action);
  yield* put(action);
}
