import type { FeedMessage } from "@/client/ActivityFeed";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter, ReconnectHandler } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { isNativeApp } from "@/platform/platformInfo";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { put, type Workflow } from "@/store/effects";
import { asObject } from "@/store/records";

const ControlCommandType = { RESTART_APP: "restart-app" } as const;

/** Handles a command to all clients. Web clients must reload their page after a new release. */
export function* onControlCommand({ data }: FeedMessage): Workflow {
  if (asObject(data)["type"] !== ControlCommandType.RESTART_APP || isNativeApp()) return;
  const refreshAppHumanMessage = createAlertContent(
    "information",
    i18n.t("We've got some exciting changes! App will be reloaded in a few seconds..."),
  );
  yield* put(popUpAlertsActions.onAddAlert(refreshAppHumanMessage, "app-upgrade", false));
  // Don't wait here. That would block the feed, and signing out would cancel the reload.
  setTimeout(() => AppEventEmitter.emit(AppEventType.APP_REFRESH), ReconnectHandler.refreshTimeout);
}
