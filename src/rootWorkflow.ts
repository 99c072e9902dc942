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
import { notificationsWorkflows } from "./models/notifications/workflows";
import { projectsSettingsWorkflows } from "./models/spaces/settings/workflows";
import { projectsWorkflows } from "./models/spaces/workflows";
import { extensionsWorkflows } from "./models/workspaces/extensions/workflows";
import { integrationsWorkflows } from "./models/workspaces/integrations/workflows";
import { oAuthWorkflows } from "./models/workspaces/oauth/workflows";
import { organizationsWorkflows } from "./models/workspaces/organizations/workflows";
import { popUpAlertsWorkflow } from "./store/alerts/workflows";
import { onSignOutSuccess } from "./store/app/actions";
import { editsWorkflows } from "./store/edits/workflows";
import { fork, take, type Workflow } from "./store/effects";

type Watchers = readonly (() => Workflow)[];

/** The watchers of every domain; each waits for its actions. */
const watchers: Watchers = [
  editsWorkflows,
  appWorkflows,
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
  requestWorkflows,
  extensionsWorkflows,
  popUpAlertsWorkflow,
  integrationsWorkflows,
  guestsWorkflows,
  projectsSettingsWorkflows,
];

export function* rootWorkflow(): Workflow {
  yield* fork(currentUserWorkflows); // signs people in and out, so it outlives both
  yield* runForEachPerson(watchers);
}

/** Begins anew with each sign-out: what a person had under way must not reach the next one. */
export function* runForEachPerson(watchers: Watchers): Workflow {
  while (true) {
    const tasks = [];
    for (const watcher of watchers) tasks.push(yield* fork(watcher));
    yield* take(onSignOutSuccess);
    for (const task of tasks) task.cancel();
  }
}
