import { usersStatusWorkflows } from "./models/accounts/statuses/webWorkflows";
import { taskRecurrenceWorkflows } from "./models/cards/recurrence/webWorkflows";
import { webAppWorkflows, webRequestWorkflows } from "./models/loading/webWorkflows";
import { personalProjectStructureWorkflows } from "./models/spaces/structure/webWorkflows";
import { portfolioWorkflows } from "./models/views/portfolio/webWorkflows";
import { viewSettingsWorkflows } from "./models/views/settings/webWorkflows";
import {
  chatWithMeWorkflows,
  invitationWorkflows,
} from "./models/workspaces/chatWithMe/webWorkflows";
import { jobStatusWorkflows } from "./models/workspaces/jobs/webWorkflows";
import { userAppsWorkflows } from "./models/workspaces/userApps/webWorkflows";
import { rootWorkflow, restartAtSignOut } from "./rootWorkflow";
import { fork, type Workflow } from "./store/effects";
import { modalsWorkflows } from "./store/modals/webWorkflows";

/** Runs the workflows of the app, and those that only the web client has. */
export function* webWorkflow(): Workflow {
  yield* fork(rootWorkflow);
  yield* fork(invitationWorkflows);
  yield* restartAtSignOut([
    webAppWorkflows,
    webRequestWorkflows,
    chatWithMeWorkflows,
    usersStatusWorkflows,
    modalsWorkflows,
    userAppsWorkflows,
    jobStatusWorkflows,
    personalProjectStructureWorkflows,
    taskRecurrenceWorkflows,
    viewSettingsWorkflows,
    portfolioWorkflows,
  ]);
}
