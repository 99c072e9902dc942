import { i18n } from "@/i18n/i18nSetup";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { put, type Workflow } from "@/store/effects";
import { NOT_ALLOWED } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";

/** Tells the person that they have no right to what they asked for. A tracked step ends with it. */
export function* showPermissionAlert(
  text = "You don't have permission to edit this space!",
): Workflow<typeof NOT_ALLOWED> {
  yield* put(popUpAlertsActions.onAddAlert(alertOf(HumanMessageKind.error, i18n.t(text))));
  return NOT_ALLOWED;
}
