import { Map as Table } from "immutable";
import { isObject } from "@/store/records";
import { EnabledStatus, ExtensionNamespace, FieldType, TargetType } from "./extensionEnums";

/** The values of custom fields, by the ids made below. Whoever reads one checks of what kind it is. */
export type CustomFields = Table<string, unknown>;

/** Under which id the phone keeps the value of a custom field. */
export const generateExtensionCustomFieldId = (
  extensionId: string,
  targetType: string,
  targetId: string,
  fieldType: string,
) => [extensionId, targetType, targetId, fieldType].join(":");

/** Under which name the service is told of a new value. */
export const generateExtensionCustomFieldKey = (namespace: ExtensionNamespace, fieldType: string) =>
  `${namespace}.${fieldType}`;

/** The custom fields of an answer, which has them by field, then by extension, then by target. */
export const getCustomFieldsMap = (answer: unknown, targetType: TargetType): CustomFields =>
  Table(
    entriesOf(answer).flatMap(([fieldType, byExtension]) =>
      entriesOf(byExtension).flatMap(([extensionId, byTarget]) =>
        entriesOf(byTarget).map(([targetId, value]) => [
          generateExtensionCustomFieldId(extensionId, targetType, targetId, fieldType),
          value,
        ]),
      ),
    ),
  );

const entriesOf = (value: unknown) => (isObject(value) ? Object.entries(value) : []);

const spaceFields: Readonly<Partial<Record<ExtensionNamespace, EnabledStatus>>> = {
  [ExtensionNamespace.AGILE]: EnabledStatus.ESTIMATES_ENABLED,
  [ExtensionNamespace.TASK_VOTING]: EnabledStatus.VOTING_ENABLED,
  [ExtensionNamespace.TASK_RECURRENCE]: EnabledStatus.RECURRING_TASKS_ENABLED,
};

/** The field of a workspace or space that says where an extension is on, if it has one. */
export function extensionEnabledStatusField(
  namespace: ExtensionNamespace,
  targetType: TargetType,
): string | undefined {
  if (targetType === TargetType.PROJECT) return spaceFields[namespace];
  return targetType === TargetType.ORGANIZATION && namespace in spaceFields
    ? FieldType.ENABLED_STATUS
    : undefined;
}
