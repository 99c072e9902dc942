import { showRequestAlert } from "@/store/alerts/requestAlerts";
import { takeEvery, type Workflow } from "@/store/effects";
import { requestActions } from "@/store/requests/actions";
import { viewDataActions } from "./actions";
import {
  onFetchConversationViewData,
  onFetchProjectViewData,
  onFetchSpaceOrConversationViewData,
} from "./boardWorkflows";
import { onFetchUserInitialData } from "./initialData";
import {
  onFetchListTasksData,
  onFetchProjectListsAndTasksData,
  onFetchProjectListsData,
  onFetchProjectTasksData,
} from "./listAndCardWorkflows";

/** Fetches data for several domains at once, and shows alerts about the results of requests. */
export function* requestWorkflows(): Workflow {
  const actions = viewDataActions;
  yield* takeEvery(requestActions.onSetRequestStatus, showRequestAlert);
  yield* takeEvery(actions.onFetchProjectViewData, ({ payload }) =>
    onFetchProjectViewData(payload),
  );
  yield* takeEvery(actions.onFetchConversationViewData, ({ payload }) =>
    onFetchConversationViewData(payload),
  );
  yield* takeEvery(actions.onFetchSpaceOrConversationViewData, ({ payload }) =>
    onFetchSpaceOrConversationViewData(payload),
  );
  yield* takeEvery(actions.onFetchProjectListsData, ({ payload }) =>
    onFetchProjectListsData(payload),
  );
  yield* takeEvery(actions.onFetchProjectTasksData, ({ payload }) =>
    onFetchProjectTasksData(payload),
  );
  yield* takeEvery(actions.onFetchProjectListsAndTasksData, ({ payload }) =>
    onFetchProjectListsAndTasksData(payload),
  );
  yield* takeEvery(actions.onFetchListTasksData, ({ payload }) => onFetchListTasksData(payload));
  yield* takeEvery(actions.onFetchUserInitialData, () => onFetchUserInitialData());
}
