import { useState } from "react";
import type { Ids } from "@/store/lists";
import { searchUserIdsByText } from "./userSearch";
import { useSearchNames } from "./useSearchNames";

/** Offers some people until something is typed, and then whoever of the workspace it fits. */
export function usePeopleSearch(offeredIds: Ids, excludedIds: Ids) {
  const [inputValue, onChangeText] = useState("");
  const searchNames = useSearchNames();
  return {
    inputValue,
    onChangeText,
    userIds: inputValue ? searchUserIdsByText(searchNames, inputValue, excludedIds) : offeredIds,
  };
}
