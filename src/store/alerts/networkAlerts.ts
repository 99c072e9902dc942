import { i18n } from "@/i18n/i18nSetup";
import { HumanMessageKind } from "@/store/results/actionResult";
import { createAlertContent, popUpAlertsActions } from "./actions";

/** Creates the offline alert. It has no retry button, because the app retries by itself. */
export const createOfflineAlertAction = () =>
  createNetworkAlertAction(
    HumanMessageKind.warning,
    i18n.t("Your phone seems to be offline. We are trying to reconnect..."),
    "OfflineError",
  );

export const createReconnectingAlertAction = () =>
  createNetworkAlertAction(
    HumanMessageKind.information,
    i18n.t("Reconnecting..."),
    "app-refreshing",
  );

const createNetworkAlertAction = (kind: HumanMessageKind, text: string, id: string) =>
  popUpAlertsActions.onAddAlert({ ...createAlertContent(kind, text), topic: "network" }, id);
