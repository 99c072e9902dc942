import { Map as Table } from "immutable";
import { messagePlainText } from "@/models/chat/text/messagePlainText";
import { unsavedFields } from "@/store/edits/unsavedFields";
import type { RootState } from "@/store/rootState";
import { messagesSelectors } from "./selectors";

/** Whether the user has typed text that is not saved yet: an unsent message or a changed field. */
export const hasUnsavedText = (state: RootState): boolean =>
  unsavedFields.size > 0 ||
  messagesSelectors
    .selectObjectNewMessages(state)
    .some((message) => messagePlainText(message.content, Table()) !== "");
