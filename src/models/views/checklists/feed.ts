import { EntityType } from "../../../client/entityEnums";
import { defineRecord, field, text } from "../../../store/records";
import type { FeedRows } from "../../live/feed/FeedRows";
import { checklistsActions } from "./actions";

const Ids = defineRecord({ id: field(text, ""), taskId: field(text, "") });
const idsOf = (item: unknown) => Ids.make(Ids.read(item));

export const checklistsFeed = {
  [EntityType.CHECKLIST_ITEM]: {
    INSERT: ({ body }) => checklistsActions.onAddItemToChecklistSuccess(body, idsOf(body).taskId),
    UPDATE: ({ body }) => checklistsActions.onUpdateChecklistItemData(body, idsOf(body).taskId),
    DELETE: ({ body }) => {
      const { id, taskId } = idsOf(body);
      return checklistsActions.onRemoveItemFromChecklistSuccess(id, taskId);
    },
  },
  [EntityType.CHECKLIST_ITEM_ASSIGNEE]: {
    INSERT: checklistsActions.onCreateChecklistItemAssignee,
    DELETE: checklistsActions.onDeleteChecklistItemAssignee,
  },
} satisfies FeedRows;
