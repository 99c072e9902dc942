import { reportError } from "@/client/reportError";
import { appActions } from "@/store/app/actions";
import { sendDebouncedEdits } from "@/store/edits/edit";
import { fork, put, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { saveBrowserChoice } from "./browserChoice";
import { onFetchUserInitialData } from "./initialData";
import { refreshAfterReconnect, retryFailedStart } from "./recoveryWorkflows";
import { onInit, onInitModels } from "./startWorkflows";

/** Starts the app: loads the user and the workspace, and opens the live feed. */
export function* appWorkflows(): Workflow {
  yield* takeLatest(appActions.onInit, ({ payload }) => onInit(payload));
  yield* takeLatest(appActions.onInitModels, onInitModels);
  yield* takeEvery(appActions.onSetDoUserWantToUseNotSupportedBrowser, saveBrowserChoice);
  // Cancel an earlier switch to another workspace, so that only the last one counts.
  yield* takeLatest(appActions.onReloadModels, onReloadModels);
  yield* fork(retryFailedStart);
  yield* fork(refreshAfterReconnect);
}

/** Loads all data again, for example when the user switches to another workspace. */
function* onReloadModels({
  payload: { showLoader, clearModels },
}: ReturnType<typeof appActions.onReloadModels>): Workflow {
  try {
    if (showLoader) yield* put(appActions.onSetAppHasLoaded(false));
    if (clearModels) {
      // Send edits first. Otherwise, they may be missing when the user returns to this workspace.
      yield* sendDebouncedEdits();
      yield* put(appActions.onCleanModels());
      yield* onFetchUserInitialData();
    }
    yield* onInitModels();
  } catch (error) {
    reportError(error);
  }
  yield* put(appActions.onSetAppHasLoaded(true));
}
