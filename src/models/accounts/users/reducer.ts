import { OrderedMap, Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { userAppsActions } from "@/models/workspaces/userApps/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { changeRecord, putEntries, putEntry, updateEntry } from "@/store/tables";
import { usersActions } from "./actions";
import type { User } from "./User";

/** The loaded users. All tables have the user id as their key. */
export interface UsersState {
  /** Undefined if no user is signed in, and null until the app has checked for a session. */
  readonly currentUserId: string | null | undefined;
  /** Users in the order in which they were loaded. Lists show them in this order. */
  readonly usersData: OrderedMap<string, User>;
  /** Users without an entry count as offline. */
  readonly userOnlineStatus: Table<string, boolean>;
  readonly userOrganizationIds: Table<string, Ids>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly UsersModel: UsersState;
  }
}

const initialState: UsersState = {
  currentUserId: null,
  usersData: OrderedMap(),
  userOnlineStatus: Table(),
  userOrganizationIds: Table(),
};

export const usersReducer = createReducer(initialState, (on) => {
  on(usersActions.setCurrentUserId, (state, { payload }) =>
    change(state, { currentUserId: payload.userId }),
  );

  on(usersActions.onCreateUser, (state, { payload }) => putUser(state, payload.user));
  on(usersActions.onUpdateUserSuccess, (state, { payload }) => {
    const { user } = payload.actionResult.data;
    return change(state, { usersData: changeRecord(state.usersData, user.id ?? "", user) });
  });
  on(usersActions.onDeleteUser, (state, { payload }) =>
    change(state, { usersData: state.usersData.delete(payload.userId) }),
  );
  for (const batch of [usersActions.onBatchUsersData, userAppsActions.onCreateUserInApp]) {
    on(batch, (state, { payload }) =>
      change(state, { usersData: putEntries(state.usersData, payload.usersData) }),
    );
  }

  for (const creator of [usersActions.onCreateUserData, usersActions.onUpdateUserData]) {
    on(creator, (state, { payload: { userData, isOnline } }) =>
      // If the message contains no online status, `isOnline` is undefined and changes nothing.
      setIsOnline(putUser(state, userData), userData.id, isOnline),
    );
  }
  on(usersActions.onSetIsUserOnline, (state, { payload }) =>
    setIsOnline(state, payload.userId, payload.isOnline),
  );
  on(usersActions.onBatchUserOnlineStatus, (state, { payload }) =>
    change(state, { userOnlineStatus: state.userOnlineStatus.merge(payload.userOnlineStatus) }),
  );

  on(usersActions.onCreateUserOrganizations, (state, { payload }) =>
    setUserOrganizationIds(state, payload.userId, payload.userOrganizations),
  );
  on(organizationsActions.onBatchOrganizationsData, (state, { payload }) =>
    setUserOrganizationIds(state, payload.userId, [...payload.organizations.keys()]),
  );
  for (const tell of [
    organizationsActions.onCreateUserInOrganizationData,
    organizationsActions.onUpdateUserInOrganizationDataSuccess,
  ]) {
    on(tell, (state, { payload: { userId, organizationId, userInOrganization, user } }) => {
      // If the user was deactivated in the workspace, remove the workspace from the user's stored
      // list. If no list is stored yet, create one that contains the workspace.
      const hasWorkspace =
        userInOrganization.entityStatus === EntityStatus.EXISTS ||
        !state.userOrganizationIds.has(userId);
      const edit = hasWorkspace ? updateListWithNewItem : removeIdFromList;
      const changed = editUserOrganizationIds(state, userId, edit(organizationId));
      return user ? putUser(changed, user) : changed;
    });
  }
  on(organizationsActions.onDeleteUserInOrganizationData, (state, { payload }) =>
    editUserOrganizationIds(state, payload.userId, removeIdFromList(payload.organizationId)),
  );

  for (const reset of [
    appActions.onCleanModels,
    organizationsActions.onPurgeUsersInOrganizationData,
  ]) {
    on(reset, clearOtherUsers);
  }
  on(onSignOutSuccess, () => initialState);
});

const putUser = (state: UsersState, user: User) =>
  change(state, { usersData: putEntry(state.usersData, user.id, user) });

const setIsOnline = (state: UsersState, userId: string, isOnline: boolean | undefined) =>
  change(state, { userOnlineStatus: putEntry(state.userOnlineStatus, userId, isOnline) });

const setUserOrganizationIds = (state: UsersState, userId: string, organizationIds: Ids) =>
  change(state, {
    userOrganizationIds: putEntry(state.userOrganizationIds, userId, organizationIds),
  });

const editUserOrganizationIds = (state: UsersState, userId: string, edit: (ids?: Ids) => Ids) =>
  change(state, { userOrganizationIds: updateEntry(state.userOrganizationIds, userId, edit) });

function clearOtherUsers(state: UsersState): UsersState {
  const { currentUserId, usersData, userOrganizationIds } = state;
  if (!currentUserId) return initialState;
  const isSignedIn = (_: unknown, userId: string) => userId === currentUserId;
  return {
    currentUserId,
    usersData: usersData.filter(isSignedIn),
    userOrganizationIds: userOrganizationIds.filter(isSignedIn),
    userOnlineStatus: Table([[currentUserId, true]]),
  };
}
