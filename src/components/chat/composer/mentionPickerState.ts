/** A mention that is being typed, while people are offered for it. */
interface OpenMention {
  /** The place of its "@". */
  readonly start: number;
  /** What follows the "@". */
  readonly phrase: string;
}

export interface TypedText {
  readonly text: string;
  readonly mention: OpenMention | null;
}

/** The next state of a field whose text a person has changed, wherever and however. */
export const changeText = (before: TypedText, text: string): TypedText => ({
  text,
  mention: findNewMention(before.text, text) ?? followMention(before, text),
});

/** An "@" opens a mention if it is typed into an empty field or after a blank. */
function findNewMention(textBefore: string, text: string): OpenMention | null {
  let start = 0;
  while (start < textBefore.length && text[start] === textBefore[start]) start++;
  const isTyped = text[start] === "@" && text.slice(start + 1) === textBefore.slice(start);
  return isTyped && (text === "@" || text[start - 1] === " ") ? { start, phrase: "" } : null;
}

/** Finds the open mention in the new text, unless its "@" is gone. A blank ends it, also elsewhere. */
function followMention({ text: textBefore, mention }: TypedText, text: string): OpenMention | null {
  if (!mention || countBlanks(text) > countBlanks(textBefore)) return null;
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

const countBlanks = (text: string) => text.split(" ").length;

/** Puts a name in place of what was typed of it, and says where one goes on typing. */
export function getTextWithMentionInserted(text: string, name: string, mention: OpenMention) {
  const written = `${text.slice(0, mention.start)}@${name}`;
  const rest = text.slice(mention.start + 1 + mention.phrase.length);
  return {
    // Only a blank ends a name.
    text: written + (rest.startsWith(" ") ? rest : ` ${rest}`),
    cursor: written.length + 1,
  };
}
