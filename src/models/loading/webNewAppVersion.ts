import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { appVersion } from "@/platform/appVersion";
import { AlertAction, createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { AppPlatform, type appActions } from "@/store/app/actions";
import { cps, put, type Workflow } from "@/store/effects";
import { asObject } from "@/store/records";

// Only the web client needs this: its page must be reloaded to get a new version.

const { restApiClient } = VendaroClient;

export function* onCheckFrontendAppVersion(): Workflow {
  try {
    const { versionCode } = asObject(yield* cps(restApiClient.getAppVersion, AppPlatform.WEB));
    if (isAppVersionCodeNewerThanCurrent(versionCode)) yield* showNewAppVersionAvailablePopUp();
  } catch (error) {
    reportError(error);
  }
}

export function* onReceiveNewAppVersion({
  payload: { entity },
}: ReturnType<typeof appActions.onReceiveNewAppVersion>): Workflow {
  const { appVersionCode } = asObject(entity);
  if (isAppVersionCodeNewerThanCurrent(appVersionCode)) yield* showNewAppVersionAvailablePopUp();
}

const showNewAppVersionAvailablePopUp = () =>
  put(
    popUpAlertsActions.onAddAlert(
      createAlertContent(
        "information",
        i18n.t(
          "We've got some exciting changes! Please reload our app to have the latest features and bugfixes.",
        ),
      ),
      "app-upgrade",
      false,
      [AlertAction.refreshPage, AlertAction.close],
    ),
  );

/** Compares each part as a number, so that "1.10.0" is newer than "1.9.0". */
const isAppVersionCodeNewerThanCurrent = (versionCode: unknown): boolean =>
  (typeof versionCode === "string" || typeof versionCode === "number") &&
  String(versionCode).localeCompare(appVersion ?? "", "en", { numeric: true }) > 0;
