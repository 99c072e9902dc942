import { i18n } from "@/i18n/i18nSetup";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { HumanMessageKind } from "@/store/results/actionResult";

/** Says why a link or a notification leads nowhere. */
export const denyAccessTo = (objectName: "space" | "task") =>
  popUpAlertsActions.onAddAlert(
    alertOf(
      HumanMessageKind.warning,
      i18n.t("You don't have necessary permision to access this {{objectName}}.", { objectName }),
    ),
    "space-permission-denied",
  );
