import { i18n } from "@/i18n/i18nSetup";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { HumanMessageKind } from "@/store/results/actionResult";

/** Creates the alert for a link or notification whose target the user is not allowed to open. */
export const createAccessDeniedAction = (objectName: "space" | "task") =>
  popUpAlertsActions.onAddAlert(
    createAlertContent(
      HumanMessageKind.warning,
      i18n.t("You don't have necessary permision to access this {{objectName}}.", { objectName }),
    ),
    "space-permission-denied",
  );
