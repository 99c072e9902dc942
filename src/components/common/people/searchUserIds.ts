import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { fuzzyMatches } from "@/store/texts";

/**
 * Finds the people in whose name the characters of a phrase occur in their order. First come those
 * whose name has the phrase as one piece, and of them those who have it soonest.
 */
export function searchUserIds(namesById: Table<string, string>, searchPhrase: string): Ids {
  const phrase = searchPhrase.toLowerCase();
  const names = namesById.map((name) => name.toLowerCase());
  const placeIn = (name: string) => {
    const place = name.trim().indexOf(phrase);
    return place < 0 ? Infinity : place;
  };
  return [
    ...names
      .filter((name) => fuzzyMatches(phrase, name))
      .map(placeIn)
      .sort()
      .keys(),
  ];
}
