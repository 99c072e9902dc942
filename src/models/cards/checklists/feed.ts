import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { defineRecord, field, text } from "@/store/records";
import { checklistsActions } from "./actions";

const ChecklistItemIds = defineRecord({ id: field(text, ""), taskId: field(text, "") });
export const checklistsFeedHandlers = {
  [EntityType.CHECKLIST_ITEM]: {
    INSERT: ({ body }) =>
      checklistsActions.onAddItemToChecklistSuccess(body, ChecklistItemIds.from(body).taskId),
    UPDATE: ({ body }) =>
      checklistsActions.onUpdateChecklistItemData(body, ChecklistItemIds.from(body).taskId),
    DELETE: ({ body }) => {
      const { id, taskId } = ChecklistItemIds.from(body);
      return checklistsActions.onRemoveItemFromChecklistSuccess(id, taskId);
    },
  },
  [EntityType.CHECKLIST_ITEM_ASSIGNEE]: {
    INSERT: checklistsActions.onCreateChecklistItemAssignee,
    DELETE: checklistsActions.onDeleteChecklistItemAssignee,
  },
} satisfies FeedHandlers;
