import { Map as Table } from "immutable";
import type { LatestVisitedTasksData, ProjectViewData, TasksData } from "@/models/loading/viewData";
import { change } from "@/store/change";
import type { Ids } from "@/store/lists";
import {
  mergeRecord,
  mergeRecords,
  putEntries,
  putEntry,
  putEntriesExceptNewEmpty,
} from "@/store/tables";
import type { RoleByUserId } from "./actions";
import { Task } from "./Task";

/** The keys of all tables are card ids, except in `taskIdByMessageId`. */
export interface TasksState {
  readonly tasksData: Table<string, Task>;
  /**
   * Descriptions as the card screen shows them, including edits by the user. The description in
   * `tasksData` is the last one that the service has sent.
   */
  readonly taskDescriptions: Table<string, string>;
  /** Emoji codes by user id, grouped by card id. */
  readonly taskReactions: Table<string, Table<string, string>>;
  readonly taskPeopleIds: Table<string, Ids>;
  readonly taskPeopleRole: Table<string, RoleByUserId>;
  /** Only empty lists, for cards created on this device. The tags domain stores the actual tags. */
  readonly taskTagIds: Table<string, Ids>;
  readonly taskFollowerIds: Table<string, Ids>;
  /** Time at which the user last opened the card. */
  readonly taskLatestVisit: Table<string, number>;
  readonly taskAttachmentsIds: Table<string, Ids>;
  /** Id of the card that was created from a message, by message id. */
  readonly taskIdByMessageId: Table<string, string>;
  readonly projectIdsByTaskIds: Table<string, string>;
  /** Ids of the files that were sent in the chat of the card. */
  readonly taskFileIds: Table<string, Ids>;
  /** Whether the description editor contains unsaved text. */
  readonly isTaskDescriptionDirty: boolean;
  readonly isWaitingToUpdateProgress: boolean;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly TasksModel: TasksState;
  }
}

export const initialTasksState: TasksState = {
  tasksData: Table(),
  taskDescriptions: Table(),
  taskReactions: Table(),
  taskPeopleIds: Table(),
  taskPeopleRole: Table(),
  taskTagIds: Table(),
  taskFollowerIds: Table(),
  taskLatestVisit: Table(),
  taskAttachmentsIds: Table(),
  taskIdByMessageId: Table(),
  projectIdsByTaskIds: Table(),
  taskFileIds: Table(),
  isTaskDescriptionDirty: false,
  isWaitingToUpdateProgress: false,
};

/** Cards from a response. Each type of response contains only some of the optional tables. */
type FetchedCards = TasksData &
  Partial<
    Pick<
      ProjectViewData & LatestVisitedTasksData,
      "taskPeopleIds" | "taskPeopleRole" | "taskFollowerIds" | "taskReactions" | "taskLatestVisit"
    >
  >;

export const storeCards = (state: TasksState, data: FetchedCards): TasksState =>
  change(state, {
    tasksData: mergeRecords(state.tasksData, data.tasksData, Task.make),
    projectIdsByTaskIds: putEntries(state.projectIdsByTaskIds, data.projectIdsByTaskIds),
    taskPeopleIds: putEntriesExceptNewEmpty(state.taskPeopleIds, data.taskPeopleIds),
    taskPeopleRole: putEntriesExceptNewEmpty(state.taskPeopleRole, data.taskPeopleRole),
    taskFollowerIds: putEntriesExceptNewEmpty(state.taskFollowerIds, data.taskFollowerIds),
    taskReactions: putEntriesExceptNewEmpty(state.taskReactions, data.taskReactions),
    taskLatestVisit: putEntries(state.taskLatestVisit, data.taskLatestVisit),
  });

interface CardParts {
  readonly taskData?: Partial<Task> | undefined;
  readonly projectId?: string | undefined;
  readonly description?: string | undefined;
  readonly sourceMessageId?: string | undefined;
  readonly taskPeopleIds?: Ids | undefined;
  readonly taskPeopleRole?: RoleByUserId | undefined;
  readonly taskFollowerIds?: Ids | undefined;
  readonly taskAttachmentsIds?: Ids | undefined;
}

/** Stores the given parts of a card in their tables. Undefined parts change nothing. */
export function storeCard(state: TasksState, taskId: string, card: CardParts): TasksState {
  if (!taskId) return state;
  return change(state, {
    tasksData: card.taskData
      ? mergeRecord(state.tasksData, taskId, card.taskData, Task.make)
      : state.tasksData,
    projectIdsByTaskIds: putEntry(state.projectIdsByTaskIds, taskId, card.projectId),
    taskDescriptions: putEntry(state.taskDescriptions, taskId, card.description),
    taskIdByMessageId: putEntry(state.taskIdByMessageId, card.sourceMessageId ?? "", taskId),
    taskPeopleIds: putEntry(state.taskPeopleIds, taskId, card.taskPeopleIds),
    taskPeopleRole: putEntry(state.taskPeopleRole, taskId, card.taskPeopleRole),
    taskFollowerIds: putEntry(state.taskFollowerIds, taskId, card.taskFollowerIds),
    taskAttachmentsIds: putEntry(state.taskAttachmentsIds, taskId, card.taskAttachmentsIds),
  });
}
