import { unescapeMessageText } from "./escapes";

export const createSenderBlock = (userId: string): string => `<@${userId}>`;

export const createUserQuote = (userId: string, text = ""): string =>
  `>${createSenderBlock(userId)}: ${text}`;

export const createMarkdownLink = (url: string, label: string): string => `[${label}](${url})`;

/** Returns the text of a reply: a quote of the original message, and the new text below it. */
export function appendReplyToMessage(
  newText: string,
  quotedText: string,
  authorId: string,
): string {
  const lines = unescapeMessageText(quotedText)
    .trim()
    .split("\n")
    .map((line) => (line.trim() ? line : ">")); // an empty line would end the quote
  const quote = createUserQuote(authorId, removeOlderQuotes(lines).join("\n"));
  return `${quote}\n\n    ${newText}`;
}

/** Removes older quotes from the quoted message, so that only its author's own text remains. */
function removeOlderQuotes(lines: readonly string[]): readonly string[] {
  const areQuoted = lines.map((line) => line.trim().startsWith(">"));
  const areNew = areQuoted.map((isQuoted, place) => !isQuoted && areQuoted[place - 1] === true);
  return areQuoted[0] ? lines.slice(Math.max(0, areNew.lastIndexOf(true))) : lines;
}
