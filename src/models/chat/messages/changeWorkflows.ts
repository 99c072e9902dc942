import { EntityType } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { onDeleteTaskAttachment } from "@/models/cards/tasks/contentWorkflows";
import { onDeleteFile } from "@/models/chat/files/workflows";
import { extractTextFromOperation } from "@/models/chat/text/richText";
import { entitySelectors } from "@/models/live/entities/selectors";
import { edit, send } from "@/store/edits/edit";
import { select, type Workflow } from "@/store/effects";
import { trackRequest } from "@/store/requests/trackRequest";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import { timestampNow } from "@/store/time";
import { messagesActions, type MessagesAction } from "./actions";
import { chatSelectors } from "./chatSelectors";
import { Message } from "./Message";
import { messagesSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

/** Deletes a message and its files. Files in the chat of a card are only detached from the card. */
export function* onMessageDelete({ messageId }: MessagesAction<"onMessageDelete">): Workflow {
  yield* trackRequest(
    "removeMessage",
    messageId,
    function* () {
      const message = { messageId };
      const objectId = (yield* select(messagesSelectors.selectMessageContainerId, message)) ?? "";
      const fileIds = yield* select(chatSelectors.selectMessageAttachmentsIds, message);
      const type = yield* select(entitySelectors.selectEntityType, { entityId: objectId });
      const deleted = successResult("onMessageDeleteSuccess", { objectId, messageId });
      yield* edit([messagesActions.onMessageDeleteSuccess(deleted)], () =>
        send(restApiClient.removeMessage, messageId),
      );
      for (const fileId of fileIds) {
        if (type === EntityType.TASK_DATA) {
          yield* onDeleteTaskAttachment(tasksActions.onDeleteTaskAttachment(fileId, objectId));
        } else {
          yield* onDeleteFile({ id: fileId });
        }
      }
    },
    {
      data: { messageId },
      onFailure: () =>
        messagesActions.onMessageDeleteFailure(
          createActionResult({ code: "onMessageDeleteFailure", data: { messageId } }),
        ),
    },
  );
}

/**
 * Removes the link previews from a message. They appear again if the service refuses the change.
 */
export function* onDeleteLinkPreview({
  messageId,
}: MessagesAction<"onDeleteLinkPreview">): Workflow {
  yield* trackRequest(
    "deleteLinkPreview",
    messageId,
    function* () {
      yield* edit([messagesActions.onDeleteLinkPreviewSuccess(messageId)], () =>
        send(restApiClient.updateMessage, messageId, { isLinkPreviewEnabled: false }),
      );
    },
    {
      data: { messageId },
      onFailure: () => messagesActions.onDeleteLinkPreviewFailure(messageId),
    },
  );
}

export function* onMessageEdit({ messageId, newText }: MessagesAction<"onMessageEdit">): Workflow {
  yield* trackRequest(
    "updateMessage",
    messageId,
    function* () {
      const editorId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
      const text = newText.ops.map((operation) => extractTextFromOperation(operation)).join("");
      const message = Message.make({
        ...(yield* select(messagesSelectors.selectMessage, { messageId })),
        text,
        editorId,
        editTime: timestampNow(),
        isBeingEdited: false,
      });
      const edited = successResult("onMessageEditSuccess", { messageId, message });
      yield* edit([messagesActions.onMessageEditSuccess(edited)], () =>
        send(restApiClient.updateMessage, messageId, { content: text, editorId }),
      );
    },
    {
      data: { messageId },
      onFailure: (error) =>
        messagesActions.onMessageEditFailure(
          createActionResult({ code: "onMessageEditFailure", error }),
        ),
    },
  );
}
