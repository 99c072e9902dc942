import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { fuzzyMatches, toSearchText } from "@/store/texts";

/**
 * Returns the users whose name contains the characters of the text in the same order. Names that
 * contain the whole text come first, sorted by the position of the text in the name.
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
