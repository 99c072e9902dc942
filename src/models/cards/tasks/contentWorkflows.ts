import { EntityType } from "@/client/entityEnums";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { filesActions } from "@/models/chat/files/actions";
import type { messagesActions } from "@/models/chat/messages/actions";
import { entitySelectors } from "@/models/live/entities/selectors";
import { ExtensionNamespace, RelationType } from "@/models/workspaces/extensions/extensionEnums";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { tasksActions, type TasksAction } from "./actions";

const { restApiClient } = VendaroClient;

/** Uploads files, and attaches each one to the card when its upload has finished. */
export const onAddFilesToTaskAttachments = ({
  payload: { files, taskId },
}: TasksAction<"onAddFilesToTaskAttachments">): Workflow =>
  put(
    filesActions.onQueueFilesAndStartUploading(
      files,
      taskId,
      taskId,
      tasksActions.onAddFileToTaskAttachments,
    ),
  );

export function* onAddFileToTaskAttachments({
  payload: { fileId, taskId },
}: TasksAction<"onAddFileToTaskAttachments">): Workflow {
  yield* trackRequest("addTaskAttachment", taskId, function* () {
    yield* edit([tasksActions.onAddFileToTaskAttachmentsSuccess(fileId, taskId)], () =>
      send(restApiClient.addTaskAttachment, taskId, fileId),
    );
    UserTracker.track(UserTrackerEvent.cardEdited, { what: "attachment-added" });
  });
}

/** Detaches a file from a card. The file itself is not deleted. */
export function* onDeleteTaskAttachment({
  payload: { fileId, taskId },
}: TasksAction<"onDeleteTaskAttachment">): Workflow {
  yield* trackRequest("removeTaskAttachment", taskId, function* () {
    yield* edit([tasksActions.onDeleteTaskAttachmentSuccess(fileId, taskId)], () =>
      send(restApiClient.removeTaskAttachment, taskId, fileId),
    );
  });
}

/** Stores the ids of files that were sent in the chat of a card. Ignores files in other chats. */
export function* onCreateMessageAttachmentsIds({
  containerId,
  messageAttachmentsIds,
}: ReturnType<typeof messagesActions.onCreateMessageAttachmentsIds>): Workflow {
  const entityType = yield* select(entitySelectors.selectEntityType, { entityId: containerId });
  if (entityType !== EntityType.TASK_DATA) return;
  yield* put(tasksActions.onBatchTaskFileIds(messageAttachmentsIds, containerId));
}

// Only the web client uses the workflows below.

const allowedReactions = [":+1:", ":-1:", ":heart:", ":cry:", ":tada:"];
const reactions = [ExtensionNamespace.TASK_VOTING, RelationType.REACTION] as const;

/** Saves the user's reaction to a card. It replaces the previous one, if there is any. */
export function* onAddTaskReaction({
  payload: { taskId, emojiCode },
}: TasksAction<"onAddTaskReaction">): Workflow {
  yield* trackRequest(
    "updateExtensionRelation",
    taskId,
    function* () {
      if (!allowedReactions.includes(emojiCode)) throw new Error("Invalid task reaction");
      const userId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
      const reaction = { taskId, userId, emojiCode };
      const result = successResult("onAddTaskReactionSuccess", reaction);
      yield* edit([tasksActions.onAddTaskReactionSuccess(result)], () =>
        send(restApiClient.updateExtensionRelation, ...reactions, reaction),
      );
    },
    { data: { taskId, emojiCode, extensionNamespace: ExtensionNamespace.TASK_VOTING } },
  );
}

export function* onRemoveTaskReaction({
  payload: { taskId, emojiCode },
}: TasksAction<"onRemoveTaskReaction">): Workflow {
  yield* trackRequest(
    "deleteExtensionRelation",
    taskId,
    function* () {
      const userId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
      const result = successResult("onRemoveTaskReactionSuccess", { taskId, userId });
      yield* edit([tasksActions.onRemoveTaskReactionSuccess(result)], () =>
        send(restApiClient.deleteExtensionRelation, ...reactions, { userId, taskId, emojiCode }),
      );
    },
    { data: { taskId } },
  );
}

export function* onSetUserLatestTaskVisitDate({
  payload: { taskId, date },
}: TasksAction<"onSetUserLatestTaskVisitDate">): Workflow {
  const userId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
  yield* cps(restApiClient.setUserLatestTaskVisitDate, taskId, date, userId);
}
