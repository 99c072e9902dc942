/**
 * Describes lists, cards and the records that belong to them. They refer to each other by id: a
 * card names its list, and most other records name their card.
 */
export interface TaskList {
  readonly id: string;
  readonly projectId: string;
  readonly name: string;
  readonly order: number;
  readonly isArchived: boolean;
}

export interface TaskListFollower {
  readonly id: string;
  readonly taskListId: string;
  readonly userId: string;
}

export interface Task {
  readonly id: string;
  /** Always the same as the `projectId` of the card's list. */
  readonly projectId: string;
  readonly taskListId: string;
  readonly name: string;
  readonly description: string;
  readonly creatorId: string;
  /**
   * Position in the list. If a card is placed on a taken value, `shiftFollowingItems` raises the
   * others from there on.
   */
  readonly order: number;
  readonly status: "complete" | "incomplete";
  readonly progress: number;
  readonly isArchived: boolean;
  readonly startDate: number | null;
  /**
   * In milliseconds, as it is compared with `Date.now()`, or null if the card is never due.
   */
  readonly dueDate: number | null;
  readonly sourceMessageId: string | null;
}

type TaskRole = "owner" | "collaborator" | "assignee";

export interface TaskPerson {
  /**
   * Must contain the card's id: `copyCard` replaces that part to get a new id for the copy's link.
   */
  readonly id: string;
  readonly taskId: string;
  readonly userId: string;
  readonly role: TaskRole;
}

export interface TaskFollower {
  readonly id: string;
  readonly taskId: string;
  readonly userId: string;
}

export interface TaskTag {
  readonly id: string;
  readonly taskId: string;
  readonly tagId: string;
}

export interface TaskAttachment {
  readonly id: string;
  readonly taskId: string;
  readonly fileId: string;
}

export interface TaskReaction {
  readonly id: string;
  readonly taskId: string;
  readonly userId: string;
  readonly emojiCode: string;
}

export interface ChecklistItem {
  readonly id: string;
  readonly taskId: string;
  readonly name: string;
  readonly order: number;
  readonly isChecked: boolean;
}

export interface ChecklistItemAssignee {
  readonly id: string;
  /**
   * The only way to the card, through the item's `taskId`.
   */
  readonly checklistItemId: string;
  readonly userId: string;
}

/** Schedule of a card that is repeated regularly. */
export interface TaskRecurrenceSettings {
  readonly id: string;
  readonly taskId: string;
  readonly nextRecurrenceAt: unknown;
  /** All other settings. This local service stores them, but never repeats a card. */
  readonly value: object;
}
