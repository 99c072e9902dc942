/** Whether the characters of the phrase occur in the text in their order, whatever is between them. */
export function fuzzyMatches(phrase: string, text: string): boolean {
  let from = 0;
  for (const character of phrase) {
    const place = text.indexOf(character, from);
    if (place < 0) return false;
    from = place + character.length;
  }
  return true;
}

/** For searches: keyboards differ in how they write an accent, and Japanese ones type a wide blank. */
export const toSearchText = (text: string) => text.normalize("NFKC").toLowerCase();

/**
 * For `sort`: compares texts by their codes, not by the rules of a language, so that the order is the
 * same on every phone.
 */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

/** The text, or if it is longer than allowed, one character less than that and three dots. */
export function ellipsizeInTheEnd(text: string, maxLength: number): string {
  const characters = Array.from(text); // an emoji is one, and must not be cut in half
  return characters.length > maxLength ? `${characters.slice(0, maxLength - 1).join("")}...` : text;
}
