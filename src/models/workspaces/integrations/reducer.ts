import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { generateIntegrationId } from "@/store/ids";
import { putEntries, putEntry, updateEntry } from "@/store/tables";
import { integrationsActions as actions } from "./actions";
import { getIntegrationId, type Integration } from "./Integration";

export interface IntegrationsState {
  readonly integrationsData: Table<string, Integration>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly IntegrationsModel: IntegrationsState;
  }
}

const initialState: IntegrationsState = { integrationsData: Table() };

export const integrationsReducer = createReducer(initialState, (on) => {
  on(actions.onBatchIntegrations, (state, { integrations }) =>
    change(state, {
      integrationsData: putEntries(
        state.integrationsData,
        new Map(integrations.map((integration) => [getIntegrationId(integration), integration])),
      ),
    }),
  );
  for (const creator of [actions.onCreateIntegration, actions.onUpdateIntegration]) {
    on(creator, (state, { integration }) =>
      change(state, {
        integrationsData: putEntry(
          state.integrationsData,
          getIntegrationId(integration),
          integration,
        ),
      }),
    );
  }
  on(actions.onSetIntegrationStatus, (state, { organizationId, userId, extensionId, status }) =>
    changeIntegrations(state, { organizationId, userId, extensionIds: [extensionId] }, { status }),
  );
  on(actions.onConfirmIntegrationsStatusSuccess, (state, confirmed) =>
    changeIntegrations(state, confirmed, { userConfirmedStatus: true }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

type ConfirmedIntegrations = ReturnType<typeof actions.onConfirmIntegrationsStatusSuccess>;

/** Changes the integrations of these extensions. Creates those that are not in the store yet. */
const changeIntegrations = (
  state: IntegrationsState,
  { organizationId, userId, extensionIds }: Omit<ConfirmedIntegrations, "type">,
  changes: Integration,
) =>
  change(state, {
    integrationsData: extensionIds.reduce(
      (table, extensionId) =>
        updateEntry(
          table,
          generateIntegrationId(userId, organizationId, extensionId),
          (integration = {}) => change(integration, changes),
        ),
      state.integrationsData,
    ),
  });
