import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { defineRecord, field, listOf, text } from "@/store/records";
import { messagesActions } from "./actions";

const Attachments = defineRecord({
  messageAttachments: field(listOf(text), []),
  containerId: field(text, ""),
});

function createAttachmentsAction({ entityId, body }: EntityActivity) {
  const { messageAttachments, containerId } = Attachments.from(body);
  return messagesActions.onCreateMessageAttachmentsIds(entityId, messageAttachments, containerId);
}

export const messagesFeedHandlers = {
  [EntityType.MESSAGE_DATA]: {
    INSERT: messagesActions.onCreateMessageData,
    UPDATE: messagesActions.onUpdateMessageData,
    DELETE: messagesActions.onRemoveMessageData,
  },
  [EntityType.MESSAGE_ATTACHMENTS]: { INSERT: createAttachmentsAction },
  [EntityType.MESSAGE_REACTION_DATA]: {
    INSERT: messagesActions.onCreateMessageReactionData,
    UPDATE: messagesActions.onUpdateMessageReactionData,
    DELETE: messagesActions.onRemoveMessageReactionData,
  },
  [EntityType.MESSAGE_READ_DATA]: { UPDATE: messagesActions.onUpdateMessageReadData },
  [EntityType.MESSAGE_KEYPRESS_DATA]: {
    INSERT: messagesActions.onCreateMessageKeyPressData,
    UPDATE: messagesActions.onUpdateMessageKeyPressData,
  },
} satisfies FeedHandlers;
