import { unescapeMessageText } from "./escapes";

export const createSenderBlock = (userId: string): string => `<@${userId}>`;

export const createUserQuote = (userId: string, text = ""): string =>
  `>${createSenderBlock(userId)}: ${text}`;

export const createMarkdownLink = (url: string, label: string): string => `[${label}](${url})`;

/** The text of a reply: the quoted message, and under it what is new. */
export function appendReplyToMessage(
  newText: string,
  quotedText: string,
  authorId: string,
): string {
  const lines = unescapeMessageText(quotedText)
    .trim()
    .split("\n")
    .map((line) => (line.trim() ? line : ">")); // an empty line would end the quote
  const quote = createUserQuote(authorId, withoutOlderQuotes(lines).join("\n"));
  return `${quote}\n\n    ${newText}`;
}

/** Of a reply only what its author added, after the last of the lines that it quotes. */
function withoutOlderQuotes(lines: readonly string[]): readonly string[] {
  const areQuoted = lines.map((line) => line.trim().startsWith(">"));
  const areNew = areQuoted.map((isQuoted, place) => !isQuoted && areQuoted[place - 1] === true);
  return areQuoted[0] ? lines.slice(Math.max(0, areNew.lastIndexOf(true))) : lines;
}
