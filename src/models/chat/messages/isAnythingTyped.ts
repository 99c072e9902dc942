import { Map as Table } from "immutable";
import { messagePlainText } from "@/models/chat/text/messagePlainText";
import { unsavedFields } from "@/store/edits/unsavedFields";
import type { RootState } from "@/store/rootState";
import { messagesSelectors } from "./selectors";

/** Whether there is a text that only this app knows: half a message, or what stands in a field. */
export const isAnythingTyped = (state: RootState): boolean =>
  unsavedFields.size > 0 ||
  messagesSelectors
    .selectObjectNewMessages(state)
    .some((message) => messagePlainText(message.content, Table()) !== "");
