import { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { entity, asObject, listOf, tableOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { timestampNow } from "@/store/time";
import { ChecklistItem } from "./ChecklistItem";

const parseChecklistAssignee = ({ entityId, body }: EntityActivity) => ({
  checklistItemId: entityId,
  userId: text(asObject(body).userId) ?? "",
});

type ChecklistItemChanges = Partial<ChecklistItem> & Pick<ChecklistItem, "id">;

const assignee = (checklistItemId: string, userId: string) => ({ checklistItemId, userId });
const failure = (actionResult: ActionResult) => ({ actionResult });

export const checklistsActions = defineActions("ChecklistsModel", {
  onAddItemToChecklist: (taskId: string, previousChecklistItemId: string | null, name: string) => ({
    taskId,
    previousChecklistItemId,
    name,
  }),
  /** Dispatched for the user's own edits and for feed messages. */
  onAddItemToChecklistSuccess: (item: unknown, taskId: string) => ({
    checklistItemData: ChecklistItem.from(item),
    taskId,
  }),
  onAddItemToChecklistFailure: failure,
  /** Resets `wasJustCreated` of an item. */
  onNewChecklistItemSeen: (checklistItemId: string) => ({ checklistItemId }),

  onRemoveItemFromChecklist: (taskId: string, checklistItemId: string) => ({
    taskId,
    checklistItemId,
  }),
  /** Dispatched for the user's own edits and for feed messages. */
  onRemoveItemFromChecklistSuccess: (id: string, taskId: string) => ({ id, taskId }),
  onRemoveItemFromChecklistFailure: failure,

  onChangeChecklistItemData: (
    checklistItemId: string,
    checklistItemFields: Partial<ChecklistItem>,
    taskId: string,
    updatedAt: number = timestampNow(),
  ) => ({ checklistItemId, checklistItemFields, taskId, updatedAt }),
  onChangeChecklistItemDataSuccess: (
    actionResult: ActionResult<{ readonly checklistItemData: ChecklistItemChanges }>,
  ) => ({ actionResult }),
  onChangeChecklistItemDataFailure: failure,
  onChangeChecklistItemText: (
    checklistItemId: string,
    newText: string,
    taskId: string,
    ignoreDebounce = false,
    updatedAt: number = timestampNow(),
  ) => ({ checklistItemId, text: newText, taskId, ignoreDebounce, updatedAt }),
  /** Dispatched for feed messages. */
  onUpdateChecklistItemData: (item: unknown, taskId: string) => ({
    checklistItem: ChecklistItem.from(item),
    taskId,
    entityHistory: asObject(item).entityHistory,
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

  /** Stores the complete checklist of a card. `items` is an object with item ids as keys. */
  onBatchChecklistItemsData: (items: unknown, taskId: string) => {
    const checklistItemsData =
      tableOf((item) => entity(item) && ChecklistItem.from(item))(items) ?? Table();
    return {
      taskIdsByChecklistItemIds: checklistItemsData.map(() => taskId),
      checklistItemsData,
      taskId,
    };
  },

  // Assignees of checklist items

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
  /** Stores the assignees of checklist items. `assignees` contains lists of user ids by item id. */
  onBatchChecklistItemsAssignees: (assignees: unknown) => ({
    checklistItemsAssignees: tableOf(listOf(text))(assignees) ?? Table<string, Ids>(),
  }),
  /** Dispatched for feed messages. */
  onCreateChecklistItemAssignee: parseChecklistAssignee,
  onDeleteChecklistItemAssignee: parseChecklistAssignee,
});

export type ChecklistsAction<Name extends keyof typeof checklistsActions> = ReturnType<
  (typeof checklistsActions)[Name]
>;
