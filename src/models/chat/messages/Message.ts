import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import { parseMessageText, type MessageText } from "@/models/chat/text/richText";
import {
  defineRecord,
  field,
  flag,
  isObject,
  listOf,
  number,
  oneOf,
  text,
  type Reader,
  type RecordOf,
} from "@/store/records";

export const messageText: Reader<MessageText> = (value) => {
  if (isObject(value)) return Array.isArray(value.ops) ? { ops: value.ops } : undefined;
  const content = text(value);
  return content && parseMessageText(content);
};

export const Message = defineRecord({
  id: field(text, ""),
  /** Author of the message. */
  userId: field(text),
  text: field<MessageText, string>(messageText, ""),
  /** Ids of attached files. May be empty in the store: use `messageAttachmentsIds` instead. */
  attachments: field(listOf(text), []),
  /** User who last edited the message. */
  editorId: field(text),
  editTime: field(number),
  /** Id of the space, conversation or card to which the chat belongs. */
  containerId: field(text),
  /** "project" for spaces and conversations, "task" for cards. */
  containerType: field(oneOf(EntityType)),
  isDeleteConfirmationVisible: field(flag, false),
  isBeingEdited: field(flag, false),
  isLinkPreviewEnabled: field(flag, true),
});
export type Message = RecordOf<typeof Message>;

/** Converts the fields of a message that have other names in the service than in the app. */
export const mapServiceFieldNames = ({
  senderId,
  editedAt,
  content,
}: Readonly<Record<string, unknown>>) => ({
  userId: senderId,
  editTime: editedAt,
  text: content,
});

type MessageActivity = Pick<EntityActivity, "body" | "optionalId">;

/** Returns the message fields that the feed has sent, without files and display state. */
export function getMessageRecordFromRestApiResponse({
  body,
  optionalId: containerId,
}: MessageActivity): Partial<Message> {
  if (!isObject(body)) return {};
  const { id, containerType, editorId, isLinkPreviewEnabled } = body;
  const fields = { id, containerId, containerType, editorId, isLinkPreviewEnabled };
  return Message.read({ ...fields, ...mapServiceFieldNames(body) });
}

/** Returns the time when the message was written. The store keeps it in a separate table. */
export const getMessageCreationTimeFromRestApiResponse = ({ body }: MessageActivity) =>
  isObject(body) ? number(body.createdAt) : undefined;
