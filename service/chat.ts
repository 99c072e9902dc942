import type { Data } from "./Data";
import { createLinkId, type Message, type MessageRead } from "./entities";

const PAGE_SIZE = 20;

/** Returns the messages of a chat, oldest first. */
export const getMessages = (data: Data, containerId: string): readonly Message[] =>
  data.filter("message", { containerId }).sort((a, b) => a.createdAt - b.createdAt);

/**
 * Returns a page of messages. `nextPage` is a time: the next page has the messages before it. With
 * `fetchAllUnreadMessages`, this page has all unread messages, so the chat can open at the first.
 */
export function getMessagePage(
  data: Data,
  containerId: string,
  userId: string,
  query: URLSearchParams,
) {
  const before = Number(query.get("page") ?? Infinity);
  const messages = getMessages(data, containerId).filter(({ createdAt }) => createdAt < before);
  const mark =
    query.get("fetchAllUnreadMessages") === "true" && getReadMark(data, containerId, userId);
  const isUnread = ({ createdAt }: Message) => mark && createdAt > mark.messageCreatedAt;
  // Round up: the app requests as many messages as fit on the screen, which may be a fraction.
  const limit = Math.ceil(Number(query.get("limit") ?? PAGE_SIZE));
  const start = messages.length - messages.filter(isUnread).length - limit;
  const nextPage = (start > 0 && messages[start]?.createdAt) || null;
  return {
    messages: messages.slice(Math.max(start, 0)),
    /** History entries from the period of these messages. */
    activities: data
      .filter("activity", { containerId })
      .filter(({ createdAt }) => createdAt < before && createdAt >= (nextPage ?? 0)),
    nextPage,
  };
}

/** Returns the id of the last message that a user has read and that still exists. */
export function getLastReadMessageId(
  data: Data,
  { containerId, messageId, messageCreatedAt }: MessageRead,
) {
  if (data.get("message", messageId)) return messageId;
  const older = getMessages(data, containerId).filter((one) => one.createdAt < messageCreatedAt);
  return older.at(-1)?.id;
}

export const getReadMark = (data: Data, containerId: string, userId: string) =>
  data.get("messageRead", createLinkId(containerId, userId));

/** Whether another user has written in a chat since this user last read it. */
export function hasUnreadMessages(data: Data, userId: string, containerId: string): boolean {
  const last = getMessages(data, containerId).at(-1);
  const readUpTo = getReadMark(data, containerId, userId)?.messageCreatedAt ?? 0;
  return last !== undefined && last.senderId !== userId && last.createdAt > readUpTo;
}

export function markChatAsRead(data: Data, userId: string, message: Message) {
  const { id: messageId, containerType, containerId, senderId, createdAt } = message;
  return data.put("messageRead", {
    id: createLinkId(containerId, userId),
    containerType,
    containerId,
    userId,
    messageId,
    messageUserId: senderId,
    messageCreatedAt: createdAt,
    timestamp: Date.now(),
  });
}

type NewMessage = Omit<Message, "editedAt" | "editorId">;

/** Adds a message to a chat. Also marks the chat as read for the sender. */
export function addMessage(data: Data, fields: NewMessage, fileIds: readonly string[] = []) {
  const message = data.insert("message", { editedAt: null, editorId: null, ...fields });
  for (const fileId of fileIds) {
    data.insert("messageAttachment", {
      id: createLinkId(message.id, fileId),
      messageId: message.id,
      fileId,
    });
  }
  markChatAsRead(data, message.senderId, message);
  return message;
}

/** Returns the time for a new message, which must be later than the chat's last message. */
export const getNextMessageTime = (data: Data, containerId: string) =>
  Math.max(Date.now(), (getMessages(data, containerId).at(-1)?.createdAt ?? 0) + 1);
