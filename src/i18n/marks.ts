/** More than three times what any language puts on one letter. */
const MOST_MARKS = 30;

// Accents, joiners, skin tones, and two vowels of Thai and Lao that browsers draw as marks.
const tooMany = /[\p{M}\p{Cf}\p{Emoji_Modifier}\u0E33\u0EB3]{31,}/gu;

/** A text as it can be drawn: thousands of marks on one letter stop a browser for seconds. */
export function withFewMarks(text: string): string {
  // So long a row covers one of these places, where most texts have plain letters alone.
  for (let place = MOST_MARKS; place < text.length; place += MOST_MARKS + 1) {
    if (text.charCodeAt(place) >= 0xad) {
      return text.replace(tooMany, (marks) => Array.from(marks).slice(0, MOST_MARKS).join(""));
    }
  }
  return text;
}
