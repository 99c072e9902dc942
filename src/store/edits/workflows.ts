import { eventChannel } from "redux-saga";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { onAppState } from "@/platform/appState";
import { onWakeUp } from "@/platform/wakeUps";
import type { AnyAction } from "@/store/actions";
import { addOfflineAlert } from "@/store/alerts/offlineAlert";
import { appActions } from "@/store/app/actions";
import { put, takeEvery, takeFrom, type Workflow } from "@/store/effects";
import { editsActions } from "./actions";
import { forgetNews } from "./news";
import { outbox } from "./outbox";

/** Sees to it that nothing a person does gets lost while one is signed in. */
export function* editsWorkflows(): Workflow {
  const channel = eventChannel<AnyAction>((emit) => {
    outbox.onLoss = () => emit(addOfflineAlert());
    outbox.onLateSend = (editId) => emit(editsActions.onSend(editId));
    // In the background the timers stand still. Fields first save what is being typed into them.
    const stopLeaving = onAppState("background", () =>
      queueMicrotask(() => emit(editsActions.onSendWaiting())),
    );
    const stopWaking = onWakeUp(outbox.retry);
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, outbox.retry);
    return () => {
      stopLeaving();
      stopWaking();
      AppEventEmitter.off(AppEventType.APP_RECONNECTED, outbox.retry);
    };
  });
  yield* takeEvery(appActions.onCleanModels, forgetNews);
  try {
    while (true) yield* put(yield* takeFrom(channel));
  } finally {
    channel.close();
    outbox.forget();
    forgetNews();
  }
}
