import { i18n } from "@/i18n/i18nSetup";
import { createAlertSource, popUpAlertsActions } from "@/store/alerts/actions";
import { HumanMessageKind } from "@/store/results/actionResult";

/** Creates the alert for a link or notification whose target the user is not allowed to open. */
export const denyAccessTo = (objectName: "space" | "task") =>
  popUpAlertsActions.onAddAlert(
    createAlertSource(
      HumanMessageKind.warning,
      i18n.t("You don't have necessary permision to access this {{objectName}}.", { objectName }),
    ),
    "space-permission-denied",
  );
