import { i18n } from "@/i18n/i18nSetup";
import { HumanMessageKind } from "@/store/results/actionResult";
import { alertOf, popUpAlertsActions } from "./actions";

/** There is nothing for the person to do: what they change meanwhile is sent later. */
export function addOfflineAlert() {
  const text = i18n.t("Your phone seems to be offline. We are trying to reconnect...");
  return popUpAlertsActions.onAddAlert(alertOf(HumanMessageKind.warning, text), "OfflineError");
}
