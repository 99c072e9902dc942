import { Map as Table } from "immutable";
import { isObject } from "@/store/records";
import { EnabledStatus, ExtensionNamespace, FieldType, TargetType } from "./extensionEnums";

/** Values of custom fields, by id. They are not validated, so check their type. */
export type CustomFields = Table<string, unknown>;

/** Returns the id under which the store keeps the value of a custom field. */
export const generateExtensionCustomFieldId = (
  extensionId: string,
  targetType: string,
  targetId: string,
  fieldType: string,
) => [extensionId, targetType, targetId, fieldType].join(":");

/** Returns the name of a custom field in requests that change its value. */
export const generateExtensionCustomFieldKey = (namespace: ExtensionNamespace, fieldType: string) =>
  `${namespace}.${fieldType}`;

/** Converts the custom fields of a response, which are grouped by type, extension and target. */
export const getCustomFieldsMap = (response: unknown, targetType: TargetType): CustomFields =>
  Table(
    getEntries(response).flatMap(([fieldType, byExtension]) =>
      getEntries(byExtension).flatMap(([extensionId, byTarget]) =>
        getEntries(byTarget).map(([targetId, value]) => [
          generateExtensionCustomFieldId(extensionId, targetType, targetId, fieldType),
          value,
        ]),
      ),
    ),
  );

const getEntries = (value: unknown) => (isObject(value) ? Object.entries(value) : []);

const enabledFieldByExtension: Readonly<Partial<Record<ExtensionNamespace, EnabledStatus>>> = {
  [ExtensionNamespace.AGILE]: EnabledStatus.ESTIMATES_ENABLED,
  [ExtensionNamespace.TASK_VOTING]: EnabledStatus.VOTING_ENABLED,
  [ExtensionNamespace.TASK_RECURRENCE]: EnabledStatus.RECURRING_TASKS_ENABLED,
};

/**
 * Returns the name of the custom field that says where an extension is enabled. Returns undefined
 * for extensions that can't be enabled for single spaces.
 */
export function extensionEnabledStatusField(
  namespace: ExtensionNamespace,
  targetType: TargetType,
): string | undefined {
  if (targetType === TargetType.PROJECT) return enabledFieldByExtension[namespace];
  return targetType === TargetType.ORGANIZATION && namespace in enabledFieldByExtension
    ? FieldType.ENABLED_STATUS
    : undefined;
}
