import type { Map as Table } from "immutable";
import type { ChecklistItem } from "@/models/cards/checklists/ChecklistItem";
import type { Task } from "@/models/cards/tasks/Task";
import type { Ids } from "@/store/lists";

// Parsed responses, before the domains store them. Fields that a response lacks are missing here,
// so that their stored values stay. Large tables are native Maps, which are faster to create.

type ById<V> = ReadonlyMap<string, V>;

export interface TasksData {
  /** Only the fields that the response contains. Other fields of a stored card do not change. */
  readonly tasksData: ById<Partial<Task>>;
  /** The number that defines a card's position in its list, by list id and card id. */
  readonly tasksOrderByListId: ById<ById<number>>;
  readonly listIdByTaskId: ById<string>;
  readonly projectIdsByTaskIds: ById<string>;
}

export interface ListsData {
  readonly normalizedListsData: {
    readonly names: ById<string>;
    readonly orders: ById<number>;
    readonly isArchivedStatuses: ById<boolean>;
    readonly projectIdsByListIds: ById<string>;
  };
  /** The number that defines a list's position in its space, by space id and list id. */
  readonly listsOrderByProjectId: ById<ById<number>>;
}

export interface ChecklistsData {
  readonly checklistItemsData: ById<Partial<ChecklistItem>>;
  readonly checklistsByTaskId: ById<Ids>;
  readonly taskIdByChecklistItemId: ById<string>;
}

interface CardMembersData {
  readonly taskPeopleIds: ById<Ids>;
  /** Roles by card id and user id. */
  readonly taskPeopleRole: ById<Table<string, string>>;
}

/** Data that the boards of spaces and of conversations have in common. */
interface BoardData extends TasksData, ListsData, CardMembersData {
  readonly listFollowers?: ById<Ids> | undefined;
  readonly taskFollowerIds?: ById<Ids> | undefined;
  readonly taskTagIds?: ById<Ids> | undefined;
  /** Emoji reactions by card id and user id. */
  readonly taskReactions: ById<Table<string, string>>;
}

export interface ProjectViewData extends BoardData, ChecklistsData {
  readonly projectFollowerIds: Ids;
}

export interface ConversationViewData extends BoardData {
  /** Ids of followers by space id. */
  readonly projectsFollowerIds: ById<Ids>;
}

export interface ProjectListsData extends ListsData {
  readonly listFollowers?: ById<Ids> | undefined;
}

export interface ProjectTasksData extends TasksData, CardMembersData, ChecklistsData {
  readonly taskFollowerIds?: ById<Ids> | undefined;
  readonly taskTagIds?: ById<Ids> | null;
}

export interface LatestVisitedTasksData extends TasksData {
  readonly taskLatestVisit: ById<number>;
  readonly projectIdsByListIds: ById<string>;
}
