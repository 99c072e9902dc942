import { StyleSheet, View } from "react-native";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { useSelector } from "@/store/views";

interface UsersReadListProps {
  readonly messageId: string;
  readonly maxIcons?: number;
}

/** Shows the avatars of the users who have read the chat up to this message. */
export function UsersReadList({ messageId, maxIcons = 3 }: UsersReadListProps) {
  const userIds = useSelector((state) => {
    const objectId = messagesSelectors.selectMessageContainerId(state, { messageId }) ?? "";
    return chatSelectors.selectProjectMessagesUsersRead(state, { objectId }).get(messageId);
  });
  if (!userIds?.length) return null;
  return (
    <View style={styles.row}>
      {userIds.length > maxIcons && (
        <View style={styles.count}>
          <Text allowFontScaling={false} style={styles.countText}>
            +{userIds.length - maxIcons}
          </Text>
        </View>
      )}
      {userIds.slice(0, maxIcons).map((userId) => (
        <UserAvatar key={userId} userId={userId} size={size} showOnlineIndicator={false} />
      ))}
    </View>
  );
}

const size = 4 * metrics.gridCellSize;

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "flex-end" },
  count: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size / 2,
    backgroundColor: colors.blueGreyColor,
  },
  countText: { color: colors.whiteTwoColor, fontSize: metrics.smallerFontSize },
});
