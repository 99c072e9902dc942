import { activityFeedWorkflow } from "./models/live/feed/workflow";
import { appWorkflows } from "./models/loading/appWorkflows";
import { requestWorkflows } from "./models/loading/requestWorkflows";
import { popUpAlertsWorkflow } from "./store/alerts/workflows";
import { fork, type Workflow } from "./store/effects";

/** The watchers of every domain; each waits for its actions as long as the process lives. */
const watchers: readonly (() => Workflow)[] = [
  appWorkflows,
  activityFeedWorkflow,
  requestWorkflows,
  popUpAlertsWorkflow,
];

export function* rootWorkflow(): Workflow {
  for (const watcher of watchers) yield* fork(watcher);
}
