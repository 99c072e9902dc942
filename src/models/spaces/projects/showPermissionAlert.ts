import { i18n } from "../../../i18n/i18nSetup";
import { popUpAlertsActions } from "../../../store/alerts/actions";
import { put, type Workflow } from "../../../store/effects";
import { NOT_ALLOWED } from "../../../store/requests/trackRequest";
import { createHumanMessage, HumanMessageKind } from "../../../store/results/actionResult";

/** Tells the person that they have no right to what they asked for. A tracked step ends with it. */
export function* showPermissionAlert(
  text = "You don't have permission to edit this space!",
): Workflow<typeof NOT_ALLOWED> {
  const humanMessage = createHumanMessage({ kind: HumanMessageKind.error, text: i18n.t(text) });
  yield* put(popUpAlertsActions.onAddAlert({ humanMessage }));
  return NOT_ALLOWED;
}
