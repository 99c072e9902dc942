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
  // If the user switches workspaces twice, only the second switch counts.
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
      // Send edits first, because the user may soon return to this workspace and fetch it again.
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
