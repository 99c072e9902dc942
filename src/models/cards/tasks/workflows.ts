import { messagesActions } from "@/models/chat/messages/actions";
import { takeLatestEdits } from "@/store/edits/latestEdits";
import { put, takeEvery, takeLatestOfEach, type Workflow } from "@/store/effects";
import { tasksActions } from "./actions";
import { lastSavedDescriptions } from "./changeDescription";
import {
  onAddFilesToTaskAttachments,
  onAddFileToTaskAttachments,
  onAddTaskReaction,
  onCreateMessageAttachmentsIds,
  onDeleteTaskAttachment,
  onRemoveTaskReaction,
  onSetUserLatestTaskVisitDate,
} from "./contentWorkflows";
import {
  onCopyCard,
  onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard,
  onCreateTaskInEmptyList,
  onTaskCreate,
} from "./creationWorkflows";
import {
  onChangeDueDate,
  onChangeStartDate,
  onMoveTaskTimespan,
  onResizeTaskTimePeriod,
} from "./dateWorkflows";
import { onFetchTaskDetails } from "./detailsWorkflows";
import { onMoveTask, onMoveTaskInSections } from "./moveWorkflows";
import { TaskStatus } from "./taskEnums";
import {
  onAddToTaskPeople,
  onAddUserToTaskFollowers,
  onCreateUserAndAddToSubscribers,
  onRemoveFromTaskPeople,
  onRemoveUserFromTaskFollowers,
} from "./taskPeopleWorkflows";
import { sendCardProgress, updateTask } from "./updateWorkflows";

export function* tasksWorkflows(): Workflow {
  const actions = tasksActions;
  lastSavedDescriptions.clear(); // Remove the texts of the previous session.

  yield* takeEvery(actions.onTaskCreate, onTaskCreate);
  yield* takeEvery(actions.onMoveTaskInSections, onMoveTaskInSections);
  yield* takeLatestOfEach(
    actions.onFetchTaskDetails,
    ({ payload }) => payload.taskId,
    onFetchTaskDetails,
  );

  const show = actions.onTaskUpdate;
  yield* takeLatestEdits(actions.onTaskUpdate, {
    getEdit: ({ payload: { taskId, taskFields, ignoreDebounce } }) => ({
      id: taskId,
      fields: taskFields,
      ignoreDebounce,
    }),
    createShowAction: show,
    save: updateTask,
  });
  yield* takeLatestEdits(actions.onChangeProgressEstimate, {
    getEdit: ({ payload: { taskId, progressEstimate, ignoreDebounce, debounceTimeout } }) => ({
      id: taskId,
      fields: {
        progress: progressEstimate,
        status: progressEstimate === 100 ? TaskStatus.COMPLETED : TaskStatus.ACTIVE,
      },
      ignoreDebounce,
      debounceTimeout,
    }),
    createShowAction: show,
    save: sendCardProgress,
    createIsWaitingAction: actions.onSetIsWaitingToUpdateProgress,
  });
  yield* takeEvery(actions.onChangeDueDate, onChangeDueDate);
  yield* takeEvery(actions.onArchiveTask, ({ payload: { taskId } }) =>
    put(actions.onTaskUpdate(taskId, { isArchived: true }, true)),
  );

  yield* takeEvery(actions.onAddToTaskPeople, onAddToTaskPeople);
  yield* takeEvery(actions.onRemoveFromTaskPeople, onRemoveFromTaskPeople);
  yield* takeEvery(actions.onAddUserToTaskFollowers, onAddUserToTaskFollowers);
  yield* takeEvery(actions.onRemoveUserFromTaskFollowers, onRemoveUserFromTaskFollowers);

  yield* takeEvery(actions.onAddFilesToTaskAttachments, onAddFilesToTaskAttachments);
  yield* takeEvery(actions.onAddFileToTaskAttachments, onAddFileToTaskAttachments);
  yield* takeEvery(actions.onDeleteTaskAttachment, onDeleteTaskAttachment);
  yield* takeEvery(messagesActions.onCreateMessageAttachmentsIds, onCreateMessageAttachmentsIds);

  // Only the web client dispatches the actions below.
  yield* takeEvery(actions.onCreateTaskInEmptyList, onCreateTaskInEmptyList);
  yield* takeEvery(
    actions.onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard,
    onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard,
  );
  yield* takeEvery(actions.onCopyCard, onCopyCard);
  yield* takeEvery(actions.onMoveTask, onMoveTask);
  yield* takeEvery(actions.onUnarchiveTask, ({ payload: { taskId } }) =>
    put(actions.onTaskUpdate(taskId, { isArchived: false }, true)),
  );
  yield* takeEvery(actions.onChangeStatus, ({ payload: { taskId, status, ignoreDebounce } }) => {
    const progress = status === TaskStatus.COMPLETED ? 100 : 0;
    return put(actions.onTaskUpdate(taskId, { status, progress }, ignoreDebounce));
  });
  yield* takeEvery(actions.onChangeDescription, ({ payload: { taskId, description } }) =>
    put(actions.onTaskUpdate(taskId, { description })),
  );
  yield* takeEvery(actions.onChangeStartDate, onChangeStartDate);
  yield* takeEvery(actions.onResizeTaskTimePeriod, onResizeTaskTimePeriod);
  yield* takeEvery(actions.onMoveTaskTimespan, onMoveTaskTimespan);
  yield* takeEvery(actions.onCreateUserAndAddToSubscribers, onCreateUserAndAddToSubscribers);
  yield* takeEvery(actions.onAddTaskReaction, onAddTaskReaction);
  yield* takeEvery(actions.onRemoveTaskReaction, onRemoveTaskReaction);
  yield* takeEvery(actions.onSetUserLatestTaskVisitDate, onSetUserLatestTaskVisitDate);
}
