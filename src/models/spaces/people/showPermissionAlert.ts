import { i18n } from "@/i18n/i18nSetup";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { put, type Workflow } from "@/store/effects";
import { NOT_ALLOWED } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";

export const CREATE_SPACE_REFUSAL = "You don't have permission to create a space!";

export const permissionAlert = (text: string) =>
  popUpAlertsActions.onAddAlert(alertOf(HumanMessageKind.error, i18n.t(text)));

/** Tells the person that they have no right to what they asked for. A tracked step ends with it. */
export function* showPermissionAlert(
  text = "You don't have permission to edit this space!",
): Workflow<typeof NOT_ALLOWED> {
  yield* put(permissionAlert(text));
  return NOT_ALLOWED;
}
