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
const Body = defineRecord({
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
const readBody = ({ body }: ChatActivity) => Body.from(body);

const readMessage = (activity: ChatActivity) => ({
  id: activity.entityId,
  ...getMessageRecordFromRestApiResponse(activity),
});

export const createdMessage = (activity: ChatActivity) => ({
  objectId: text(activity.optionalId) ?? "",
  organizationId: readBody(activity).organizationId,
  message: Message.make(readMessage(activity)),
  createdAt: getMessageCreationTimeFromRestApiResponse(activity),
});

/**
 * Returns only the fields that the feed has sent, because all other fields of the message are
 * unchanged.
 */
export const changedMessage = (activity: ChatActivity) => ({ message: readMessage(activity) });

export function removedMessage(activity: ChatActivity) {
  const { containerId, messageId } = readBody(activity);
  return { objectId: containerId, messageId };
}

export function readMark(activity: ChatActivity) {
  const { timestamp, messageId, containerType, containerId, userId, messageUserId } =
    readBody(activity);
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

export function keyPress(activity: ChatActivity) {
  const { containerId, userId, timestamp } = readBody(activity);
  return { id: makeObjectKeyPressId(containerId, userId), lastKeypressTime: timestamp };
}

export const createdReaction = ({ entityId, body }: ChatActivity) => ({
  id: entityId,
  reaction: Reaction.from(body),
});

/**
 * Returns only the fields that the feed has sent, because all other fields of the reaction are
 * unchanged.
 */
export const changedReaction = ({ entityId, body }: ChatActivity) => ({
  id: entityId,
  reaction: Reaction.read(body),
});

export function removedReaction(activity: ChatActivity) {
  const { id, messageId } = readBody(activity);
  return { id, messageId };
}
