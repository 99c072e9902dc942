import { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { entity, fieldsOf, listOf, tableOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { timestampNow } from "@/store/time";
import { ChecklistItem } from "./ChecklistItem";

const readAssignee = ({ entityId, body }: EntityActivity) => ({
  checklistItemId: entityId,
  userId: text(fieldsOf(body).userId) ?? "",
});

type ChangedItem = Partial<ChecklistItem> & Pick<ChecklistItem, "id">;

const assignee = (checklistItemId: string, userId: string) => ({ checklistItemId, userId });
const failure = (actionResult: ActionResult) => ({ actionResult });

/** What happens to the checklists of cards. */
export const checklistsActions = defineActions("ChecklistsModel", {
  onAddItemToChecklist: (taskId: string, previousChecklistItemId: string | null, name: string) => ({
    taskId,
    previousChecklistItemId,
    name,
  }),
  /** Also from the feed. */
  onAddItemToChecklistSuccess: (item: unknown, taskId: string) => ({
    checklistItemData: ChecklistItem.from(item),
    taskId,
  }),
  onAddItemToChecklistFailure: failure,
  /** The item was created on this device; from now on it is one like others. */
  onNewChecklistItemSeen: (checklistItemId: string) => ({ checklistItemId }),

  onRemoveItemFromChecklist: (taskId: string, checklistItemId: string) => ({
    taskId,
    checklistItemId,
  }),
  /** Also from the feed. */
  onRemoveItemFromChecklistSuccess: (id: string, taskId: string) => ({ id, taskId }),
  onRemoveItemFromChecklistFailure: failure,

  onChangeChecklistItemData: (
    checklistItemId: string,
    checklistItemFields: Partial<ChecklistItem>,
    taskId: string,
    updatedAt: number = timestampNow(),
  ) => ({ checklistItemId, checklistItemFields, taskId, updatedAt }),
  onChangeChecklistItemDataSuccess: (
    actionResult: ActionResult<{ readonly checklistItemData: ChangedItem }>,
  ) => ({ actionResult }),
  onChangeChecklistItemDataFailure: failure,
  onChangeChecklistItemText: (
    checklistItemId: string,
    newText: string,
    taskId: string,
    ignoreDebounce = false,
    updatedAt: number = timestampNow(),
  ) => ({ checklistItemId, text: newText, taskId, ignoreDebounce, updatedAt }),
  /** From the feed. */
  onUpdateChecklistItemData: (item: unknown, taskId: string) => ({
    checklistItem: ChecklistItem.from(item),
    taskId,
    entityHistory: fieldsOf(item).entityHistory,
  }),
  onUpdateChecklistItemDataSuccess: (checklistItem: ChecklistItem) => ({ checklistItem }),

  onMoveChecklistItem: (checklistItemId: string, selectedPosition: number, taskId: string) => ({
    checklistItemId,
    selectedPosition,
    taskId,
  }),
  onUpdateChecklistItemsOrder: (updatedOrders: Table<string, number>) => ({ updatedOrders }),
  onConvertChecklistItemToCard: (
    cardName: string,
    listId: string,
    projectId: string,
    checklistItemId: string,
    sourceTaskId: string,
  ) => ({ cardName, listId, projectId, checklistItemId, sourceTaskId }),

  /** The whole checklist of a card, as its details bring it: an object from id to item. */
  onBatchChecklistItemsData: (items: unknown, taskId: string) => {
    const checklistItemsData =
      tableOf((item) => entity(item) && ChecklistItem.from(item))(items) ?? Table();
    return {
      taskIdsByChecklistItemIds: checklistItemsData.map(() => taskId),
      checklistItemsData,
      taskId,
    };
  },

  // People who are assigned to items

  onAddChecklistItemAssignee: assignee,
  onRemoveChecklistItemAssignee: assignee,
  onCreateUserAndAddToSubscribers: (checklistItemId: string, email: string, userId: string) => ({
    checklistItemId,
    email,
    userId,
  }),
  onUpdateChecklistItemAssignees: (checklistItemId: string, assigneeIds: Iterable<string>) => ({
    checklistItemId,
    assigneeIds: [...assigneeIds],
  }),
  /** With the details of a card: an object from item to its assignees. */
  onBatchChecklistItemsAssignees: (assignees: unknown) => ({
    checklistItemsAssignees: tableOf(listOf(text))(assignees) ?? Table<string, Ids>(),
  }),
  /** From the feed. */
  onCreateChecklistItemAssignee: readAssignee,
  onDeleteChecklistItemAssignee: readAssignee,
});

export type ChecklistsAction<Name extends keyof typeof checklistsActions> = ReturnType<
  (typeof checklistsActions)[Name]
>;
