/*
 * Connects list actions to the workflows that carry them out, so a new action of this kind needs
 * its own entry here to have an effect beyond the reducers. The `yield*` matters: without it, the
 * effects from `takeEvery` would not reach the runner.
 */
import { takeEvery, type Workflow } from "@/store/effects";
import { listsActions } from "./actions";
import {
  onAddUserToTaskListFollowers,
  onRemoveUserFromTaskListFollowers,
} from "./followerWorkflows";
import {
  onCopyList,
  onCreateList,
  onMoveAllTasksInList,
  onMoveList,
  onUpdateList,
} from "./listWorkflows";

export function* listsWorkflows(): Workflow {
  yield* takeEvery(listsActions.onCreateList, onCreateList);
  yield* takeEvery(listsActions.onUpdateList, onUpdateList);
  yield* takeEvery(listsActions.onMoveList, onMoveList);
  yield* takeEvery(listsActions.onCopyList, onCopyList);
  yield* takeEvery(listsActions.onMoveAllTasksInList, onMoveAllTasksInList);
  yield* takeEvery(listsActions.onAddUserToTaskListFollowers, onAddUserToTaskListFollowers);
  yield* takeEvery(
    listsActions.onRemoveUserFromTaskListFollowers,
    onRemoveUserFromTaskListFollowers,
  );
}
