import { Routes } from "./client/routes";
import { currentUserSelectors } from "./models/accounts/currentUser/selectors";
import { currentUserWorkflows } from "./models/accounts/currentUser/workflows";
import { guestsWorkflows } from "./models/accounts/guests/workflows";
import { usersWorkflows } from "./models/accounts/users/workflows";
import { checklistsWorkflows } from "./models/cards/checklists/workflows";
import { filtersWorkflows } from "./models/cards/filters/workflows";
import { listsWorkflows } from "./models/cards/lists/workflows";
import { searchWorkflows } from "./models/cards/search/workflows";
import { tagsWorkflows } from "./models/cards/tags/workflows";
import { tasksWorkflows } from "./models/cards/tasks/workflows";
import { filesWorkflows } from "./models/chat/files/workflows";
import { linkPreviewWorkflows } from "./models/chat/linkPreviews/workflows";
import { messagesWorkflows } from "./models/chat/messages/workflows";
import { activityFeedWorkflow } from "./models/live/feed/workflow";
import { appWorkflows } from "./models/loading/appWorkflows";
import { requestWorkflows } from "./models/loading/requestWorkflows";
import { navigationSelectors } from "./models/navigation/selectors";
import { notificationsWorkflows } from "./models/notifications/workflows";
import { projectsSettingsWorkflows } from "./models/spaces/settings/workflows";
import { projectsWorkflows } from "./models/spaces/workflows";
import { extensionsWorkflows } from "./models/workspaces/extensions/workflows";
import { integrationsWorkflows } from "./models/workspaces/integrations/workflows";
import { oAuthWorkflows } from "./models/workspaces/oauth/workflows";
import { organizationsWorkflows } from "./models/workspaces/organizations/workflows";
import { popUpAlertsWorkflow } from "./store/alerts/workflows";
import { appActions, onSignOutSuccess } from "./store/app/actions";
import { editsWorkflows } from "./store/edits/workflows";
import { fork, take, takeEvery, waitFor, type Workflow } from "./store/effects";
import type { RootState } from "./store/rootState";
import { clearSelectorCaches } from "./store/selectors";

type Watchers = readonly (() => Workflow)[];

/** Runs all workflows. Only those that handle a sign-in or sign-out continue after a sign-out. */
export function* rootWorkflow(): Workflow {
  yield* fork(currentUserWorkflows);
  // Clear cached results together with the data. Otherwise, results for views that are no longer
  // shown would keep all data of the workspace in memory.
  yield* takeEvery(appActions.onCleanModels, clearSelectorCaches);
  yield* takeEvery(onSignOutSuccess, clearSelectorCaches);
  yield* restartAtSignOut([
    editsWorkflows,
    appWorkflows,
    requestWorkflows,
    popUpAlertsWorkflow,
    startDomainWorkflows,
  ]);
}

/** Workflows of all domains. Their files are only loaded when this function is called. */
const getDomainWorkflows = (): Watchers => [
  activityFeedWorkflow,
  oAuthWorkflows,
  usersWorkflows,
  organizationsWorkflows,
  projectsWorkflows,
  tasksWorkflows,
  listsWorkflows,
  checklistsWorkflows,
  filtersWorkflows,
  searchWorkflows,
  tagsWorkflows,
  notificationsWorkflows,
  messagesWorkflows,
  filesWorkflows,
  linkPreviewWorkflows,
  extensionsWorkflows,
  integrationsWorkflows,
  guestsWorkflows,
  projectsSettingsWorkflows,
];

/** Starts the domains' workflows after the sign-in screen, which opens faster without them. */
function* startDomainWorkflows(): Workflow {
  yield* waitFor(selectIsPastSignIn);
  for (const watcher of getDomainWorkflows()) yield* fork(watcher);
}

/**
 * Whether the user is signed in, or a screen other than the sign-in screen is open. After a
 * restart, such a screen fetches data before the session is confirmed.
 */
function selectIsPastSignIn(state: RootState): boolean {
  const scene = navigationSelectors.selectCurrentScene(state);
  return (
    currentUserSelectors.isAuthenticated(state) || (scene ?? Routes.SIGN_IN) !== Routes.SIGN_IN
  );
}

/** Restarts the workflows at each sign-out, so that unfinished ones can't affect the next user. */
export function* restartAtSignOut(watchers: Watchers): Workflow {
  while (true) {
    const tasks = [];
    for (const watcher of watchers) tasks.push(yield* fork(watcher));
    yield* take(onSignOutSuccess);
    for (const task of tasks) task.cancel();
  }
}
