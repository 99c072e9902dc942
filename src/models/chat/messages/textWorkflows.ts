import { usersSelectors } from "@/models/accounts/users/selectors";
import { filesSelectors } from "@/models/chat/files/selectors";
import { getAST } from "@/models/chat/text/chatMarkdown";
import { extractMentionAndHailsFromMessageNode } from "@/models/chat/text/extractMentionAndHailsFromMessageNode";
import { messagePlainText } from "@/models/chat/text/messagePlainText";
import { appendReplyToMessage, createMarkdownLink } from "@/models/chat/text/quotes";
import { extractTextFromOperation, type RichText } from "@/models/chat/text/richText";
import { addUsersToProjectModalActions } from "@/models/spaces/addUsersModal/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { put, select, type Workflow } from "@/store/effects";
import { messagesActions } from "./actions";
import { chatSelectors } from "./chatSelectors";
import { selectProjectOfChat } from "./containers";
import { messagesSelectors } from "./selectors";

// These functions handle rich text and replies, which only the web client writes.

/**
 * Converts rich text to text with markup, and returns the mentioned users. If some of them are not
 * members of the space, opens a modal that offers to add them.
 */
export function* convertRichTextToMarkup({ ops }: RichText, objectId: string) {
  const text = ops.map((operation) => extractTextFromOperation(operation)).join("");
  const userIds: string[] = [];
  const words: string[] = [];
  for (const node of getAST(text)) extractMentionAndHailsFromMessageNode(node, userIds, words);
  const mentionedUserIds = [...new Set(userIds)];
  const hails = [...new Set(words.map((word) => (word === "channel" ? "space" : word)))];

  const { containerId: projectId } = yield* select(selectProjectOfChat, objectId);
  const isConversation = yield* select(projectsSelectors.selectProjectIsGroupOrDirectChat, {
    projectId,
  });
  const people = yield* select(projectsSelectors.selectProjectPeople, { projectId });
  const strangers = mentionedUserIds.filter((id) => !people.includes(id));
  if (projectId && !isConversation && strangers.length > 0) {
    yield* put(addUsersToProjectModalActions.onOpenAddUsersToProjectModal(projectId, strangers));
  }
  return { text, mentionedUserIds, hails };
}

/** Adds a quote of the message that the user is replying to above the new text. */
export function* prependReplyQuote(content: string, objectId: string): Workflow<string> {
  const messageId = yield* select(chatSelectors.selectRespondedMessageIdForObject, { objectId });
  const message = messageId && (yield* select(messagesSelectors.selectMessage, { messageId }));
  if (!message) return content;
  const fileId = yield* select(chatSelectors.selectMessageFirstAttachmentId, { messageId });
  const file = fileId && (yield* select(filesSelectors.selectFile, { fileId }));
  const nicknames = yield* select(usersSelectors.selectUsersNicknames);
  const quoted = file
    ? createMarkdownLink(file.url ?? "", file.name ?? "")
    : typeof message.text === "string"
      ? message.text
      : messagePlainText(message.text, nicknames);
  yield* put(messagesActions.onSetRespondedMessageId());
  return appendReplyToMessage(content, quoted, message.userId ?? "");
}
