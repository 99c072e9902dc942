import { useState } from "react";
import type { Ids } from "@/store/lists";
import { searchUserIdsByText } from "./userSearch";
import { useSearchableUserNames } from "./useSearchableUserNames";

/** Returns `offeredIds` until the user types, and then the workspace's users who match the text. */
export function useUserSearch(offeredIds: Ids, excludedIds: Ids) {
  const [inputValue, onChangeText] = useState("");
  const searchNames = useSearchableUserNames();
  return {
    inputValue,
    onChangeText,
    userIds: inputValue ? searchUserIdsByText(searchNames, inputValue, excludedIds) : offeredIds,
  };
}
