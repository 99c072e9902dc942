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

/** The text with at most that many characters; the last of a shortened one is "…". */
export function ellipsizeInTheEnd(text: string, maxLength: number): string {
  const characters = Array.from(text); // an emoji is one, and must not be cut in half
  return characters.length > maxLength ? `${characters.slice(0, maxLength - 1).join("")}…` : text;
}
