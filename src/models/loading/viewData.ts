import type { Map as Table } from "immutable";
import type { ChecklistItem } from "@/models/cards/checklists/ChecklistItem";
import type { Task } from "@/models/cards/tasks/Task";
import type { Ids } from "@/store/lists";

// What the answers of the service become before the domains take them over. A field that an answer
// lacks is absent here too, so that it leaves alone what is known. Long tables are native Maps: a phone
// would look up thousands of ids to make others, only to do it again when they are stored.

type ById<V> = ReadonlyMap<string, V>;

export interface TasksData {
  /** What the answer tells of each card; the rest of a known card stays. */
  readonly tasksData: ById<Partial<Task>>;
  /** By list, the order value of each of its cards. */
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
  /** By space, the order value of each of its lists. */
  readonly listsOrderByProjectId: ById<ById<number>>;
}

export interface ChecklistsData {
  readonly checklistItemsData: ById<Partial<ChecklistItem>>;
  readonly checklistsByTaskId: ById<Ids>;
  readonly taskIdByChecklistItemId: ById<string>;
}

interface PeopleData {
  readonly taskPeopleIds: ById<Ids>;
  /** By card, the role of each of its people. */
  readonly taskPeopleRole: ById<Table<string, string>>;
}

/** What the boards of spaces and of conversations have in common. */
interface BoardData extends TasksData, ListsData, PeopleData {
  readonly listFollowers?: ById<Ids> | undefined;
  readonly taskFollowerIds?: ById<Ids> | undefined;
  readonly taskTagIds?: ById<Ids> | undefined;
  /** By card, the emoji with which each person reacted. */
  readonly taskReactions: ById<Table<string, string>>;
}

export interface ProjectViewData extends BoardData, ChecklistsData {
  readonly projectFollowerIds: Ids;
}

export interface ConversationViewData extends BoardData {
  /** By space, who follows it. */
  readonly projectsFollowerIds: ById<Ids>;
}

export interface ProjectListsData extends ListsData {
  readonly listFollowers?: ById<Ids> | undefined;
}

export interface ProjectTasksData extends TasksData, PeopleData, ChecklistsData {
  readonly taskFollowerIds?: ById<Ids> | undefined;
  readonly taskTagIds?: ById<Ids> | null;
}

export interface LatestVisitedTasksData extends TasksData {
  readonly taskLatestVisit: ById<number>;
  readonly projectIdsByListIds: ById<string>;
}
