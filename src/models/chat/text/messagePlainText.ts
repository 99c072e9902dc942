import type { Map as Table } from "immutable";
import { unescapeMessageText } from "./escapes";
import { hailRegex, mentionRegex } from "./markdownEntities";
import { getMentionName, parseInsert, type MessageText } from "./richText";

/** Nicknames of users, by user id. */
export type NicknameByUserId = Table<string, string>;

/**
 * Returns a message as text to copy, to quote, or to use as the name of a card. Mentions become
 * names, but other markup of plain text messages stays.
 */
export function messagePlainText(
  text: MessageText | undefined,
  nicknames: NicknameByUserId,
): string {
  if (!text) return "";
  return typeof text === "string"
    ? unescapeMessageText(replaceMentionsWithNames(text, nicknames))
    : text.ops.map(getOperationPlainText).join("");
}

/** Replaces each mention's markup with a name, such as "@mia", if the nickname is stored. */
export const replaceMentionsWithNames = (text: string, nicknames: NicknameByUserId): string =>
  text
    .replace(mentionRegex, (mention) => {
      const nickname = nicknames.get(mention.slice(2, -1));
      return nickname ? `@${nickname}` : mention;
    })
    .replace(hailRegex, (hail) => `@${hail.slice(2, -1)}`);

function getOperationPlainText(operation: unknown): string {
  const insert = parseInsert(operation);
  if (insert.kind === "text") return insert.text;
  return insert.kind === "mention" ? `@${getMentionName(insert.mention)}` : " ";
}
