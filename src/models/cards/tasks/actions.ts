import type { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import type { PickedFile } from "@/models/chat/files/File";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { defineRecord, field, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { defaultDebounceTime } from "@/store/time";
import { getTaskDataFromChangedProps, getTaskRecordFromRestResponse, type Task } from "./Task";
import type { CopyCardOptions, TaskCreateSource, TaskPeopleRole, TaskStatus } from "./taskEnums";

/** Roles of users on a card, by user id. */
export type RoleByUserId = Table<string, string>;

interface CreatedTask {
  readonly task: Task;
  readonly people: Ids;
  readonly peopleRole: RoleByUserId;
  readonly taskFollowerIds: Ids;
  /** The number that defines the card's position in its list. */
  readonly index: number;
  readonly taskId: string;
  readonly projectId: string;
  readonly description: string;
  readonly sourceMessageId?: string | undefined;
}

interface TaskDetails {
  readonly taskId: string;
  /** This field and the next two are undefined if the response does not contain the card. */
  readonly taskData?: Partial<Task> | undefined;
  readonly taskDescription?: string | undefined;
  readonly projectId?: string | undefined;
  readonly taskAttachments: Ids;
  readonly taskFollowerIds: Ids;
  readonly taskPeopleIds: Ids;
  readonly taskPeopleRole: RoleByUserId;
}

interface TaskFollowers {
  readonly taskId: string;
  readonly taskFollowerIds: Ids;
}

/** Body of a feed message about a user on a card, or about a reaction. */
const TaskFeedMessageBody = defineRecord({
  userId: field(text, ""),
  role: field(text),
  taskId: field(text, ""),
  emojiCode: field(text, ""),
});
type PersonActivity = Pick<EntityActivity, "entityId" | "body">;
const parseTaskPerson = ({ entityId, body }: PersonActivity) => {
  const { userId, role } = TaskFeedMessageBody.from(body);
  return { taskId: entityId, userId, role };
};
const parseTaskFollower = (taskId: string, body: unknown) => ({
  taskId,
  userId: TaskFeedMessageBody.from(body).userId,
});

const { onUpdateTaskPeople, ...actions } = defineActions("TasksModel", {
  // New cards

  onTaskCreate: (
    taskFields: Partial<Task>,
    destinationTaskId?: string | null,
    createBelowDestination?: boolean,
    createAtTheEnd?: boolean,
    createAtTheBeginning?: boolean,
    listId?: string,
    taskPeople?: Table<string, TaskPeopleRole>,
    taskFollowerIds?: Ids,
    taskCreateSource?: TaskCreateSource,
  ) => ({
    taskFields,
    destinationTaskId,
    createBelowDestination,
    createAtTheEnd,
    createAtTheBeginning,
    listId,
    taskPeople,
    taskFollowerIds,
    taskCreateSource,
  }),
  onTaskCreateSuccess: (result: ActionResult<CreatedTask>) => result,
  onCreateTaskInEmptyList: (
    taskFields: Partial<Task>,
    taskPeople?: Table<string, TaskPeopleRole>,
    taskCreateSource?: TaskCreateSource,
  ) => ({ taskFields, taskPeople, taskCreateSource }),
  onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard: (
    spaceId: string | null | undefined,
    listId: string | null | undefined,
    userId: string | null | undefined,
    cardName: string,
  ) => ({ spaceId, listId, userId, cardName }),
  onCopyCard: (taskId: string, newName?: string, options?: Partial<CopyCardOptions>) => ({
    taskId,
    newName,
    options,
  }),

  // Fields of a card

  onTaskUpdate: (taskId: string, taskFields: Partial<Task>, ignoreDebounce?: boolean) => ({
    taskId,
    taskFields,
    ignoreDebounce,
  }),
  onUpdateName: (taskId: string, name: string) => ({ taskId, name }),
  onChangeDescription: (taskId: string, description: string) => ({ taskId, description }),
  onSetIsTaskDescriptionDirty: (isDirty: boolean) => ({ isDirty }),
  onChangeStatus: (taskId: string, status: TaskStatus, ignoreDebounce = false) => ({
    taskId,
    status,
    ignoreDebounce,
  }),
  onChangeProgressEstimate: (
    taskId: string,
    progressEstimate: number,
    ignoreDebounce = false,
    debounceTimeout: number = defaultDebounceTime,
  ) => ({ taskId, progressEstimate, ignoreDebounce, debounceTimeout }),
  onSetIsWaitingToUpdateProgress: (isWaiting: boolean) => ({ isWaiting }),
  onChangeDueDate: (taskId: string, dueDate: number | null, ignoreDebounce = false) => ({
    taskId,
    dueDate,
    ignoreDebounce,
  }),
  onChangeStartDate: (taskId: string, startDate: number | null, ignoreDebounce = false) => ({
    taskId,
    startDate,
    ignoreDebounce,
  }),
  onMoveTaskTimespan: (taskId: string, startDate: number, ignoreDebounce = false) => ({
    taskId,
    startDate,
    ignoreDebounce,
  }),
  onResizeTaskTimePeriod: (taskId: string, timestamp: number, edge: "left" | "right") => ({
    taskId,
    timestamp,
    edge,
  }),
  onArchiveTask: (taskId: string) => ({ taskId }),
  onUnarchiveTask: (taskId: string) => ({ taskId }),

  // Position of a card

  onMoveTask: (
    sourceTaskId: string,
    destinationTaskId: string | null | undefined,
    destinationListId: string | null | undefined,
    sourceProjectId: string,
    destinationProjectId: string,
    moveBelowDestination?: boolean,
  ) => ({
    sourceTaskId,
    destinationTaskId,
    destinationListId,
    sourceProjectId,
    destinationProjectId,
    moveBelowDestination,
  }),
  onMoveTaskInSections: (
    taskId: string,
    sourceListTaskIndex: number,
    destinationListTaskIndex: number,
    sourceListId: string,
    destinationListId?: string | null,
    destinationProjectId?: string | null,
  ) => ({
    taskId,
    sourceListTaskIndex,
    destinationListTaskIndex,
    sourceListId,
    destinationListId,
    destinationProjectId,
  }),
  onMoveTaskSuccess: (
    result: ActionResult<{ readonly projectId: string; readonly taskId: string }>,
  ) => result,

  // Users and followers of a card

  onAddToTaskPeople: (taskId: string, userId: string, role: TaskPeopleRole) => ({
    taskId,
    userId,
    role,
  }),
  onRemoveFromTaskPeople: (taskId: string, userId: string) => ({ taskId, userId }),
  onCreateUserAndAddToSubscribers: (taskId: string, email: string, role: TaskPeopleRole) => ({
    taskId,
    email,
    role,
  }),
  onUpdateTaskPeopleIds: (taskId: string, userIds: Iterable<string>) => ({
    taskId,
    taskPeopleIds: [...userIds],
  }),
  onUpdateTaskPeopleRole: (taskId: string, taskPeopleRole: RoleByUserId) => ({
    taskId,
    taskPeopleRole,
  }),
  onAddUserToTaskFollowers: (taskId: string, userId: string) => ({ taskId, userId }),
  onAddUserToTaskFollowersSuccess: (result: ActionResult<TaskFollowers>) => result,
  onRemoveUserFromTaskFollowers: (taskId: string, userId: string) => ({ taskId, userId }),
  onRemoveUserFromTaskFollowersSuccess: (result: ActionResult<TaskFollowers>) => result,
  /** Sets the remaining followers of several cards. The keys of the table are card ids. */
  onRemoveUserFromTasksFollowers: (tasksFollowerIds: Table<string, Ids>) => ({ tasksFollowerIds }),

  // Details, files and reactions of a card

  onFetchTaskDetails: (taskId: string) => ({ taskId }),
  onFetchTaskDetailsSuccess: (result: ActionResult<TaskDetails>) => result,
  onSetUserLatestTaskVisitDate: (taskId: string, date: number) => ({ taskId, date }),
  onAddFilesToTaskAttachments: (files: readonly PickedFile[], taskId: string) => ({
    files,
    taskId,
  }),
  onAddFileToTaskAttachments: (fileId: string, taskId: string) => ({ fileId, taskId }),
  onAddFileToTaskAttachmentsSuccess: (fileId: string, taskId: string) => ({ fileId, taskId }),
  onDeleteTaskAttachment: (fileId: string, taskId: string) => ({ fileId, taskId }),
  onDeleteTaskAttachmentSuccess: (fileId: string, taskId: string) => ({ fileId, taskId }),
  onAddFileIdToTaskFileIds: (fileId: string, taskId: string) => ({ fileId, taskId }),
  onBatchTaskFileIds: (fileIds: Ids, taskId: string) => ({ fileIds, taskId }),
  /** Stores which cards were created from messages of a chat. */
  onBatchTasksSources: (tasksFromMessagesSourceData: {
    readonly taskIdByMessageId: Table<string, string>;
    readonly projectIdByTaskId: Table<string, string>;
  }) => ({ tasksFromMessagesSourceData }),
  onAddTaskReaction: (taskId: string, emojiCode: string) => ({ taskId, emojiCode }),
  onAddTaskReactionSuccess: (
    result: ActionResult<{
      readonly taskId: string;
      readonly userId: string;
      readonly emojiCode: string;
    }>,
  ) => result,
  onRemoveTaskReaction: (taskId: string, emojiCode: string) => ({ taskId, emojiCode }),
  onRemoveTaskReactionSuccess: (
    result: ActionResult<{ readonly taskId: string; readonly userId: string }>,
  ) => result,

  // Data from the feed

  onCreateTaskData: ({ body }: EntityActivity) => {
    const taskData = getTaskRecordFromRestResponse(body);
    const { id = "", taskListId, projectId, order, sourceMessageId } = taskData;
    return { taskData: { ...taskData, id }, taskListId, projectId, order, sourceMessageId };
  },
  onUpdateTaskData: ({ body }: EntityActivity) =>
    getTaskDataFromChangedProps(getTaskRecordFromRestResponse(body).id ?? "", body),
  onAddTaskPerson: parseTaskPerson,
  onUpdateTaskPeople: parseTaskPerson,
  onRemoveTaskPerson: ({ entityId, body }: PersonActivity) => ({
    taskId: entityId,
    userId: TaskFeedMessageBody.from(body).userId,
  }),
  onAddTaskFollower: parseTaskFollower,
  onRemoveTaskFollower: parseTaskFollower,
  onUpdateTaskReactionData: ({ body }: EntityActivity) => {
    const { taskId, userId, emojiCode } = TaskFeedMessageBody.from(body);
    return { taskId, userId, emojiCode };
  },
  onRemoveTaskReactionData: ({ body }: EntityActivity) => {
    const { taskId, userId } = TaskFeedMessageBody.from(body);
    return { taskId, userId };
  },
  onCreateTaskAttachmentsIds: (taskId: string, fileIds: unknown) => ({
    taskId,
    taskAttachmentsIds: listOf(text)(fileIds),
  }),

  // No code dispatches the actions below. They are reserved for later.

  onTaskDeleteSuccess: (result: ActionResult<{ readonly taskId: string }>) => result,
  onMoveSection: (
    sourceSectionId: string,
    destinationSectionId: string,
    sourceProjectId: string,
    destinationProjectId: string,
  ) => ({ sourceSectionId, destinationSectionId, sourceProjectId, destinationProjectId }),
  onCopySection: (sectionId: string, sectionName: string) => ({ sectionId, sectionName }),
});

/** Actions for cards. The code calls a card a task, like the service does. */
export const tasksActions = { ...actions, onUpdateTaskPerson: onUpdateTaskPeople };

export type TasksAction<Name extends keyof typeof tasksActions> = ReturnType<
  (typeof tasksActions)[Name]
>;
