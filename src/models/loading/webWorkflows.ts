/*
 * Connects actions to the workflows of the web client: two exported generators register the
 * listeners, and the private ones below do the work for some of them. When the workspace domain
 * starts, `onInitWebModels` starts further domains, schedules the delayed requests, restores the
 * workspaces panel and checks the app version. The panel's visibility goes in a circle: a listener
 * writes each change to local storage, and the next start reads it back for the same user.
 * `takeLatest` cancels a run that is still going when its action comes again, while `takeEvery`
 * lets runs overlap.
 */
import { formatUrl } from "@/client/formatUrl";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { usersStatusActions } from "@/models/accounts/statuses/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { integrationsActions } from "@/models/workspaces/integrations/actions";
import { jobStatusActions } from "@/models/workspaces/jobs/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { getPagePath, openPagePath } from "@/platform/page";
import { appActions } from "@/store/app/actions";
import { cps, delay, put, select, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { viewDataActions } from "./actions";
import { onInitBackgroundResources } from "./webBackgroundResources";
import {
  onFetchContainerFiles,
  onFetchContainerFilesIfDidNotFetchAlready,
} from "./webContainerFiles";
import { onFetchExportedBoardCardsData } from "./webExportBoard";
import { onCheckFrontendAppVersion, onReceiveNewAppVersion } from "./webNewAppVersion";
import {
  onFetchArchivedProjectsViewData,
  onFetchLatestActiveUserConversations,
  onFetchOrganizationTagsOverviewIfDidNotFetchAlready,
  onFetchUserLatestVisitedTasks,
} from "./webOverviews";

/** Runs the workflows that the web client needs in addition to `appWorkflows`. */
export function* webAppWorkflows(): Workflow {
  // Let the web client's own domains fetch their data together with the shared ones.
  yield* takeLatest(organizationsActions.onInit, onInitWebModels);
  yield* takeLatest(appActions.onInitBackgroundResources, onInitBackgroundResources);
  // Restoring the panel dispatches this action too, so a restored value is written back unchanged.
  yield* takeLatest(appActions.onSetIsWorkspacesPanelVisible, onSetIsWorkspacesPanelVisible);
  yield* takeEvery(appActions.onReceiveNewAppVersion, onReceiveNewAppVersion);
}

/** Fetches data that only the web client shows, in addition to `requestWorkflows`. */
export function* webRequestWorkflows(): Workflow {
  const actions = viewDataActions;
  // The fetch workflows expect the bare payload, so arrow functions unwrap the action. `takeEvery`
  // matters here: fetching the files of one card must not cancel the fetch for another.
  yield* takeEvery(actions.onFetchContainerFilesIfDidNotFetchAlready, ({ payload }) =>
    onFetchContainerFilesIfDidNotFetchAlready(payload),
  );
  yield* takeEvery(actions.onFetchContainerFiles, ({ payload }) => onFetchContainerFiles(payload));
  yield* takeEvery(actions.onFetchOrganizationTagsOverviewIfDidNotFetchAlready, ({ payload }) =>
    onFetchOrganizationTagsOverviewIfDidNotFetchAlready(payload),
  );
  yield* takeEvery(actions.onFetchUserLatestVisitedTasks, ({ payload }) =>
    onFetchUserLatestVisitedTasks(payload),
  );
  yield* takeEvery(actions.onFetchLatestActiveUserConversations, ({ payload }) =>
    onFetchLatestActiveUserConversations(payload),
  );
  // A new start cancels a delay that is still running. If the action comes at 0 and again at 4
  // seconds, there is one fetch, at 14 seconds.
  yield* takeLatest(actions.onInitDelayedRequests, onInitDelayedRequests);
  yield* takeEvery(actions.onFetchArchivedProjectsViewData, onFetchArchivedProjectsViewData);
  yield* takeEvery(appActions.onSetOpenedCardDetailsModalId, onSetOpenedCardDetailsModalId);
  yield* takeEvery(actions.onFetchExportedBoardCardsData, ({ payload }) =>
    onFetchExportedBoardCardsData(payload),
  );
}

/**
 * The actions put here reach listeners that run on their own, so the delay of the last one does
 * not hold up the rest. The final two steps run in place: the version check waits until the
 * panel's storage was read, and still runs if that read fails.
 */
function* onInitWebModels(): Workflow {
  yield* put(usersStatusActions.onInit());
  yield* put(integrationsActions.onInit());
  yield* put(jobStatusActions.onInit());
  yield* put(viewDataActions.onInitDelayedRequests());
  yield* onInitWorkspacesPanel();
  yield* onCheckFrontendAppVersion();
}

/** Fetches data that the first screens do not need, after a delay. */
function* onInitDelayedRequests(): Workflow {
  // Waits 10,000 milliseconds, which is ten seconds.
  yield* delay(10_000);
  yield* put(viewDataActions.onFetchLatestActiveUserConversations());
}

/** Adds the open card to the page's URL, unless the view does this itself. */
function* onSetOpenedCardDetailsModalId({
  payload: { cardId, isHistorySelfControlled },
}: ReturnType<typeof appActions.onSetOpenedCardDetailsModalId>): Workflow {
  if (!isHistorySelfControlled) {
    // Null becomes undefined, which leaves the parameter out of the URL. Card "c1" on "/tasks"
    // gives "/tasks?taskId=c1", and closing it gives "/tasks" again.
    openPagePath(formatUrl(getPagePath(), { taskId: cardId ?? undefined }));
  }
  // Runs even if the view controls the URL itself. Closing a card fetches nothing.
  if (cardId) yield* put(tasksActions.onFetchTaskDetails(cardId));
}

/**
 * The key contains the user's id, so that people who share a browser keep separate settings. For
 * user "u1" it is "isWorkspacesPanelVisible::u1". Reading and writing must both use this key.
 */
function* getPanelStorageKey(): Workflow<string> {
  return `isWorkspacesPanelVisible::${yield* select(usersSelectors.selectCurrentUserId)}`;
}

function* onInitWorkspacesPanel(): Workflow {
  try {
    const stored = yield* cps(localStorage.getItem, yield* getPanelStorageKey());
    // Without a stored value the current visibility stays. A stored "false" is a non-empty string
    // and passes the check, so a hidden panel is restored as well.
    if (stored) yield* put(appActions.onSetIsWorkspacesPanelVisible(stored === "true"));
  } catch (error) {
    reportError(error);
  }
}

function* onSetIsWorkspacesPanelVisible({
  payload: { isWorkspacesPanelVisible },
}: ReturnType<typeof appActions.onSetIsWorkspacesPanelVisible>): Workflow {
  // A storage error is reported and goes no further. The choice is then just not remembered for
  // the next start.
  try {
    const key = yield* getPanelStorageKey();
    yield* cps(localStorage.setItem, key, String(isWorkspacesPanelVisible));
  } catch (error) {
    reportError(error);
  }
}
