import { Map as Table } from "immutable";
import type { LatestVisitedTasksData, ProjectViewData, TasksData } from "@/models/loading/viewData";
import { change } from "@/store/change";
import type { Ids } from "@/store/lists";
import { mergeRecord, mergeRecords, putEntries, putEntry, putFilledEntries } from "@/store/tables";
import type { Roles } from "./actions";
import { Task } from "./Task";

/** All tables but one have the card's id as their key. */
export interface TasksState {
  readonly tasksData: Table<string, Task>;
  /** What the card screen shows; the card's record has what the service last told. */
  readonly taskDescriptions: Table<string, string>;
  /** The emoji with which each person reacted. */
  readonly taskReactions: Table<string, Table<string, string>>;
  readonly taskPeopleIds: Table<string, Ids>;
  readonly taskPeopleRole: Table<string, Roles>;
  /** An empty list for each card created here. The tags of cards are in their own domain. */
  readonly taskTagIds: Table<string, Ids>;
  readonly taskFollowerIds: Table<string, Ids>;
  /** When the signed-in person last opened the card. */
  readonly taskLatestVisit: Table<string, number>;
  readonly taskAttachmentsIds: Table<string, Ids>;
  /** By message: the card that was made of it. */
  readonly taskIdByMessageId: Table<string, string>;
  readonly projectIdsByTaskIds: Table<string, string>;
  /** The files in the card's chat. */
  readonly taskFileIds: Table<string, Ids>;
  /** The description editor holds text that is not saved. */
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

/** What fetches tell of many cards; each brings a part of this. */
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
    taskPeopleIds: putFilledEntries(state.taskPeopleIds, data.taskPeopleIds),
    taskPeopleRole: putFilledEntries(state.taskPeopleRole, data.taskPeopleRole),
    taskFollowerIds: putFilledEntries(state.taskFollowerIds, data.taskFollowerIds),
    taskReactions: putFilledEntries(state.taskReactions, data.taskReactions),
    taskLatestVisit: putEntries(state.taskLatestVisit, data.taskLatestVisit),
  });

interface CardParts {
  readonly taskData?: Partial<Task> | undefined;
  readonly projectId?: string | undefined;
  readonly description?: string | undefined;
  readonly sourceMessageId?: string | undefined;
  readonly taskPeopleIds?: Ids | undefined;
  readonly taskPeopleRole?: Roles | undefined;
  readonly taskFollowerIds?: Ids | undefined;
  readonly taskAttachmentsIds?: Ids | undefined;
}

/** Puts what is told of a card into its tables; what is absent leaves its table alone. */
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
