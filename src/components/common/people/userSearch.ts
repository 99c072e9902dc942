import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { fuzzyMatches, toSearchText } from "@/store/texts";

/**
 * Returns the IDs of the users whose names contain all letters of the text in the same order: "an"
 * also finds "Adam Winter". Names that contain the whole text come first, sorted by its position.
 */
export function searchUserIdsByText(
  namesById: Table<string, string>,
  typedText = "",
  excludedIds: Ids = [],
): Ids {
  const text = toSearchText(typedText);
  const excluded = new Set(excludedIds);
  const getPositionIn = (name: string) => {
    const position = name.trim().indexOf(text);
    return position < 0 ? Infinity : position;
  };
  return [
    ...namesById
      .filter((_name, id) => !excluded.has(id))
      .map(toSearchText)
      .filter((name) => fuzzyMatches(text, name))
      .map(getPositionIn)
      .sort()
      .keys(),
  ];
}
