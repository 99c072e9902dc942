import { useRef, useState } from "react";
import { EntityType } from "@/client/entityEnums";
import { selectEntityColor } from "@/components/common/indicators/ColoredLoader";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { messagePlainText } from "@/models/chat/text/messagePlainText";
import { entitySelectors } from "@/models/live/entities/selectors";
import { selectChatMessagePlaceholder } from "@/models/spaces/conversations/chatPlaceholder";
import { useUnsentTextFinder } from "@/platform/unsentText";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { parsePlainTextMessage, parseStringToInputArray } from "./mentionCodec";
import { updateTypedText, getTextWithMentionInserted, type TypedText } from "./mentionPickerState";

interface Draft extends TypedText {
  /** Position to which the cursor moves after the user has chosen a name. */
  readonly cursor?: { readonly place: number };
}

/** Manages the text of a new message. It stays in the store when the user leaves the chat. */
export function useComposer(objectId: string) {
  const store = useStore();
  const dispatch = useDispatch();
  const nicknames = useSelector(usersSelectors.selectUsersNicknames);
  const color = useSelector((state) => selectEntityColor(state, objectId)) ?? colors.darkTwoColor;

  const [draft, setDraft] = useState<Draft>(() => ({
    text: selectDraftText(store.getState(), objectId),
    mention: null,
  }));
  // The newest draft. The state changes too late to stop a double tap from sending twice.
  const latestDraft = useRef(draft);
  const change = (next: Draft) => {
    latestDraft.current = next;
    setDraft(next);
    const userId = usersSelectors.selectCurrentUserId(store.getState()) ?? "";
    const content = { ops: [{ insert: next.text }] };
    dispatch(messagesActions.newMessageUpdated({ content }, objectId, userId));
  };
  const unsentTextFinder = useUnsentTextFinder();
  const insert = (name: string) => {
    const { text, mention } = latestDraft.current;
    if (!mention) return;
    const inserted = getTextWithMentionInserted(text, name, mention);
    change({ text: inserted.text, mention: null, cursor: { place: inserted.cursor } });
  };

  return {
    placeholder: useSelector((state) => selectPlaceholder(state, objectId)),
    runs: parseStringToInputArray(draft.text, nicknames).map(({ text, markup }) => ({
      text,
      highlightColor: markup && color,
    })),
    cursor: draft.cursor,
    mention: draft.mention,
    onChangeText: (text: string) => {
      const draftBefore = latestDraft.current;
      change(updateTypedText(draftBefore, unsentTextFinder.find(text, draftBefore.text)));
    },
    onMentionUser: (userId: string) => insert(nicknames.get(userId, "")),
    onHail: insert,
    onSendMessage: () => {
      const { text } = latestDraft.current;
      if (!text) return;
      // Keep the text if the chat's space is not loaded, because the message can't be sent then.
      if (entitySelectors.selectEntityType(store.getState(), { entityId: objectId })) {
        change({ text: "", mention: null });
        unsentTextFinder.onSend(text);
      }
      const message = parsePlainTextMessage(text, nicknames);
      dispatch(
        messagesActions.onMessageSend(
          message.parsedMessageText,
          objectId,
          message.mentionedUserIds,
          message.hails,
        ),
      );
    },
  };
}

const selectDraftText = (state: RootState, objectId: string) =>
  messagePlainText(
    messagesSelectors.selectObjectNewMessageContent(state, { objectId }),
    usersSelectors.selectUsersNicknames(state),
  );

const selectPlaceholder = (state: RootState, objectId: string) =>
  entitySelectors.selectEntityType(state, { entityId: objectId }) === EntityType.TASK_DATA
    ? i18n.t("Write a comment...")
    : selectChatMessagePlaceholder(state, { projectId: objectId });
