import { fuzzyMatches, toSearchText } from "@/store/texts";
import { MentionType } from "./mentionEnums";

/** A user or a group that can be mentioned. */
interface MentionSuggestion {
  readonly type: MentionType;
  /** Nickname of the user, or the word for the group, such as "here". */
  readonly displayValue: string;
  readonly fullName: string;
  readonly email: string;
}

/** Returns the name without its dot, so that "annanowak" also finds the nickname "anna.nowak". */
const getSearchName = ({ displayValue }: MentionSuggestion) => displayValue.replace(".", "");

/** Returns the suggestions that match the typed text, such as "@ann". */
export function getFilteredMentionSuggestion<Suggestion extends MentionSuggestion>(
  phrase: string,
  suggestions: readonly Suggestion[],
): readonly Suggestion[] {
  const sought = toSearchText(phrase).replace(/^@/, "");
  if (!sought) return suggestions;
  return suggestions.filter(
    (suggestion) =>
      toSearchText(getSearchName(suggestion)).startsWith(sought) ||
      fuzzyMatches(sought, toSearchText(suggestion.fullName)) ||
      suggestion.email.toLowerCase().startsWith(sought),
  );
}

/** Creates a comparator that puts groups first, then names with the typed text near their start. */
export function createMentionComparatorForPhrase(phrase: string) {
  const sought = toSearchText(phrase);
  const placeIn = (suggestion: MentionSuggestion) => {
    const name = toSearchText(`${getSearchName(suggestion)} ${suggestion.fullName}`);
    const place = name.indexOf(sought);
    return place < 0 ? Number.MAX_SAFE_INTEGER : place;
  };
  const isPerson = ({ type }: MentionSuggestion) => Number(type === MentionType.USER);
  return (a: MentionSuggestion, b: MentionSuggestion): number =>
    isPerson(a) - isPerson(b) || placeIn(a) - placeIn(b);
}
