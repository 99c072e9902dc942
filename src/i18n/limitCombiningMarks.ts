/** Maximum number of accents on one letter. No language needs even a third of this. */
const MAX_COMBINING_MARKS = 30;

// Matches more than 30 accents in a row. Invisible characters, emoji modifiers and two Thai and Lao
// vowels count as accents, because browsers render them in a similar way.
const excessMarksPattern = /[\p{M}\p{Cf}\p{Emoji_Modifier}\u0E33\u0EB3]{31,}/gu;

/** Limits the accents on each letter. Thousands of them would block a browser for seconds. */
export function limitCombiningMarks(text: string): string {
  // Check only every 31st character. A sequence that is too long always includes one of these.
  for (let place = MAX_COMBINING_MARKS; place < text.length; place += MAX_COMBINING_MARKS + 1) {
    if (text.charCodeAt(place) >= 0xad) {
      return text.replace(excessMarksPattern, (marks) =>
        Array.from(marks).slice(0, MAX_COMBINING_MARKS).join(""),
      );
    }
  }
  return text;
}
