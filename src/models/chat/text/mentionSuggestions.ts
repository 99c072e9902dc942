import { fuzzyMatches, toSearchText } from "@/store/texts";
import { MentionType } from "./mentionEnums";

/** A person or a group that may be mentioned. */
interface MentionSuggestion {
  readonly type: MentionType;
  /** The nickname, or the word of a hail. */
  readonly displayValue: string;
  readonly fullName: string;
  readonly email: string;
}

/** The nickname "anna.nowak" is also found as "annanowak". */
const searchNameOf = ({ displayValue }: MentionSuggestion) => displayValue.replace(".", "");

/** Those whom a typed phrase like "@ann" may mean. */
export function getFilteredMentionSuggestion<Suggestion extends MentionSuggestion>(
  phrase: string,
  suggestions: readonly Suggestion[],
): readonly Suggestion[] {
  const sought = toSearchText(phrase).replace(/^@/, "");
  if (!sought) return suggestions;
  return suggestions.filter(
    (suggestion) =>
      toSearchText(searchNameOf(suggestion)).startsWith(sought) ||
      fuzzyMatches(sought, toSearchText(suggestion.fullName)) ||
      suggestion.email.toLowerCase().startsWith(sought),
  );
}

/** For `sort`: groups before people, and first those in whose names the phrase comes earliest. */
export function createMentionComparatorForPhrase(phrase: string) {
  const sought = toSearchText(phrase);
  const placeIn = (suggestion: MentionSuggestion) => {
    const name = toSearchText(`${searchNameOf(suggestion)} ${suggestion.fullName}`);
    const place = name.indexOf(sought);
    return place < 0 ? Number.MAX_SAFE_INTEGER : place;
  };
  const isPerson = ({ type }: MentionSuggestion) => Number(type === MentionType.USER);
  return (a: MentionSuggestion, b: MentionSuggestion): number =>
    isPerson(a) - isPerson(b) || placeIn(a) - placeIn(b);
}
