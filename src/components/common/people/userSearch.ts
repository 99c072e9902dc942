import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { fuzzyMatches, toSearchText } from "@/store/texts";

/**
 * Finds the people in whose name the characters of a text occur in their order. First come those
 * whose name has the text as one piece, and of them those who have it soonest.
 */
export function searchUserIdsByText(
  namesById: Table<string, string>,
  typedText = "",
  excludedIds: Ids = [],
): Ids {
  const text = toSearchText(typedText);
  const excluded = new Set(excludedIds);
  const placeIn = (name: string) => {
    const place = name.trim().indexOf(text);
    return place < 0 ? Infinity : place;
  };
  return [
    ...namesById
      .filter((_name, id) => !excluded.has(id))
      .map(toSearchText)
      .filter((name) => fuzzyMatches(text, name))
      .map(placeIn)
      .sort()
      .keys(),
  ];
}
