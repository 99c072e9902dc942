import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { defineRecord, field, text } from "@/store/records";
import { checklistsActions } from "./actions";

const Ids = defineRecord({ id: field(text, ""), taskId: field(text, "") });
export const checklistsFeed = {
  [EntityType.CHECKLIST_ITEM]: {
    INSERT: ({ body }) =>
      checklistsActions.onAddItemToChecklistSuccess(body, Ids.from(body).taskId),
    UPDATE: ({ body }) => checklistsActions.onUpdateChecklistItemData(body, Ids.from(body).taskId),
    DELETE: ({ body }) => {
      const { id, taskId } = Ids.from(body);
      return checklistsActions.onRemoveItemFromChecklistSuccess(id, taskId);
    },
  },
  [EntityType.CHECKLIST_ITEM_ASSIGNEE]: {
    INSERT: checklistsActions.onCreateChecklistItemAssignee,
    DELETE: checklistsActions.onDeleteChecklistItemAssignee,
  },
} satisfies FeedRows;
