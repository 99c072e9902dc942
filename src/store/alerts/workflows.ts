import { AppEventType } from "../../client/appEnums";
import { reportError } from "../../client/reportError";
import { AppEventEmitter } from "../../client/serviceContainer";
import { takeEvery, type Workflow } from "../effects";
import { popUpAlertsActions } from "./actions";

/** Hands every alert to the view that shows them. */
export function* popUpAlertsWorkflow(): Workflow {
  yield* takeEvery(popUpAlertsActions.onAddAlert, (action) => {
    try {
      AppEventEmitter.emit(AppEventType.ALERT, action);
    } catch (error) {
      reportError(error);
    }
  });
}
