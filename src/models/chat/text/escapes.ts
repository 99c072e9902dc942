/**
 * Escapes "&", "<" and ">" in message text as entities, and turns those three entities back into
 * characters.
 */
const characterByEscape: ReadonlyMap<string, string> = new Map([
  ["&amp;", "&"],
  ["&lt;", "<"],
  ["&gt;", ">"],
]);

/**
 * The ampersand goes first; otherwise the "&" of a new "&lt;" would be escaped again.
 */
export const escapeMessageText = (text: string): string =>
  text.replaceAll("&", "&amp;").replaceAll("<", "&lt;").replaceAll(">", "&gt;");

/**
 * One pass over the text, so "&amp;lt;" becomes "&lt;" and not "<".
 */
export const unescapeMessageText = (text: string): string =>
  text.replace(/&(?:amp|lt|gt);/g, (escape) => characterByEscape.get(escape) ?? escape);
