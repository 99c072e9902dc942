import type { Map as Table } from "immutable";
import type { ChecklistItem } from "@/models/cards/checklists/ChecklistItem";
import type { Task } from "@/models/cards/tasks/Task";
import type { Ids } from "@/store/lists";

// What the answers of the service become before the domains take them over. A field that an answer
// lacks is absent here too, so that it leaves alone what is known.

export interface TasksData {
  /** What the answer tells of each card; the rest of a known card stays. */
  readonly tasksData: Table<string, Partial<Task>>;
  /** By list, the order value of each of its cards. */
  readonly tasksOrderByListId: Table<string, Table<string, number>>;
  readonly listIdByTaskId: Table<string, string>;
  readonly projectIdsByTaskIds: Table<string, string>;
}

export interface ListsData {
  readonly normalizedListsData: {
    readonly names: Table<string, string>;
    readonly orders: Table<string, number>;
    readonly isArchivedStatuses: Table<string, boolean>;
    readonly projectIdsByListIds: Table<string, string>;
  };
  /** By space, the order value of each of its lists. */
  readonly listsOrderByProjectId: Table<string, Table<string, number>>;
}

export interface ChecklistsData {
  readonly checklistItemsData: Table<string, Partial<ChecklistItem>>;
  readonly checklistsByTaskId: Table<string, Ids>;
  readonly taskIdByChecklistItemId: Table<string, string>;
}

interface PeopleData {
  readonly taskPeopleIds: Table<string, Ids>;
  /** By card, the role of each of its people. */
  readonly taskPeopleRole: Table<string, Table<string, string>>;
}

/** What the boards of spaces and of conversations have in common. */
interface BoardData extends TasksData, ListsData, PeopleData {
  readonly listFollowers?: Table<string, Ids> | undefined;
  readonly taskFollowerIds?: Table<string, Ids> | undefined;
  readonly taskTagIds?: Table<string, Ids> | undefined;
  /** By card, the emoji with which each person reacted. */
  readonly taskReactions: Table<string, Table<string, string>>;
}

export interface ProjectViewData extends BoardData, ChecklistsData {
  readonly projectFollowerIds: Ids;
}

export interface ConversationViewData extends BoardData {
  /** By space, who follows it. */
  readonly projectsFollowerIds: Table<string, Ids>;
}

export interface ProjectListsData extends ListsData {
  readonly listFollowers?: Table<string, Ids> | undefined;
}

export interface ProjectTasksData extends TasksData, PeopleData, ChecklistsData {
  readonly taskFollowerIds?: Table<string, Ids> | undefined;
  readonly taskTagIds?: Table<string, Ids> | null;
}

export interface LatestVisitedTasksData extends TasksData {
  readonly taskLatestVisit: Table<string, number>;
  readonly projectIdsByListIds: Table<string, string>;
}
