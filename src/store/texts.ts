/** Whether a text has the phrase's characters in order. Gaps are allowed: "aa" matches "anna". */
export function fuzzyMatches(phrase: string, text: string): boolean {
  let from = 0;
  for (const character of phrase) {
    const place = text.indexOf(character, from);
    if (place < 0) return false;
    from = place + character.length;
  }
  return true;
}

/** Returns lower-case text for searches. Keyboards encode accents differently, so unify them. */
export const toSearchText = (text: string) => text.normalize("NFKC").toLowerCase();

/** Compares texts by character code, for `sort`. This gives the same order on every device. */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

/** Shortens a text longer than `maxLength` to `maxLength - 1` characters and three dots. */
export function ellipsizeInTheEnd(text: string, maxLength: number): string {
  const characters = Array.from(text); // an emoji counts as one character, and is never cut in half
  return characters.length > maxLength ? `${characters.slice(0, maxLength - 1).join("")}...` : text;
}
