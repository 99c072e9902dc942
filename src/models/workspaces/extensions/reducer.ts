import { Map as Table } from "immutable";
import { projectsActions } from "@/models/spaces/projects/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { keepStoredIfEqual, putEntries, putEntry, updateEntry } from "@/store/tables";
import { extensionsActions, type EnabledExtensions, type ExtensionStatusChange } from "./actions";
import { generateExtensionCustomFieldId, type CustomFields } from "./customFieldIds";
import type { Extension } from "./Extension";

export interface ExtensionsState {
  /** Extensions from the latest fetch. Each fetch replaces all of them. */
  readonly extensionsData: Table<string, Extension>;
  readonly isExtensionEnabledForOrganization: EnabledExtensions;
  readonly customFields: CustomFields;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly ExtensionsModel: ExtensionsState;
  }
}

const initialState: ExtensionsState = {
  extensionsData: Table(),
  isExtensionEnabledForOrganization: Table(),
  customFields: Table(),
};

export const extensionsReducer = createReducer(initialState, (on) => {
  // Each board fetches the extensions again. Keep equal objects, so that views don't re-render.
  on(extensionsActions.onFetchOrganizationExtensionsSuccess, (state, { payload: { data } }) =>
    change(state, {
      extensionsData: keepStoredIfEqual(state.extensionsData, data.organizationExtensions),
      isExtensionEnabledForOrganization: keepStoredIfEqual(
        state.isExtensionEnabledForOrganization,
        data.isExtensionEnabledForOrganization,
      ),
    }),
  );
  on(extensionsActions.onSetIsExtensionEnabledForOrganizationSuccess, (state, { payload }) =>
    setIsExtensionEnabled(state, payload.data),
  );
  on(extensionsActions.onUpdateExtensionInOrganizationData, (state, { payload }) =>
    setIsExtensionEnabled(state, payload),
  );

  on(extensionsActions.onSetExtensionCustomFieldValue, (state, { payload }) =>
    setCustomField(state, payload, payload.fieldType),
  );
  on(extensionsActions.onUpdateExtensionCustomFieldValue, (state, { payload }) =>
    setCustomField(state, payload, payload.name),
  );
  for (const batch of [
    extensionsActions.onBatchCustomFieldValues,
    projectsActions.onGetOrganizationProjectsSuccess,
  ]) {
    on(batch, (state, { payload }) =>
      change(state, { customFields: putEntries(state.customFields, payload.customFields) }),
    );
  }

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const setIsExtensionEnabled = (
  state: ExtensionsState,
  { organizationId, extensionId, isEnabled }: ExtensionStatusChange,
) =>
  change(state, {
    isExtensionEnabledForOrganization: updateEntry(
      state.isExtensionEnabledForOrganization,
      organizationId,
      (extensions = Table()) => putEntry(extensions, extensionId, isEnabled),
    ),
  });

interface CustomField {
  readonly extensionId: string;
  readonly targetType: string;
  readonly targetId: string;
  readonly value: unknown;
}

const setCustomField = (
  state: ExtensionsState,
  { extensionId, targetType, targetId, value }: CustomField,
  fieldType: string,
) =>
  change(state, {
    customFields: state.customFields.set(
      generateExtensionCustomFieldId(extensionId, targetType, targetId, fieldType),
      value,
    ),
  });
