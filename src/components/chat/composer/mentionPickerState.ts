/** Mention that the user is typing. The mention picker is visible meanwhile. */
interface OpenMention {
  /** Index of the "@" in the text. */
  readonly start: number;
  /** Text after the "@". */
  readonly phrase: string;
}

export interface TypedText {
  readonly text: string;
  readonly mention: OpenMention | null;
}

/** Returns the new state after the user has changed the text, for example by typing or pasting. */
export const updateTypedText = (before: TypedText, text: string): TypedText => ({
  text,
  mention: findNewMention(before.text, text) ?? updateMention(before, text),
});

/** Returns a new mention if an "@" was typed in an empty field or after a space character. */
function findNewMention(textBefore: string, text: string): OpenMention | null {
  let start = 0;
  while (start < textBefore.length && text[start] === textBefore[start]) start++;
  const isTyped = text[start] === "@" && text.slice(start + 1) === textBefore.slice(start);
  return isTyped && (text === "@" || text[start - 1] === " ") ? { start, phrase: "" } : null;
}

/** Finds the open mention in the new text. A deleted "@" or a new space character ends it. */
function updateMention({ text: textBefore, mention }: TypedText, text: string): OpenMention | null {
  if (!mention || countSpaceSeparatedParts(text) > countSpaceSeparatedParts(textBefore))
    return null;
  const { start, phrase } = mention;
  const end = start + 1 + phrase.length;
  const head = textBefore.slice(0, start + 1);
  const tail = textBefore.slice(end);
  if (text.length >= head.length + tail.length && text.startsWith(head) && text.endsWith(tail)) {
    return { start, phrase: text.slice(head.length, text.length - tail.length) };
  }
  if (text.startsWith(textBefore.slice(0, end))) return mention;
  const isMoved = text.endsWith(textBefore.slice(start));
  return isMoved ? { start: start + text.length - textBefore.length, phrase } : null;
}

const countSpaceSeparatedParts = (text: string) => text.split(" ").length;

/** Replaces the typed part of a name with the whole name. Also returns the new cursor position. */
export function getTextWithMentionInserted(text: string, name: string, mention: OpenMention) {
  const written = `${text.slice(0, mention.start)}@${name}`;
  const rest = text.slice(mention.start + 1 + mention.phrase.length);
  return {
    // Make sure that a space character follows the name, because only that ends a mention.
    text: written + (rest.startsWith(" ") ? rest : ` ${rest}`),
    cursor: written.length + 1,
  };
}
