import type { Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import { anything, defineRecord, field, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import type { CustomFields } from "./customFieldIds";
import type { Extension } from "./Extension";
import type { EnabledStatus, ExtensionNamespace, TargetType } from "./extensionEnums";

/** Whether extensions are enabled, by workspace id and extension id. */
export type EnabledExtensions = Table<string, Table<string, boolean>>;

export interface ExtensionStatusChange {
  readonly extensionId: string;
  readonly organizationId: string;
  readonly isEnabled: boolean;
}

interface FetchedExtensions {
  readonly organizationExtensions: Table<string, Extension>;
  readonly isExtensionEnabledForOrganization: EnabledExtensions;
}

// Contents of feed messages

const ExtensionInOrganization = defineRecord({
  organizationId: field(text, ""),
  extensionId: field(text, ""),
  status: field(text),
});

const CustomFieldValue = defineRecord({
  extensionId: field(text, ""),
  targetType: field(text, ""),
  targetId: field(text, ""),
  /** Name of the custom field. Actions of this app call it `fieldType`. */
  name: field(text, ""),
  value: field(anything, null),
});

export const extensionsActions = defineActions("ExtensionsModel", {
  onInit: () => undefined,

  // Enabled extensions

  onFetchOrganizationExtensions: (extensionNamespaces: readonly ExtensionNamespace[] = []) => ({
    extensionNamespaces,
  }),
  onFetchOrganizationExtensionsSuccess: (result: ActionResult<FetchedExtensions>) => result,
  onSetIsExtensionEnabledForOrganization: (
    extensionId: string,
    organizationId: string,
    isEnabled: boolean,
  ) => ({ extensionId, organizationId, isEnabled }),
  onSetIsExtensionEnabledForOrganizationSuccess: (result: ActionResult<ExtensionStatusChange>) =>
    result,
  onSetIsExtensionEnabledForSpace: (extensionId: string, spaceId: string, isEnabled: boolean) => ({
    extensionId,
    spaceId,
    isEnabled,
  }),
  onSetExtensionEnabledStatus: (
    extensionId: string,
    organizationId: string,
    enabledStatus: EnabledStatus,
  ) => ({ extensionId, organizationId, enabledStatus }),
  onUpdateExtensionInOrganizationData: ({ body }: EntityActivity) => {
    const { status, ...ids } = ExtensionInOrganization.from(body);
    return { ...ids, isEnabled: status === EntityStatus.EXISTS };
  },

  // Custom fields, and other data that extensions store

  onFetchCustomFields: (targetType: TargetType, targetId: string) => ({ targetType, targetId }),
  onBatchCustomFieldValues: (customFields: CustomFields) => ({ customFields }),
  onSetExtensionCustomFieldValue: (
    extensionId: string,
    targetType: TargetType,
    targetId: string,
    fieldType: string,
    value: unknown,
    showAlert = false,
  ) => ({ extensionId, targetType, targetId, fieldType, value, showAlert }),
  onUpdateExtensionCustomFieldValue: ({ body }: EntityActivity) => CustomFieldValue.from(body),
  onFetchCustomRelation: (
    namespace: ExtensionNamespace,
    targetType: TargetType,
    targetId: string,
  ) => ({ namespace, targetType, targetId }),
});

export type ExtensionsAction<Name extends keyof typeof extensionsActions> = ReturnType<
  (typeof extensionsActions)[Name]
>;
