import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { createReducer } from "@/store/createReducer";
import type { Ids } from "@/store/lists";
import { addUsersToProjectModalActions } from "./actions";

/** Both fields are null while the modal is closed. */
export interface AddUsersToProjectModalState {
  readonly projectId: string | null;
  readonly userIds: Ids | null;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly AddUsersToProjectModalModel: AddUsersToProjectModalState;
  }
}

const closedModalState: AddUsersToProjectModalState = { projectId: null, userIds: null };

export const addUsersToProjectModalReducer = createReducer(closedModalState, (on) => {
  on(
    addUsersToProjectModalActions.onOpenAddUsersToProjectModal,
    (_state, { projectId, userIds }) => ({ projectId, userIds }),
  );
  for (const close of [
    addUsersToProjectModalActions.onCloseAddUsersToProjectModal,
    appActions.onCleanModels,
    onSignOutSuccess,
  ]) {
    on(close, () => closedModalState);
  }
});
