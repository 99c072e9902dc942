import { reportError } from "@/client/reportError";
import { appActions } from "@/store/app/actions";
import { sendWaitingEdits } from "@/store/edits/edit";
import { fork, put, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { rememberBrowserChoice } from "./browserChoice";
import { onFetchUserInitialData } from "./initialData";
import { refreshAfterLoss, retryFailedStart } from "./recoveryWorkflows";
import { onInit, onInitModels } from "./startWorkflows";

/** Starts and restarts what the app needs: the person, the workspace to open, the live services. */
export function* appWorkflows(): Workflow {
  yield* takeLatest(appActions.onInit, ({ payload }) => onInit(payload));
  yield* takeLatest(appActions.onInitModels, onInitModels);
  yield* takeEvery(appActions.onSetDoUserWantToUseNotSupportedBrowser, rememberBrowserChoice);
  // Of two switches in a row, the second says where the person wants to be.
  yield* takeLatest(appActions.onReloadModels, onReloadModels);
  yield* fork(retryFailedStart);
  yield* fork(refreshAfterLoss);
}

/** After a switch to another workspace. */
function* onReloadModels({
  payload: { showLoader, clearModels },
}: ReturnType<typeof appActions.onReloadModels>): Workflow {
  try {
    if (showLoader) yield* put(appActions.onSetAppHasLoaded(false));
    if (clearModels) {
      // Whoever comes right back must not find what was there before their edits.
      yield* sendWaitingEdits();
      yield* put(appActions.onCleanModels());
      yield* onFetchUserInitialData();
    }
    yield* onInitModels();
  } catch (error) {
    reportError(error);
  }
  yield* put(appActions.onSetAppHasLoaded(true));
}
