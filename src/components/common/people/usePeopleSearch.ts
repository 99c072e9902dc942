import { useState } from "react";
import type { Ids } from "@/store/lists";
import { searchUserIdsByText } from "./userSearch";
import { useSearchNames } from "./useSearchNames";

/** Returns `offeredIds` until the user types, and then the workspace's users who match the text. */
export function usePeopleSearch(offeredIds: Ids, excludedIds: Ids) {
  const [inputValue, onChangeText] = useState("");
  const searchNames = useSearchNames();
  return {
    inputValue,
    onChangeText,
    userIds: inputValue ? searchUserIdsByText(searchNames, inputValue, excludedIds) : offeredIds,
  };
}
