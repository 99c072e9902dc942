import type { FeedMessage } from "@/client/ActivityFeed";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter, ReconnectHandler } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { isNativeApp } from "@/platform/platformInfo";
import { createAlertSource, popUpAlertsActions } from "@/store/alerts/actions";
import { put, type Workflow } from "@/store/effects";
import { fieldsOf } from "@/store/records";

const ControlCommandType = { RESTART_APP: "restart-app" } as const;

/**
 * Handles a command that the service sends to all clients. After a new version is released, web
 * clients have to reload their page.
 */
export function* onControlCommand({ data }: FeedMessage): Workflow {
  if (fieldsOf(data)["type"] !== ControlCommandType.RESTART_APP || isNativeApp()) return;
  const refreshAppHumanMessage = createAlertSource(
    "information",
    i18n.t("We've got some exciting changes! App will be reloaded in a few seconds..."),
  );
  yield* put(popUpAlertsActions.onAddAlert(refreshAppHumanMessage, "app-upgrade", false));
  // Don't wait in this workflow. That would block the feed, and signing out would cancel the
  // reload.
  setTimeout(() => AppEventEmitter.emit(AppEventType.APP_REFRESH), ReconnectHandler.refreshTimeout);
}
