import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { keepStoredIfEqual, putEntry } from "@/store/tables";
import { usersStatusActions } from "./actions";
import type { UserStatus } from "./UserStatus";

/** Statuses of the users in the current workspace. Only the web client shows them. */
export interface UsersStatusState {
  readonly userStatusData: Table<string, UserStatus>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly UsersStatusModel: UsersStatusState;
  }
}

const initialState: UsersStatusState = { userStatusData: Table() };

export const usersStatusReducer = createReducer(initialState, (on) => {
  on(usersStatusActions.onBatchUserStatusData, (state, { payload }) =>
    change(state, { userStatusData: keepStoredIfEqual(state.userStatusData, payload) }),
  );
  for (const creator of [
    usersStatusActions.onCreateUserStatusData,
    usersStatusActions.onUpdateUserStatusData,
    usersStatusActions.onSetUserStatusSuccess,
  ]) {
    on(creator, (state, { payload: status }) =>
      change(state, { userStatusData: putEntry(state.userStatusData, status.id ?? "", status) }),
    );
  }
  on(usersStatusActions.onDeleteUserStatusData, (state, { payload: { id } }) =>
    change(state, { userStatusData: state.userStatusData.delete(id) }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});
