import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { extensionEnabledStatusField, generateExtensionCustomFieldId } from "./customFieldIds";
import type { Extension } from "./Extension";
import {
  EnabledStatus,
  TargetType,
  type ExtensionNamespace,
  type ExtensionType,
} from "./extensionEnums";
import type { ExtensionsState } from "./reducer";

interface ExtensionProps {
  readonly extensionId: string;
}
interface NamespaceProps {
  readonly extensionNamespace: ExtensionNamespace;
}
interface OrganizationProps {
  readonly organizationId: string | null | undefined;
}

const selectExtensionsModelDomain = (state: RootState): ExtensionsState => state.ExtensionsModel;
const selectExtensionsDataDomain = (state: RootState) => state.ExtensionsModel.extensionsData;
const selectIsExtensionEnabledForOrganizationDomain = (state: RootState) =>
  state.ExtensionsModel.isExtensionEnabledForOrganization;
const selectCustomFieldsDomain = (state: RootState) => state.ExtensionsModel.customFields;

const selectExtension = (state: RootState, { extensionId }: ExtensionProps) =>
  selectExtensionsDataDomain(state).get(extensionId);

const createFieldSelector =
  <Name extends keyof Extension>(name: Name) =>
  (state: RootState, props: ExtensionProps) =>
    selectExtension(state, props)?.[name] ?? null;

const selectExtensionIdsByNamespaces = createSelector([selectExtensionsDataDomain], (extensions) =>
  Table([...extensions.values()].map(({ namespace, id }) => [namespace, id])),
);

const selectExtensionIdByNamespace = (state: RootState, { extensionNamespace }: NamespaceProps) =>
  selectExtensionIdsByNamespaces(state).get(extensionNamespace);

const selectIsExtensionEnabledForOrganization = (
  state: RootState,
  { extensionId, organizationId }: ExtensionProps & OrganizationProps,
) =>
  selectIsExtensionEnabledForOrganizationDomain(state)
    .get(organizationId ?? "")
    ?.get(extensionId);

const selectIsExtensionEnabledInOrganization = (
  state: RootState,
  { extensionNamespace, organizationId }: NamespaceProps & OrganizationProps,
) => {
  const extensionId = selectExtensionIdByNamespace(state, { extensionNamespace });
  return extensionId === undefined
    ? undefined
    : selectIsExtensionEnabledForOrganization(state, { extensionId, organizationId });
};

interface CustomFieldProps extends NamespaceProps {
  readonly targetType: TargetType;
  readonly targetId: string | null | undefined;
  readonly fieldType: string | undefined;
}

const selectCustomFieldValue = (
  state: RootState,
  { extensionNamespace, targetType, targetId, fieldType }: CustomFieldProps,
): unknown => {
  const extensionId = selectExtensionIdByNamespace(state, { extensionNamespace });
  if (!extensionId || !targetId || !fieldType) return undefined;
  return selectCustomFieldsDomain(state).get(
    generateExtensionCustomFieldId(extensionId, targetType, targetId, fieldType),
  );
};

/** Whether an extension is enabled in a space. Workspaces can enable it for only some spaces. */
function selectIsExtensionEnabled(
  state: RootState,
  props: NamespaceProps & OrganizationProps & { readonly projectId: string | null | undefined },
): boolean {
  if (!selectIsExtensionEnabledInOrganization(state, props)) return false;
  const { extensionNamespace, organizationId, projectId } = props;
  const statusOf = (targetType: TargetType, targetId: string | null | undefined) =>
    selectCustomFieldValue(state, {
      extensionNamespace,
      targetType,
      targetId,
      fieldType: extensionEnabledStatusField(extensionNamespace, targetType),
    });
  const status = statusOf(TargetType.ORGANIZATION, organizationId);
  return (
    !status ||
    status === EnabledStatus.ENABLE_FOR_ALL_SPACES ||
    !!statusOf(TargetType.PROJECT, projectId)
  );
}

export const extensionsSelectors = {
  selectExtensionsModelDomain,
  selectExtensionsDataDomain,
  selectIsExtensionEnabledForOrganizationDomain,
  selectCustomFieldsDomain,

  selectExtension,
  selectExtensionName: createFieldSelector("name"),
  selectExtensionDescription: createFieldSelector("description"),
  selectExtensionThumbnailUrl: createFieldSelector("thumbnailUrl"),
  selectExtensionNamespace: createFieldSelector("namespace"),
  selectExtensionNames: createSelector([selectExtensionsDataDomain], (extensions) =>
    extensions.map(({ name }) => name),
  ),
  selectExtensionIds: createSelector([selectExtensionsDataDomain], (extensions): Ids => [
    ...extensions.keys(),
  ]),
  /** Contains only extensions that users can enable. */
  selectExtensionIdsByType: createKeyedSelector(
    ["type"],
    [
      selectExtensionsDataDomain,
      (_state: RootState, props: { readonly type: ExtensionType }) => props.type,
    ],
    (extensions, type): Ids => [
      ...extensions
        .filter((extension) => extension.isInMarketplace && extension.type === type)
        .keys(),
    ],
  ),
  selectExtensionIdsByNamespaces,
  selectExtensionIdByNamespace,

  selectIsExtensionEnabledForOrganization,
  selectIsExtensionEnabledInOrganization,
  selectIsExtensionEnabled,
  selectCustomFieldValue,
};
