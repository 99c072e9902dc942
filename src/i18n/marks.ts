/** Maximum number of accents on one letter. No language needs even a third of this. */
const MOST_MARKS = 30;

// Matches more than 30 accents in a row. Invisible characters, emoji modifiers and two Thai and Lao
// vowels count as accents, because browsers render them in a similar way.
const tooMany = /[\p{M}\p{Cf}\p{Emoji_Modifier}\u0E33\u0EB3]{31,}/gu;

/** Limits the accents on each letter. Thousands of them would block a browser for seconds. */
export function withFewMarks(text: string): string {
  // Check only every 31st character, because most texts contain no accents. A sequence that is too
  // long always includes one of these characters.
  for (let place = MOST_MARKS; place < text.length; place += MOST_MARKS + 1) {
    if (text.charCodeAt(place) >= 0xad) {
      return text.replace(tooMany, (marks) => Array.from(marks).slice(0, MOST_MARKS).join(""));
    }
  }
  return text;
}
