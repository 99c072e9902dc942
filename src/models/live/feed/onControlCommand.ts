import type { FeedMessage } from "@/client/ActivityFeed";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter, ReconnectHandler } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { isNativeApp } from "@/platform/platformInfo";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { put, type Workflow } from "@/store/effects";
import { fieldsOf } from "@/store/records";

const ControlCommandType = { RESTART_APP: "restart-app" } as const;

/** What the service tells all clients to do. A new version asks web clients to load it. */
export function* onControlCommand({ data }: FeedMessage): Workflow {
  if (fieldsOf(data)["type"] !== ControlCommandType.RESTART_APP || isNativeApp()) return;
  const refreshAppHumanMessage = alertOf(
    "information",
    i18n.t("We've got some exciting changes! App will be reloaded in a few seconds..."),
  );
  yield* put(popUpAlertsActions.onAddAlert(refreshAppHumanMessage, "app-upgrade", false));
  // Not a wait of this workflow: that would hold up the feed, and end with a sign-out.
  setTimeout(() => AppEventEmitter.emit(AppEventType.APP_REFRESH), ReconnectHandler.refreshTimeout);
}
