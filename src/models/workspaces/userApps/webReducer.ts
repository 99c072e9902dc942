import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { putEntries, putEntry, updateEntry } from "@/store/tables";
import { userAppsActions as actions } from "./actions";
import { AppUserRole } from "./UserApp";

/** Apps on which the user works. Their OAuth clients are in `OAuthModel`. */
export interface UserAppsState {
  readonly oAuthClientIdByAppId: Table<string, string>;
  /** User ids by app id, in the order in which the users were added. */
  readonly appUserIds: Table<string, Ids>;
  /** Roles by app id and user id. */
  readonly appUsersRole: Table<string, Table<string, string>>;
}

declare module "@/store/webState" {
  interface WebState {
    readonly UserAppsModel: UserAppsState;
  }
}

const initialState: UserAppsState = {
  oAuthClientIdByAppId: Table(),
  appUserIds: Table(),
  appUsersRole: Table(),
};

export const userAppsReducer = createReducer(initialState, (on) => {
  on(actions.onCreateUserAppSuccess, (state, { payload: { appId, oAuthClient, currentUserId } }) =>
    change(setOAuthClientId(state, appId, oAuthClient.id), {
      appUserIds: putEntry(state.appUserIds, appId, [currentUserId]),
      appUsersRole: updateEntry(
        state.appUsersRole,
        appId,
        setRole(currentUserId, AppUserRole.OWNER),
      ),
    }),
  );
  on(actions.onCreateUserAppData, (state, { payload: { app, oAuthClient } }) =>
    setOAuthClientId(state, app.id, oAuthClient.id),
  );
  on(actions.onUpdateUserAppSuccess, (state, { payload: { appId, oAuthClient } }) =>
    setOAuthClientId(state, appId, oAuthClient.id),
  );
  on(actions.onBatchOAuthClientIdByAppId, (state, { payload }) =>
    change(state, {
      oAuthClientIdByAppId: putEntries(state.oAuthClientIdByAppId, payload.oAuthClientIdByAppId),
    }),
  );
  for (const creator of [actions.onDeleteUserAppSuccess, actions.onDeleteUserAppData]) {
    on(creator, (state, { payload: { appId } }) =>
      change(state, {
        oAuthClientIdByAppId: state.oAuthClientIdByAppId.delete(appId),
        appUserIds: state.appUserIds.delete(appId),
        appUsersRole: state.appUsersRole.delete(appId),
      }),
    );
  }

  // Users who work on an app. Workflows show edits with these actions, and revert refused edits.

  on(actions.onInviteCollaboratorSuccess, (state, { payload: { appId, userId, role } }) =>
    change(state, {
      appUserIds: updateEntry(state.appUserIds, appId, updateListWithNewItem(userId)),
      appUsersRole: updateEntry(state.appUsersRole, appId, setRole(userId, role)),
    }),
  );
  on(actions.onDeleteUserInApp, (state, { payload: { appId, userId } }) =>
    change(state, {
      appUserIds: updateEntry(state.appUserIds, appId, removeIdFromList(userId)),
      appUsersRole: updateEntry(state.appUsersRole, appId, (roles = Table()) =>
        roles.delete(userId),
      ),
    }),
  );
  on(actions.onCreateUserInApp, (state, { payload }) => {
    const { appId, app, appUserIds, appUsersRole } = payload;
    return change(setOAuthClientId(state, appId, app.oauthClientId), {
      appUserIds: putEntry(state.appUserIds, appId, appUserIds),
      appUsersRole: updateEntry(state.appUsersRole, appId, (roles = Table()) =>
        roles.merge(appUsersRole),
      ),
    });
  });
  on(actions.onBatchAppUserIds, (state, { payload }) =>
    change(state, { appUserIds: putEntries(state.appUserIds, payload.appUserIds) }),
  );
  on(actions.onBatchAppUsersRole, (state, { payload }) =>
    change(state, { appUsersRole: putEntries(state.appUsersRole, payload.appUsersRole) }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const setOAuthClientId = (state: UserAppsState, appId: string, clientId: string | undefined) =>
  change(state, { oAuthClientIdByAppId: putEntry(state.oAuthClientIdByAppId, appId, clientId) });

const setRole =
  (userId: string, role: string) =>
  (roles: Table<string, string> = Table()) =>
    roles.set(userId, role);
