import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { getColorWithAlpha } from "@/components/common/tokens/colorUtils";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { extractEmojiData } from "@/models/chat/emoji/getEmojiCoordinates";
import { messagesActions } from "@/models/chat/messages/actions";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { Ids } from "@/store/lists";
import { useDispatch, useSelector } from "@/store/views";
import { EmojiSprite } from "./EmojiSprite";

interface ReactionChipProps {
  readonly messageId: string;
  readonly emojiCode: string;
  /** Users who have reacted with this emoji. */
  readonly userIds?: Ids | undefined;
}

/** Shows an emoji, and how many users reacted with it. A tap adds or removes a reaction. */
export function ReactionChip({ messageId, emojiCode, userIds = [] }: ReactionChipProps) {
  const dispatch = useDispatch();
  const projectColor = useSelector((state) =>
    projectsSelectors.selectProjectColor(state, {
      projectId: messagesSelectors.selectMessageContainerId(state, { messageId }),
    }),
  );
  const isCurrentUserReacted = useSelector((state) =>
    userIds.includes(usersSelectors.selectCurrentUserId(state) ?? ""),
  );
  const color = isCurrentUserReacted ? projectColor : colors.cloudyBlueColor;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`${extractEmojiData(emojiCode).name} ${userIds.length}`}
      aria-selected={isCurrentUserReacted}
      hitSlop={{ top: getHitSlop(chipHeight), bottom: getHitSlop(chipHeight) }}
      onPress={() => dispatch(messagesActions.onMessageReactionAdd(messageId, emojiCode))}
      style={[
        styles.chip,
        {
          borderColor: getColorWithAlpha(color, 0.3) ?? colors.cloudyBlue30Color,
          backgroundColor: (isCurrentUserReacted && getColorWithAlpha(color, 0.1)) || "transparent",
        },
      ]}
    >
      <EmojiSprite emojiCode={emojiCode} emojiSize={emojiSize} />
      <Text style={styles.count}>{userIds.length}</Text>
    </Pressable>
  );
}

const emojiSize = 4 * metrics.gridCellSize;
const chipHeight = emojiSize + 2 * metrics.gridCellSize;

const styles = StyleSheet.create({
  chip: {
    height: chipHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: metrics.gridCellSize,
    marginRight: metrics.gridCellSize,
    paddingHorizontal: metrics.gridCellSize,
    borderWidth: 1,
    borderRadius: metrics.defaultBorderRadius,
  },
  count: {
    lineHeight: 15,
    color: colors.black60Color,
    fontSize: metrics.mediumallFontSize,
  },
});
