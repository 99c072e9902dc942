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
  /** Who wrote it. */
  userId: field(text),
  text: field<MessageText, string>(messageText, ""),
  /** Files. The files of a stored message are in `messageAttachmentsIds`. */
  attachments: field(listOf(text), []),
  /** Who edited it last. */
  editorId: field(text),
  editTime: field(number),
  /** The space, conversation or card whose chat holds it. */
  containerId: field(text),
  /** "project" for spaces and conversations, "task" for cards. */
  containerType: field(oneOf(EntityType)),
  isDeleteConfirmationVisible: field(flag, false),
  isBeingEdited: field(flag, false),
  isLinkPreviewEnabled: field(flag, true),
});
export type Message = RecordOf<typeof Message>;

/** What the service calls otherwise. */
export const renamedFieldsOf = ({
  senderId,
  editedAt,
  content,
}: Readonly<Record<string, unknown>>) => ({
  userId: senderId,
  editTime: editedAt,
  text: content,
});

type MessageActivity = Pick<EntityActivity, "body" | "optionalId">;

/** What the feed tells of a message; not its files, nor how it is shown here. */
export function getMessageRecordFromRestApiResponse({
  body,
  optionalId: containerId,
}: MessageActivity): Partial<Message> {
  if (!isObject(body)) return {};
  const { id, containerType, editorId, isLinkPreviewEnabled } = body;
  const told = { id, containerId, containerType, editorId, isLinkPreviewEnabled };
  return Message.read({ ...told, ...renamedFieldsOf(body) });
}

/** When the message was written, which is kept beside it. */
export const getMessageCreationTimeFromRestApiResponse = ({ body }: MessageActivity) =>
  isObject(body) ? number(body.createdAt) : undefined;
