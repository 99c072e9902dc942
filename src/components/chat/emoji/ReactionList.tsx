import { StyleSheet, View } from "react-native";
import { metrics } from "@/components/common/tokens/metrics";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { useSelector } from "@/store/views";
import { ReactionChip } from "./ReactionChip";

interface ReactionListProps {
  readonly messageId: string;
}

export function ReactionList({ messageId }: ReactionListProps) {
  const sortedReactionIds = useSelector((state) =>
    messagesSelectors.selectSortedMessageReactionIds(state, { messageId }),
  );
  const messageReactions = useSelector((state) =>
    messagesSelectors.selectMessageReactions(state, { messageId }),
  );
  if (sortedReactionIds.length === 0) return null;
  return (
    <View style={styles.list}>
      {sortedReactionIds.map((emojiCode) => (
        <ReactionChip
          key={emojiCode}
          messageId={messageId}
          emojiCode={emojiCode}
          userIds={messageReactions.get(emojiCode)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    flexDirection: "row",
    flexWrap: "wrap",
    rowGap: metrics.gridCellSize,
    marginTop: 2 * metrics.gridCellSize,
  },
});
