import { i18n } from "@/i18n/i18nSetup";
import { HumanMessageKind } from "@/store/results/actionResult";
import { createAlertSource, popUpAlertsActions } from "./actions";

/** Creates the offline alert. It has no retry button, because the app retries by itself. */
export const addOfflineAlert = () =>
  addNetworkAlert(
    HumanMessageKind.warning,
    i18n.t("Your phone seems to be offline. We are trying to reconnect..."),
    "OfflineError",
  );

export const addReconnectingAlert = () =>
  addNetworkAlert(HumanMessageKind.information, i18n.t("Reconnecting..."), "app-refreshing");

const addNetworkAlert = (kind: HumanMessageKind, text: string, id: string) =>
  popUpAlertsActions.onAddAlert({ ...createAlertSource(kind, text), topic: "network" }, id);
