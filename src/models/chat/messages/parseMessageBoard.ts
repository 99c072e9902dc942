import { Map as Table } from "immutable";
import { tasksActions } from "@/models/cards/tasks/actions";
import { filesActions } from "@/models/chat/files/actions";
import { activitiesActions } from "@/models/live/activities/actions";
import type { AnyAction } from "@/store/actions";
import { makeObjectKeyPressId, makeObjectReadId } from "@/store/keys";
import { paginationActions } from "@/store/pagination/actions";
import {
  defineRecord,
  parseEntities,
  field,
  asObject,
  listOf,
  number,
  tableOf,
  text,
} from "@/store/records";
import { messagesActions } from "./actions";
import type { ContainerType } from "./containers";
import { findStaleMessages } from "./findStaleMessages";
import { mapServiceFieldNames } from "./Message";

// These functions convert responses about chats into the actions that store their data.

interface MessageBoardContext {
  readonly containerId: string;
  readonly containerType: ContainerType;
  readonly isNewest: boolean;
  /** The stored messages that the service had when the request was sent. */
  readonly known: Parameters<typeof findStaleMessages>[0];
}

const UserChatMetadata = defineRecord({
  userId: field(text, ""),
  projectId: field(text),
  taskId: field(text),
  messageId: field(text),
  timestamp: field(number),
});
const CardReference = defineRecord({ taskId: field(text), projectId: field(text) });

/** Converts a page of a chat, including the files and reactions of its messages. */
export function parseMessageBoard(
  response: unknown,
  origin: MessageBoardContext,
): readonly AnyAction[] {
  const { containerId, containerType, isNewest, known } = origin;
  const board = asObject(response);
  const lastRead = UserChatMetadata.read(board.lastRead);
  // Store null if there is no next page. Otherwise, the chat would keep fetching older pages.
  const nextPage = text(board.nextPage) || number(board.nextPage) || null;
  const messages = parseEntities(board.messages)
    .filter(({ senderId }) => text(senderId))
    .map((message) => ({ ...message, ...mapServiceFieldNames(message), containerId }));
  const createdAt = Table(
    messages.flatMap((message) => {
      const time = number(asObject(message).createdAt);
      return time ? [[message.id, time]] : [];
    }),
  );
  const staleIds = findStaleMessages(known, {
    messages: messages.map(({ id }) => ({ id, timestamp: createdAt.get(id) })),
    isNewest,
    hasOlder: nextPage !== null,
  });
  const activities = parseEntities(board.activities).map((activity) => ({
    ...activity,
    containerId,
    containerType,
  }));
  return [
    ...(lastRead.userId && lastRead.messageId
      ? [messagesActions.onCreateMessageRead(containerId, lastRead.userId, lastRead.messageId)]
      : []),
    activitiesActions.onBatchActivitiesData(activities, board.activityTargetIds),
    activitiesActions.onBatchActivitiesChangedProps(board.changedProps),
    messagesActions.onBatchMessageReactionData(
      board.reactions,
      messages.map(({ id }) => id),
    ),
    filesActions.onBatchFilesData(board.files),
    messagesActions.onBatchMessagesAttachmentsIds(board.attachments),
    tasksActions.onBatchTasksSources(parseCardsFromMessages(board.taskSourceDataByMessageIds)),
    messagesActions.onUnbindMessages(containerId, staleIds),
    messagesActions.onBatchMessagesData(messages, createdAt),
    paginationActions.onSetPageLastNext("getMessageBoard", containerId, nextPage),
  ];
}

/** Returns the cards that were created from messages. */
function parseCardsFromMessages(sources: unknown) {
  const cards = (tableOf(CardReference.read)(sources) ?? Table()).filter(({ taskId }) => taskId);
  return {
    taskIdByMessageId: cards.map(({ taskId = "" }) => taskId),
    projectIdByTaskId: Table(
      [...cards.values()].map(({ taskId = "", projectId = "" }) => [taskId, projectId]),
    ),
  };
}

/** Creates actions that store each user's last read message and last typing time in a chat. */
export function createReadAndTypingActions(
  response: unknown,
  containerType: ContainerType,
): readonly AnyAction[] {
  const { lastRead, lastKeyPress } = asObject(response);
  const readMarks = (marks: unknown) =>
    (listOf(UserChatMetadata.read)(marks) ?? []).map(({ projectId, taskId, ...mark }) => ({
      ...mark,
      objectId: containerType === "task" ? taskId : projectId,
    }));
  return [
    messagesActions.onBatchMessageReadData(
      Table(
        readMarks(lastRead).flatMap(({ objectId, userId, messageId }) =>
          objectId && messageId ? [[makeObjectReadId(objectId, userId), messageId]] : [],
        ),
      ),
    ),
    messagesActions.onBatchMessageKeyPressData(
      Table(
        readMarks(lastKeyPress).flatMap(({ objectId, userId, timestamp }) =>
          objectId && timestamp ? [[makeObjectKeyPressId(objectId, userId), timestamp]] : [],
        ),
      ),
    ),
  ];
}
