import { Map as Table } from "immutable";
import { viewDataActions } from "@/models/loading/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { mergeLists, removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { changeRecord, putEntries, putEntry, updateEntry } from "@/store/tables";
import { tasksActions } from "./actions";
import { initialTasksState, storeCard, storeCards, type TasksState } from "./state";
import type { Task } from "./Task";
import { TaskPeopleRole, TaskStatus } from "./taskEnums";

export const tasksReducer = createReducer(initialTasksState, (on) => {
  // Fetched, created, changed and deleted cards

  for (const fetched of [
    viewDataActions.onFetchProjectViewDataSuccess,
    viewDataActions.onFetchConversationViewDataSuccess,
    viewDataActions.onFetchProjectTasksDataSuccess,
    viewDataActions.onFetchListTasksDataSuccess,
  ]) {
    on(fetched, (state, { payload }) => storeCards(state, payload.data));
  }
  on(viewDataActions.onFetchUserLatestVisitedTasksSuccess, (state, { payload }) =>
    storeCards(state, payload),
  );
  on(tasksActions.onFetchTaskDetailsSuccess, (state, { payload: { data } }) =>
    storeCard(state, data.taskId, {
      ...data,
      description: data.taskDescription,
      taskAttachmentsIds: data.taskAttachments,
    }),
  );
  on(tasksActions.onCreateTaskData, (state, { payload }) =>
    storeCard(state, payload.taskData.id, payload),
  );
  on(tasksActions.onUpdateTaskData, (state, { payload }) => {
    const assignees = payload.taskAssigneeIds;
    const { id } = payload.taskData;
    return storeCard(state, id, {
      ...payload,
      // Don't create a card from changed fields alone. Boards would show an incomplete card.
      taskData: state.tasksData.has(id) ? payload.taskData : undefined,
      // These assignees replace all users on the card, including its owner and collaborators.
      taskPeopleIds: assignees,
      taskPeopleRole: assignees && Table(assignees.map((id) => [id, TaskPeopleRole.ASSIGNEE])),
    });
  });
  on(tasksActions.onTaskCreateSuccess, (state, { payload: { data } }) => ({
    ...storeCard(state, data.taskId, {
      ...data,
      taskData: data.task,
      taskPeopleIds: data.people,
      taskPeopleRole: data.peopleRole,
    }),
    taskTagIds: state.taskTagIds.set(data.taskId, []),
  }));
  on(tasksActions.onTaskDeleteSuccess, (state, { payload: { data } }) => ({
    ...state,
    tasksData: state.tasksData.delete(data.taskId),
    taskTagIds: state.taskTagIds.delete(data.taskId),
    taskPeopleIds: state.taskPeopleIds.delete(data.taskId),
    projectIdsByTaskIds: state.projectIdsByTaskIds.delete(data.taskId),
  }));

  // Fields of a card

  // Store an edited description in `taskDescriptions`, where the card screen reads it.
  on(tasksActions.onTaskUpdate, (state, { payload: { taskId, taskFields } }) => {
    const { description, ...fields } = taskFields;
    return storeCard(changeCard(state, taskId, fields), taskId, { description });
  });
  on(tasksActions.onUpdateName, (state, { payload: { taskId, name } }) =>
    changeCard(state, taskId, { name }),
  );
  on(tasksActions.onArchiveTask, (state, { payload }) =>
    changeCard(state, payload.taskId, { isArchived: true }),
  );
  on(tasksActions.onUnarchiveTask, (state, { payload }) =>
    changeCard(state, payload.taskId, { isArchived: false }),
  );
  on(tasksActions.onChangeStatus, (state, { payload: { taskId, status } }) =>
    changeCard(state, taskId, { status, progress: status === TaskStatus.COMPLETED ? 100 : 0 }),
  );
  on(tasksActions.onChangeProgressEstimate, (state, { payload: { taskId, progressEstimate } }) =>
    changeCard(state, taskId, {
      progress: progressEstimate,
      status: progressEstimate >= 100 ? TaskStatus.COMPLETED : TaskStatus.ACTIVE,
    }),
  );
  on(tasksActions.onSetIsWaitingToUpdateProgress, (state, { payload }) =>
    change(state, { isWaitingToUpdateProgress: payload.isWaiting }),
  );
  on(tasksActions.onChangeDescription, (state, { payload: { taskId, description } }) =>
    storeCard(state, taskId, { description }),
  );
  on(tasksActions.onSetIsTaskDescriptionDirty, (state, { payload }) =>
    change(state, { isTaskDescriptionDirty: payload.isDirty }),
  );
  on(tasksActions.onSetUserLatestTaskVisitDate, (state, { payload: { taskId, date } }) =>
    change(state, { taskLatestVisit: state.taskLatestVisit.set(taskId, date) }),
  );

  // Store only the new space here. The lists domain stores the list of the card and its position.
  on(tasksActions.onMoveTaskSuccess, (state, { payload: { data } }) =>
    storeCard(state, data.taskId, { projectId: data.projectId }),
  );

  // Users, reactions and followers

  on(tasksActions.onUpdateTaskPeopleIds, (state, { payload }) =>
    storeCard(state, payload.taskId, payload),
  );
  on(tasksActions.onUpdateTaskPeopleRole, (state, { payload }) =>
    storeCard(state, payload.taskId, payload),
  );
  for (const joined of [tasksActions.onAddTaskPerson, tasksActions.onUpdateTaskPerson]) {
    on(joined, (state, { payload: { taskId, userId, role } }) =>
      change(updateIdList(state, "taskPeopleIds", taskId, updateListWithNewItem(userId)), {
        taskPeopleRole: setUserText(state.taskPeopleRole, taskId, userId, role),
      }),
    );
  }
  on(tasksActions.onRemoveTaskPerson, (state, { payload: { taskId, userId } }) =>
    change(updateIdList(state, "taskPeopleIds", taskId, removeIdFromList(userId)), {
      taskPeopleRole: removeUserText(state.taskPeopleRole, taskId, userId),
    }),
  );

  on(tasksActions.onAddTaskReactionSuccess, (state, { payload }) =>
    storeReaction(state, payload.data),
  );
  on(tasksActions.onUpdateTaskReactionData, (state, { payload }) => storeReaction(state, payload));
  on(tasksActions.onRemoveTaskReactionSuccess, (state, { payload }) =>
    removeReaction(state, payload.data),
  );
  on(tasksActions.onRemoveTaskReactionData, (state, { payload }) => removeReaction(state, payload));

  for (const result of [
    tasksActions.onAddUserToTaskFollowersSuccess,
    tasksActions.onRemoveUserFromTaskFollowersSuccess,
  ]) {
    on(result, (state, { payload: { data } }) => storeCard(state, data.taskId, data));
  }
  on(tasksActions.onAddTaskFollower, (state, { payload: { taskId, userId } }) =>
    updateIdList(state, "taskFollowerIds", taskId, updateListWithNewItem(userId)),
  );
  on(tasksActions.onRemoveTaskFollower, (state, { payload: { taskId, userId } }) =>
    updateIdList(state, "taskFollowerIds", taskId, removeIdFromList(userId)),
  );
  on(tasksActions.onRemoveUserFromTasksFollowers, (state, { payload }) =>
    setCardFollowers(state, payload.tasksFollowerIds),
  );
  on(projectsActions.onFollowerRemoveSuccess, (state, { payload }) =>
    setCardFollowers(state, payload.data.tasksFollowerIds),
  );

  // Files that are attached to a card, or sent in its chat

  on(tasksActions.onCreateTaskAttachmentsIds, (state, { payload }) =>
    storeCard(state, payload.taskId, payload),
  );
  on(tasksActions.onAddFileToTaskAttachmentsSuccess, (state, { payload: { fileId, taskId } }) =>
    updateIdList(state, "taskAttachmentsIds", taskId, updateListWithNewItem(fileId)),
  );
  on(tasksActions.onDeleteTaskAttachmentSuccess, (state, { payload: { fileId, taskId } }) =>
    updateIdList(state, "taskAttachmentsIds", taskId, removeIdFromList(fileId)),
  );
  on(tasksActions.onAddFileIdToTaskFileIds, (state, { payload: { fileId, taskId } }) =>
    updateIdList(state, "taskFileIds", taskId, updateListWithNewItem(fileId)),
  );
  on(tasksActions.onBatchTaskFileIds, (state, { payload: { fileIds, taskId } }) =>
    updateIdList(state, "taskFileIds", taskId, (known) => mergeLists(known, fileIds)),
  );

  // Spaces and cards to which messages and notifications belong

  on(tasksActions.onBatchTasksSources, (state, { payload }) => {
    const { taskIdByMessageId, projectIdByTaskId } = payload.tasksFromMessagesSourceData;
    return change(state, {
      taskIdByMessageId: putEntries(state.taskIdByMessageId, taskIdByMessageId),
      projectIdsByTaskIds: putEntries(state.projectIdsByTaskIds, projectIdByTaskId),
    });
  });

  on(notificationsActions.onUpdateNotificationData, (state, { payload: { externalData } }) => {
    const { taskId, projectId } = externalData;
    // Ignore the notification if the card is loaded. An old one may name the card's former space.
    return taskId && projectId && !state.tasksData.has(taskId)
      ? storeCard(state, taskId, { projectId })
      : state;
  });
  on(notificationsActions.onBatchNotificationsData, (state, { payload }) => {
    const newestFirst = payload.notificationsData.sortBy((one) => -one.creationTimestamp);
    return change(state, {
      projectIdsByTaskIds: state.projectIdsByTaskIds.withMutations((spaces) =>
        newestFirst.forEach((_, id) => {
          const { taskId, projectId } = payload.notificationsExternalData.get(id) ?? {};
          if (taskId && projectId && !spaces.has(taskId)) spaces.set(taskId, projectId);
        }),
      ),
    });
  });

  for (const reset of [appActions.onCleanModels, onSignOutSuccess])
    on(reset, () => initialTasksState);
});

/** Changes fields of a card. Does nothing if the card is not in the store. */
const changeCard = (state: TasksState, taskId: string, changes: Partial<Task>): TasksState =>
  change(state, { tasksData: changeRecord(state.tasksData, taskId, changes) });

function updateIdList(
  state: TasksState,
  name: "taskPeopleIds" | "taskFollowerIds" | "taskAttachmentsIds" | "taskFileIds",
  taskId: string,
  edit: (ids?: Ids) => Ids,
): TasksState {
  const table = updateEntry(state[name], taskId, edit);
  return table === state[name] ? state : { ...state, [name]: table };
}

const setCardFollowers = (state: TasksState, followers: Table<string, Ids>): TasksState =>
  change(state, { taskFollowerIds: putEntries(state.taskFollowerIds, followers) });

/** Texts by user id, grouped by card id. A text is the user's role or reaction. */
type TextsByTaskAndUser = Table<string, Table<string, string>>;

const setUserText = (
  table: TextsByTaskAndUser,
  taskId: string,
  userId: string,
  value: string | undefined,
) =>
  value ? updateEntry(table, taskId, (texts = Table()) => putEntry(texts, userId, value)) : table;

const removeUserText = (table: TextsByTaskAndUser, taskId: string, userId: string) =>
  updateEntry(table, taskId, (texts = Table()) => texts.delete(userId));

interface Reaction {
  readonly taskId: string;
  readonly userId: string;
  readonly emojiCode: string;
}

const storeReaction = (state: TasksState, { taskId, userId, emojiCode }: Reaction): TasksState =>
  change(state, { taskReactions: setUserText(state.taskReactions, taskId, userId, emojiCode) });

const removeReaction = (
  state: TasksState,
  { taskId, userId }: Omit<Reaction, "emojiCode">,
): TasksState =>
  change(state, { taskReactions: removeUserText(state.taskReactions, taskId, userId) });
