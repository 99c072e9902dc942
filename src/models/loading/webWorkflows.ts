import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { usersStatusActions } from "@/models/accounts/statuses/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { integrationsActions } from "@/models/workspaces/integrations/actions";
import { jobStatusActions } from "@/models/workspaces/jobs/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { appActions } from "@/store/app/actions";
import { cps, put, select, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { onInitBackgroundResources } from "./backgroundResources";
import { onCheckFrontendAppVersion, onReceiveNewAppVersion } from "./newAppVersion";

/** What a web client does beside `appWorkflows`. */
export function* webAppWorkflows(): Workflow {
  // The phone's domains start with this one, and the web client's own along with them.
  yield* takeLatest(organizationsActions.onInit, onInitWebModels);
  yield* takeLatest(appActions.onInitBackgroundResources, onInitBackgroundResources);
  yield* takeLatest(appActions.onSetIsWorkspacesPanelVisible, onSetIsWorkspacesPanelVisible);
  yield* takeEvery(appActions.onReceiveNewAppVersion, onReceiveNewAppVersion);
}

function* onInitWebModels(): Workflow {
  yield* put(usersStatusActions.onInit());
  yield* put(integrationsActions.onInit());
  yield* put(jobStatusActions.onInit());
  yield* onInitWorkspacesPanel();
  yield* onCheckFrontendAppVersion();
}

function* selectPanelKey(): Workflow<string> {
  return `isWorkspacesPanelVisible::${yield* select(usersSelectors.selectCurrentUserId)}`;
}

function* onInitWorkspacesPanel(): Workflow {
  try {
    const stored = yield* cps(localStorage.getItem, yield* selectPanelKey());
    if (stored) yield* put(appActions.onSetIsWorkspacesPanelVisible(stored === "true"));
  } catch (error) {
    reportError(error);
  }
}

function* onSetIsWorkspacesPanelVisible({
  payload: { isWorkspacesPanelVisible },
}: ReturnType<typeof appActions.onSetIsWorkspacesPanelVisible>): Workflow {
  try {
    const key = yield* selectPanelKey();
    yield* cps(localStorage.setItem, key, String(isWorkspacesPanelVisible));
  } catch (error) {
    reportError(error);
  }
}
