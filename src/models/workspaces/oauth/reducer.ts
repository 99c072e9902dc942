import { Map as Table } from "immutable";
import { userAppsActions } from "@/models/workspaces/userApps/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { changeRecord, mergeRecord, mergeRecords, putEntries, putEntry } from "@/store/tables";
import { oAuthActions } from "./actions";
import { OAuth2Client } from "./OAuth2Client";

export interface OAuthState {
  readonly clientsData: Table<string, OAuth2Client>;
  /** Whether the workspace is connected to an external application, by the application's name. */
  readonly isOAuth1Authorized: Table<string, boolean>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly OAuthModel: OAuthState;
  }
}

const initialState: OAuthState = { clientsData: Table(), isOAuth1Authorized: Table() };

export const oAuthReducer = createReducer(initialState, (on) => {
  on(oAuthActions.onLoadOAuthClientDataSuccess, (state, { client }) =>
    mergeOAuthClient(state, client),
  );
  for (const creator of [
    userAppsActions.onCreateUserAppSuccess,
    userAppsActions.onCreateUserAppData,
    userAppsActions.onCreateUserInApp,
    userAppsActions.onUpdateUserAppSuccess,
  ]) {
    on(creator, (state, { payload }) => mergeOAuthClient(state, payload.oAuthClient));
  }
  on(oAuthActions.onBatchClientsData, (state, { clientsData }) =>
    change(state, { clientsData: mergeRecords(state.clientsData, clientsData, OAuth2Client.make) }),
  );
  on(userAppsActions.onDeleteUserAppSuccess, (state, { payload: { oAuthClientId = "" } }) =>
    change(state, { clientsData: state.clientsData.delete(oAuthClientId) }),
  );
  on(userAppsActions.onRegenerateClientSecretSuccess, (state, { payload }) =>
    change(state, {
      clientsData: changeRecord(state.clientsData, payload.oAuthClientId, {
        clientSecret: payload.oAuthClientSecret,
      }),
    }),
  );

  on(oAuthActions.onSetIsOAuth1Authorized, (state, { applicationName, isAuthorized }) =>
    change(state, {
      isOAuth1Authorized: putEntry(state.isOAuth1Authorized, applicationName, isAuthorized),
    }),
  );
  on(oAuthActions.onSetOAuth1AuthorizedApplications, (state, { applicationNames }) =>
    change(state, {
      isOAuth1Authorized: putEntries(
        state.isOAuth1Authorized,
        new Map(applicationNames.map((name) => [name, true])),
      ),
    }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

/** Merges the received fields, so that messages without the client's secret don't delete it. */
const mergeOAuthClient = (state: OAuthState, client: Partial<OAuth2Client>) =>
  change(state, {
    clientsData: mergeRecord(state.clientsData, client.id ?? "", client, OAuth2Client.make),
  });
