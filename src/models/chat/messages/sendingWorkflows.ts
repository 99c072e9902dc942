import { EntityType } from "@/client/entityEnums";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { filesActions } from "@/models/chat/files/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import type { AnyAction } from "@/store/actions";
import { edit, send } from "@/store/edits/edit";
import { put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { timestampNow } from "@/store/time";
import { messagesActions, type MessagesAction } from "./actions";
import { chatPeopleSelectors } from "./chatPeopleSelectors";
import { resolveContainerType, selectProjectOfChat, type ContainerType } from "./containers";
import { Message } from "./Message";
import { messagesSelectors } from "./selectors";
import { convertRichTextToMarkup, prependReplyQuote } from "./textWorkflows";
import { trackChatUsage } from "./trackChatUsage";

const { restApiClient } = VendaroClient;

/** A text message to send. Workflows that call `onMessageSend` need only `text` and `objectId`. */
type TextMessage = Pick<MessagesAction<"onMessageSend">, "text" | "objectId"> &
  Partial<MessagesAction<"onMessageSend">>;

export function* onMessageSend({
  text,
  objectId,
  mentionedUserIds = [],
  hails = [],
  isLinkPreviewEnabled = true,
}: TextMessage): Workflow {
  const messageId = generateUuid("message");
  yield* trackSending(messageId, objectId, function* () {
    const containerType = yield* resolveContainerType(objectId);
    const { userId, organizationId } = yield* select(selectCurrentIds);
    const written =
      typeof text === "string"
        ? { text, mentionedUserIds, hails }
        : yield* convertRichTextToMarkup(text, objectId);
    const content = yield* prependReplyQuote(written.text, objectId);
    const target = { containerId: objectId, containerType, isLinkPreviewEnabled };
    yield* showAndSendMessage(Message.make({ ...target, id: messageId, userId, text: content }), {
      ...target,
      organizationId: organizationId || (yield* select(selectWorkspaceIdOfChat, objectId)),
      content,
      mentionedUserIds: written.mentionedUserIds,
      hails: written.hails,
    });

    return function* () {
      yield* markChatReadUpTo(objectId, messageId, containerType);
      const isCard = containerType === EntityType.TASK_DATA;
      const card = { taskId: objectId, userId };
      if (isCard && !(yield* select(tasksSelectors.selectIsUserTaskFollower, card))) {
        yield* put(tasksActions.onAddUserToTaskFollowers(objectId, userId));
      }
      if (written.mentionedUserIds.length > 0) {
        UserTracker.track(UserTrackerEvent.memberMentioned, { where: isCard ? "card" : "chat" });
      }
      yield* trackChatUsage("text", objectId, containerType);
    };
  });
}

/** Returns the workspace of a chat, even if the current workspace is not loaded yet. */
const selectWorkspaceIdOfChat = (state: RootState, objectId: string) =>
  state.ProjectsModel.projectOrganizationIds.get(
    selectProjectOfChat(state, objectId).containerId ?? "",
  );

/** Uploads files, and sends each one as a separate message. */
export function* onCreateMessagesWithFiles({
  files,
  objectId,
}: MessagesAction<"onCreateMessagesWithFiles">): Workflow {
  for (const file of files) {
    yield* put(
      filesActions.onQueueFilesAndStartUploading(
        [file],
        generateUuid("message"),
        objectId,
        messagesActions.onCreateMessageAndAttachFile,
      ),
    );
  }
}

/** Sends a message that contains an uploaded file. */
export function* onCreateMessageAndAttachFile({
  fileId,
  messageId,
  objectId,
}: MessagesAction<"onCreateMessageAndAttachFile">): Workflow {
  yield* trackSending(messageId, objectId, function* () {
    const containerType = yield* resolveContainerType(objectId);
    const isCard = containerType === EntityType.TASK_DATA;
    const { userId } = yield* select(selectCurrentIds);
    const target = { id: messageId, containerId: objectId, containerType };
    yield* showAndSendMessage(
      Message.make({ ...target, userId }),
      { ...target, senderId: userId, attachments: [fileId] },
      [
        messagesActions.onAttachFile(fileId, messageId),
        isCard
          ? tasksActions.onAddFileIdToTaskFileIds(fileId, objectId)
          : projectsActions.onAddFileIdToProjectFileIds(fileId, objectId),
      ],
    );

    return function* () {
      yield* markChatReadUpTo(objectId, messageId, containerType);
      yield* trackChatUsage("attachment", objectId, containerType);
      if (isCard) yield* put(tasksActions.onAddFileToTaskAttachments(fileId, objectId));
    };
  });
}

/** Tracks the request of `step`, which returns a function to call after the message is accepted. */
function* trackSending(
  messageId: string,
  objectId: string,
  step: () => Workflow<() => Workflow>,
): Workflow {
  let runAfterSending: (() => Workflow) | undefined;
  yield* trackRequest(
    "sendMessage",
    messageId,
    function* () {
      runAfterSending = yield* step();
    },
    { data: { messageId, objectId } },
  );
  if (runAfterSending) yield* runAfterSending();
}

/** Marks the chat as read up to the user's own message, unless a newer one is already read. */
function* markChatReadUpTo(
  objectId: string,
  messageId: string,
  containerType: ContainerType,
): Workflow {
  const messageIds = yield* select(messagesSelectors.selectObjectMessageIdsInOrder, { objectId });
  const lastReadId = yield* select(chatPeopleSelectors.selectLastReadMessageId, { objectId });
  if (messageIds.indexOf(lastReadId ?? "") > messageIds.indexOf(messageId)) return;
  yield* put(messagesActions.onUpdateMessageRead(objectId, messageId, containerType));
}

/** Shows a message at once and sends it. A refused message stays visible, so no text is lost. */
function* showAndSendMessage(
  message: Message,
  body: object,
  changes: readonly AnyAction[] = [],
): Workflow {
  const sent = successResult("onMessageSendSuccess", {
    messageId: message.id,
    objectId: message.containerId ?? "",
    message,
    createdAt: timestampNow(),
  });
  yield* edit([...changes, messagesActions.onMessageSendSuccess(sent)], () =>
    send(restApiClient.sendMessage, message.id, body),
  );
}
