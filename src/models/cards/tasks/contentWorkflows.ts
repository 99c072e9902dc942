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

/** Each file is put on the card once it is uploaded. */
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

/** The file itself stays. */
export function* onDeleteTaskAttachment({
  payload: { fileId, taskId },
}: TasksAction<"onDeleteTaskAttachment">): Workflow {
  yield* trackRequest("removeTaskAttachment", taskId, function* () {
    yield* edit([tasksActions.onDeleteTaskAttachmentSuccess(fileId, taskId)], () =>
      send(restApiClient.removeTaskAttachment, taskId, fileId),
    );
  });
}

/** Files were sent in the chat of a card, or of something else. */
export function* onCreateMessageAttachmentsIds({
  containerId,
  messageAttachmentsIds,
}: ReturnType<typeof messagesActions.onCreateMessageAttachmentsIds>): Workflow {
  const entityType = yield* select(entitySelectors.selectEntityType, { entityId: containerId });
  if (entityType !== EntityType.TASK_DATA) return;
  yield* put(tasksActions.onBatchTaskFileIds(messageAttachmentsIds, containerId));
}

// Only the web client asks for these.

const allowedReactions = [":+1:", ":-1:", ":heart:", ":cry:", ":tada:"];
const reactions = [ExtensionNamespace.TASK_VOTING, RelationType.REACTION] as const;

/** Tells the person's only reaction to the card: a new one takes the place of the one before. */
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
