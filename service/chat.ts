import type { Data } from "./Data";
import { linkId, type Message, type MessageRead } from "./entities";

const PAGE_SIZE = 20;

/** The messages of a chat, the oldest first. */
export const messagesOf = (data: Data, containerId: string): readonly Message[] =>
  data.filter("message", { containerId }).sort((a, b) => a.createdAt - b.createdAt);

/**
 * A page of a chat, and where the next older one begins. The first can reach back to what somebody
 * read last, and the length of a page further: there a phone opens the chat.
 */
export function pageOf(data: Data, containerId: string, userId: string, query: URLSearchParams) {
  const before = Number(query.get("page") ?? Infinity);
  const messages = messagesOf(data, containerId).filter(({ createdAt }) => createdAt < before);
  const mark = query.get("fetchAllUnreadMessages") === "true" && markOf(data, containerId, userId);
  const isUnread = ({ createdAt }: Message) => mark && createdAt > mark.messageCreatedAt;
  // Phones ask for a screenful, which may be a fraction.
  const limit = Math.ceil(Number(query.get("limit") ?? PAGE_SIZE));
  const start = messages.length - messages.filter(isUnread).length - limit;
  const nextPage = (start > 0 && messages[start]?.createdAt) || null;
  return {
    messages: messages.slice(Math.max(start, 0)),
    /** What happened meanwhile. */
    activities: data
      .filter("activity", { containerId })
      .filter(({ createdAt }) => createdAt < before && createdAt >= (nextPage ?? 0)),
    nextPage,
  };
}

/** What a person read last in a chat: if that was deleted, the message before it. */
export function lastReadOf(data: Data, { containerId, messageId, messageCreatedAt }: MessageRead) {
  if (data.get("message", messageId)) return messageId;
  const older = messagesOf(data, containerId).filter((one) => one.createdAt < messageCreatedAt);
  return older.at(-1)?.id;
}

export const markOf = (data: Data, containerId: string, userId: string) =>
  data.get("messageRead", linkId(containerId, userId));

/** Whether others have written in a chat since a person last read it. */
export function hasUnreadMessages(data: Data, userId: string, containerId: string): boolean {
  const last = messagesOf(data, containerId).at(-1);
  const readUpTo = markOf(data, containerId, userId)?.messageCreatedAt ?? 0;
  return last !== undefined && last.senderId !== userId && last.createdAt > readUpTo;
}

export function markRead(data: Data, userId: string, message: Message) {
  const { id: messageId, containerType, containerId, senderId, createdAt } = message;
  return data.put("messageRead", {
    id: linkId(containerId, userId),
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

/** Adds a message to a chat. Whoever writes it has read all before. */
export function addMessage(data: Data, fields: NewMessage, fileIds: readonly string[] = []) {
  const message = data.insert("message", { editedAt: null, editorId: null, ...fields });
  for (const fileId of fileIds) {
    data.insert("messageAttachment", {
      id: linkId(message.id, fileId),
      messageId: message.id,
      fileId,
    });
  }
  markRead(data, message.senderId, message);
  return message;
}

/** The time for a chat's next message: now, or just after the last one. */
export const nextTime = (data: Data, containerId: string) =>
  Math.max(Date.now(), (messagesOf(data, containerId).at(-1)?.createdAt ?? 0) + 1);
