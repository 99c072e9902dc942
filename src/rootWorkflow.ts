import { appWorkflows } from "./models/loading/appWorkflows";
import { fork, type Workflow } from "./store/effects";

/** The watchers of every domain; each waits for its actions as long as the process lives. */
const watchers: readonly (() => Workflow)[] = [appWorkflows];

export function* rootWorkflow(): Workflow {
  for (const watcher of watchers) yield* fork(watcher);
}
