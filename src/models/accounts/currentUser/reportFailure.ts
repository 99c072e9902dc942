import { reportError } from "@/client/reportError";
import type { AnyAction } from "@/store/actions";
import { put, type Workflow } from "@/store/effects";
import type { ActionResult } from "@/store/results/actionResult";
import { createActionResult } from "@/store/results/createActionResult";

/**
 * Reports the error, and dispatches the failure action for the screen that waits for the operation.
 */
export function* reportOperationFailure(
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
