import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { takeEvery, type Workflow } from "@/store/effects";
import { popUpAlertsActions } from "./actions";

/** Hands every alert to the view that shows them. */
export function* popUpAlertsWorkflow(): Workflow {
  yield* takeEvery(
    popUpAlertsActions.onAddAlert,
    (action) => void AppEventEmitter.emit(AppEventType.ALERT, action),
  );
}
