import { reportError } from "@/client/reportError";
import { localStorage, VendaroClient } from "@/client/serviceContainer";
import { cps, put, takeEvery, type Workflow } from "@/store/effects";
import { makeDidUserCloseModalUltimatelyId } from "@/store/keys";
import { trackRequest } from "@/store/requests/trackRequest";
import { modalsActions, type ModalType } from "./actions";

/** Stores on the device which modals the user does not want to see again. */
export function* modalsWorkflows(): Workflow {
  yield* takeEvery(
    modalsActions.onGetDidUserCloseModalUltimately,
    onGetDidUserCloseModalUltimately,
  );
  yield* takeEvery(
    modalsActions.onSaveDidUserCloseModalUltimately,
    onSaveDidUserCloseModalUltimately,
  );
}

const getStorageKey = (modalType: ModalType) =>
  makeDidUserCloseModalUltimatelyId(modalType, VendaroClient.userContext.getUserId());

function* onGetDidUserCloseModalUltimately({
  payload: { modalType },
}: ReturnType<typeof modalsActions.onGetDidUserCloseModalUltimately>): Workflow {
  yield* trackRequest("getDidUserCloseModalUltimately", modalType, function* () {
    const stored = yield* cps(localStorage.getItem, getStorageKey(modalType));
    return [modalsActions.onSetDidUserCloseModalUltimately(modalType, stored === "true")];
  });
}

function* onSaveDidUserCloseModalUltimately({
  payload: { modalType, didUserClose },
}: ReturnType<typeof modalsActions.onSaveDidUserCloseModalUltimately>): Workflow {
  try {
    yield* put(modalsActions.onSetDidUserCloseModalUltimately(modalType, didUserClose));
    yield* cps(localStorage.setItem, getStorageKey(modalType), String(didUserClose));
  } catch (error) {
    reportError(error, { modalType });
  }
}
