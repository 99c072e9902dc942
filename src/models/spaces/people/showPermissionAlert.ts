import { i18n } from "@/i18n/i18nSetup";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { put, type Workflow } from "@/store/effects";
import { NOT_ALLOWED } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";

export const CREATE_SPACE_DENIED_TEXT = "You don't have permission to create a space!";

export const createPermissionAlertAction = (text: string) =>
  popUpAlertsActions.onAddAlert(createAlertContent(HumanMessageKind.error, i18n.t(text)));

/**
 * Shows an alert that the user lacks a permission. Call it in the step of a `trackRequest`, and
 * return its result from the step, so that the request does not count as failed.
 */
export function* showPermissionAlert(
  text = "You don't have permission to edit this space!",
): Workflow<typeof NOT_ALLOWED> {
  yield* put(createPermissionAlertAction(text));
  return NOT_ALLOWED;
}
