import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import { makeObjectKeyPressId, makeObjectReadId } from "@/store/keys";
import { defineRecord, field, number, oneOf, text } from "@/store/records";
import {
  getMessageCreationTimeFromRestApiResponse,
  getMessageRecordFromRestApiResponse,
  Message,
} from "./Message";
import { Reaction } from "./Reaction";

// These functions convert feed messages about chats into the fields of actions.

type ChatActivity = Pick<EntityActivity, "entityId" | "body" | "optionalId">;

/** Fields of all feed messages about chats. A single feed message contains only some of them. */
const ChatActivityBody = defineRecord({
  id: field(text, ""),
  organizationId: field(text),
  containerId: field(text, ""),
  containerType: field(oneOf(EntityType)),
  messageId: field(text, ""),
  /** Author of the message. */
  messageUserId: field(text),
  userId: field(text, ""),
  timestamp: field(number, 0),
});
const parseBody = ({ body }: ChatActivity) => ChatActivityBody.from(body);

const parseMessage = (activity: ChatActivity) => ({
  id: activity.entityId,
  ...getMessageRecordFromRestApiResponse(activity),
});

export const parseCreatedMessage = (activity: ChatActivity) => ({
  objectId: text(activity.optionalId) ?? "",
  organizationId: parseBody(activity).organizationId,
  message: Message.make(parseMessage(activity)),
  createdAt: getMessageCreationTimeFromRestApiResponse(activity),
});

/** Returns only the fields that the feed has sent, because the other fields are unchanged. */
export const parseUpdatedMessage = (activity: ChatActivity) => ({
  message: parseMessage(activity),
});

export function parseDeletedMessage(activity: ChatActivity) {
  const { containerId, messageId } = parseBody(activity);
  return { objectId: containerId, messageId };
}

export function parseLastReadMessage(activity: ChatActivity) {
  const { timestamp, messageId, containerType, containerId, userId, messageUserId } =
    parseBody(activity);
  return {
    messageReadId: makeObjectReadId(containerId, userId),
    messageId,
    lastReadTime: timestamp,
    containerType,
    containerId,
    userId,
    messageUserId,
  };
}

export function parseKeyPress(activity: ChatActivity) {
  const { containerId, userId, timestamp } = parseBody(activity);
  return { id: makeObjectKeyPressId(containerId, userId), lastKeypressTime: timestamp };
}

export const parseCreatedReaction = ({ entityId, body }: ChatActivity) => ({
  id: entityId,
  reaction: Reaction.from(body),
});

/** Returns only the fields that the feed has sent, because the other fields are unchanged. */
export const parseUpdatedReaction = ({ entityId, body }: ChatActivity) => ({
  id: entityId,
  reaction: Reaction.read(body),
});

export function parseDeletedReaction(activity: ChatActivity) {
  const { id, messageId } = parseBody(activity);
  return { id, messageId };
}
