import { usersSelectors } from "@/models/accounts/users/selectors";
import { startCreatingList } from "@/models/cards/lists/listWorkflows";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { createCardAndMissingParents, onTaskCreate } from "@/models/cards/tasks/creationWorkflows";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { createUserQuote } from "@/models/chat/text/quotes";
import { parseInsert } from "@/models/chat/text/richText";
import { put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { messagesActions, type MessagesAction } from "./actions";
import { chatSelectors } from "./chatSelectors";
import { messagesSelectors } from "./selectors";
import { onCreateMessageAndAttachFile, onMessageSend } from "./sendingWorkflows";

/** Turns a message into a card at the top of a list. Creates a space or list if none is given. */
export function* onConvertConversationMessageToTask({
  messageId,
  ...card
}: MessagesAction<"onConvertConversationMessageToTask">): Workflow {
  const cardId = yield* createCardAndMissingParents(
    card,
    { createAtTheBeginning: true },
    messageId,
  );
  for (const fileId of yield* select(chatSelectors.selectMessageAttachmentsIds, { messageId })) {
    yield* put(tasksActions.onAddFileToTaskAttachments(fileId, cardId));
  }
}

// Only the web client uses the functions below.

/** Creates a card from a rich text message, below the first card of the space. */
export function* onConvertMessageToTask({
  messageId,
  projectId,
}: MessagesAction<"onConvertMessageToTask">): Workflow {
  const text = yield* select(messagesSelectors.selectMessageText, { messageId });
  const nicknames = yield* select(usersSelectors.selectUsersNicknames);
  const name = (typeof text === "string" ? [] : text.ops)
    .map((operation) => {
      const insert = parseInsert(operation);
      if (insert.kind === "mention") return nicknames.get(insert.mention.userId, "");
      return insert.kind === "text" ? insert.text : "";
    })
    .join("")
    .replace(/ {2,}/g, " ");
  const firstCardId = yield* select(tasksSelectors.selectFirstTaskIdInProject, { projectId });
  const listId = firstCardId
    ? yield* select(listsSelectors.selectListIdByTaskId, { taskId: firstCardId })
    : yield* startCreatingList(projectId, "New list");
  yield* onTaskCreate({
    payload: {
      taskFields: { id: generateUuid("task"), name, projectId, sourceMessageId: messageId },
      destinationTaskId: firstCardId,
      createBelowDestination: true,
      listId,
    },
  });
}

/** Sends a message again in the chat of a card, as a quote and with its files. */
export function* onConvertMessageToCardComment({
  messageId,
  destinationCardId: objectId,
}: MessagesAction<"onConvertMessageToCardComment">): Workflow {
  const message = { messageId };
  const text = yield* select(chatSelectors.selectParsedMessageText, message);
  const authorId = (yield* select(messagesSelectors.selectMessageUser, message)) ?? "";
  const fileIds = yield* select(chatSelectors.selectMessageAttachmentsIds, message);
  yield* onMessageSend({
    text: createUserQuote(authorId, fileIds.length > 0 ? "" : text),
    objectId,
  });
  for (const fileId of fileIds) {
    yield* onCreateMessageAndAttachFile(
      messagesActions.onCreateMessageAndAttachFile(fileId, generateUuid("message"), objectId),
    );
  }
}
