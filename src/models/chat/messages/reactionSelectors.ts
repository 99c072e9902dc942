import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { groupIntoTable } from "@/store/tables";
import { compareTexts } from "@/store/texts";
import { messagesTableSelectors } from "./tableSelectors";

interface MessageProps {
  readonly messageId: string;
}
interface UserProps {
  readonly userId: string | null | undefined;
}

const { selectMessagesReactions, selectReactionsDataDomain } = messagesTableSelectors;

const noIds: Ids = [];

const selectReactions = createKeyedSelector(
  ["messageId"],
  [
    (state: RootState, { messageId }: MessageProps) =>
      selectMessagesReactions(state).get(messageId, noIds),
    selectReactionsDataDomain,
  ],
  (ids, reactions) =>
    ids.flatMap((id) => {
      const reaction = reactions.get(id);
      return reaction ? [{ id, ...reaction }] : [];
    }),
);

const selectUserReactions = createKeyedSelector(
  ["messageId", "userId"],
  [selectReactions, (_state: RootState, { userId }: UserProps) => userId],
  (reactions, userId) => reactions.filter((reaction) => reaction.userId === userId),
);

/** Selectors for the emoji reactions to a message. */
export const reactionSelectors = {
  /** Users who reacted to the message, by emoji code. */
  selectMessageReactions: createKeyedSelector(["messageId"], [selectReactions], (reactions) =>
    groupIntoTable(reactions.map(({ emojiCode, userId }) => [emojiCode, userId])).map(
      (userIds): Ids => [...new Set(userIds)],
    ),
  ),
  selectSortedMessageReactionIds: createKeyedSelector(
    ["messageId"],
    [selectReactions],
    (reactions): Ids =>
      [...new Set(reactions.map(({ emojiCode }) => emojiCode))].sort(compareTexts),
  ),
  /** Reaction ids of a user, by emoji code. Two devices may each have added the same emoji. */
  selectUserMessageReactionIds: createKeyedSelector(
    ["messageId", "userId"],
    [selectUserReactions],
    (reactions) => groupIntoTable(reactions.map(({ emojiCode, id }) => [emojiCode, id])),
  ),
  selectUserMessageReactions: createKeyedSelector(
    ["messageId", "userId"],
    [selectUserReactions],
    (reactions): Ids => [...new Set(reactions.map(({ emojiCode }) => emojiCode))],
  ),
};
