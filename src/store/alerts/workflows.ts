import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { takeEvery, type Workflow } from "@/store/effects";
import { popUpAlertsActions } from "./actions";

/** Sends each new alert to the view that shows alerts. */
export function* popUpAlertsWorkflow(): Workflow {
  yield* takeEvery(
    popUpAlertsActions.onAddAlert,
    (action) => void AppEventEmitter.emit(AppEventType.ALERT, action),
  );
}
