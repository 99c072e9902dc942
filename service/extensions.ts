/*
 * Lists the extensions on offer and reads and writes the custom field values that they keep for
 * entities. Both the list and the writes derive an extension's id from its namespace with
 * `textToUuid`, so a stored value refers to the same id that the list shows. Writes go through
 * `setCustomField`, which stores one entity per value, and `getCustomFields` gathers these into
 * one nested object.
 */
import { textToUuid } from "@/store/textToUuid";
import type { Data } from "./Data";
import type { ExtensionCustomFieldValue } from "./entities";

const extension = (namespace: string, name: string, description: string) => ({
  id: textToUuid(namespace),
  namespace,
  name,
  description,
  thumbnailUrl: null,
  type: "internal",
  isInMarketplace: true,
});

/** Extensions that a workspace can enable. */
export const extensions = [
  extension("agile", "Estimates", "How much work a card is, and all cards of a list together."),
  extension("task-voting", "Card reactions", "Say with an emoji what you think of a card."),
  extension("task-recurrence", "Recurring cards", "Cards that come back on their own."),
  extension("chat-with-me", "Chat with me", "A link by which anybody can write to you."),
];

/** Returns the custom fields of entities: values by field name, extension id and entity id. */
export function getCustomFields(data: Data, targetIds: readonly string[]) {
  const response: Record<string, Record<string, Record<string, unknown>>> = {};
  for (const targetId of targetIds) {
    for (const field of data.filter("extensionCustomFieldValue", { targetId })) {
      // Create each level only when a value needs it, so entities without values leave no trace in
      // the response.
      const byExtension = (response[field.name] ??= {});
      (byExtension[field.extensionId] ??= {})[targetId] = field.value;
    }
  }
  return response;
}

/** Stores the value of an extension's custom field for an entity. */
export function setCustomField(
  data: Data,
  namespace: string,
  field: Omit<ExtensionCustomFieldValue, "id" | "extensionId">,
) {
  const extensionId = textToUuid(namespace);
  // The id depends only on extension, entity and field name, so a later value for the same field
  // gets the same id.
  const id = [extensionId, field.targetId, field.name].join(":");
  data.put("extensionCustomFieldValue", { ...field, id, extensionId });
}

export const setEstimatedEffort = (data: Data, taskId: string, effort: number) =>
  setCustomField(data, "agile", {
    targetType: "task",
    targetId: taskId,
    name: "estimatedEffort",
    value: effort,
  });
