import { reportError } from "@/client/reportError";
import type { AnyAction } from "@/store/actions";
import { put, type Workflow } from "@/store/effects";
import type { ActionResult } from "@/store/results/actionResult";
import { createActionResult } from "@/store/results/createActionResult";

/** Reports why an operation has failed, and tells the screen that waits for its end. */
export function* reportFailure(
  onFailure: (result: ActionResult) => AnyAction,
  code: string,
  error: unknown,
  extra?: object,
): Workflow<ActionResult> {
  reportError(error, extra);
  const result = createActionResult({ code, error });
  yield* put(onFailure(result));
  return result;
}
