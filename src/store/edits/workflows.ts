import { eventChannel } from "redux-saga";
import { AppEventType } from "@/client/appEnums";
import { reportError } from "@/client/reportError";
import { AppEventEmitter } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { onAppState } from "@/platform/appState";
import { onSignInOnOtherPage } from "@/platform/otherPages";
import { onRetrySignal } from "@/platform/retrySignal";
import type { AnyAction } from "@/store/actions";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { createOfflineAlertAction } from "@/store/alerts/networkAlerts";
import { appActions } from "@/store/app/actions";
import { put, takeEvery, takeFrom, type Workflow } from "@/store/effects";
import { HumanMessageKind } from "@/store/results/actionResult";
import { editsActions } from "./actions";
import { clearRecentChanges, getBufferedChanges, markEditAsNewest } from "./recentChanges";
import { outbox } from "./outbox";

/** Connects the outbox to the store and to app events while a user is signed in. */
export function* editsWorkflows(): Workflow {
  const channel = eventChannel<AnyAction>((emit) => {
    outbox.onConnectionLostChange = (isLost) => {
      emit(appActions.onSetIsConnectionLost(isLost));
      if (isLost) emit(createOfflineAlertAction());
    };
    outbox.onSessionCheckNeeded = () => emit(editsActions.onCheckSession());
    const stopSignInListener = onSignInOnOtherPage(outbox.onSessionCheckNeeded);
    outbox.onDiscardedWrite = (error) => {
      reportError(error);
      const text = i18n.t("Something that you wrote offline could not be saved");
      emit(popUpAlertsActions.onAddAlert(createAlertContent(HumanMessageKind.error, text)));
    };
    outbox.onDelayedSend = (editId, isRepeated) => {
      // A repeated edit may be older, because its first attempt may have reached the service.
      if (!isRepeated) markEditAsNewest(editId);
      emit(editsActions.onSend(editId, getBufferedChanges(), isRepeated));
    };
    // Send debounced edits when the app moves to the background, because timers stop there. With
    // `queueMicrotask`, text fields can save their text first.
    const stopBackgroundListener = onAppState("background", () =>
      queueMicrotask(() => emit(editsActions.onSendDebounced())),
    );
    const stopRetryListener = onRetrySignal(outbox.retry);
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, outbox.retry);
    return () => {
      stopSignInListener();
      stopBackgroundListener();
      stopRetryListener();
      AppEventEmitter.off(AppEventType.APP_RECONNECTED, outbox.retry);
    };
  });
  yield* takeEvery(appActions.onCleanModels, clearRecentChanges);
  try {
    while (true) yield* put(yield* takeFrom(channel));
  } finally {
    channel.close();
    outbox.clear();
    clearRecentChanges();
  }
}
