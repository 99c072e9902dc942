import type { Map as Table } from "immutable";
import { unescapeMessageText } from "./escapes";
import { hailRegex, mentionRegex } from "./markdownEntities";
import { getMentionName, readInsert, type MessageText } from "./richText";

/** By person, how others mention them. */
export type Nicknames = Table<string, string>;

/** What a message says, without its markup: to copy it, to quote it, to name a card after it. */
export function messagePlainText(text: MessageText | undefined, nicknames: Nicknames): string {
  if (!text) return "";
  return typeof text === "string"
    ? unescapeMessageText(nameMentions(text, nicknames))
    : text.ops.map(operationPlainText).join("");
}

/** The text with "@mia" in place of the markup. Who has no known nickname stays an id. */
export const nameMentions = (text: string, nicknames: Nicknames): string =>
  text
    .replace(mentionRegex, (mention) => {
      const nickname = nicknames.get(mention.slice(2, -1));
      return nickname ? `@${nickname}` : mention;
    })
    .replace(hailRegex, (hail) => `@${hail.slice(2, -1)}`);

function operationPlainText(operation: unknown): string {
  const insert = readInsert(operation);
  if (insert.kind === "text") return insert.text;
  return insert.kind === "mention" ? `@${getMentionName(insert.mention)}` : " ";
}
