import type { ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import type { Ids } from "@/store/lists";
import { avatarSize, UserAvatar } from "./UserAvatar";

export interface UsersAvatarsListProps {
  readonly userIds: Ids;
  /** Maximum number of avatars, including the counter. A negative number means no maximum. */
  readonly maxItems?: number;
  /** Width in points by which each avatar covers the previous one. */
  readonly spaceBetween?: number;
  /** Whether to render the counter even if every user has an avatar in the row. */
  readonly alwaysShowCounter?: boolean;
  readonly countRenderer?: (limit: number, count: number, spaceBetween: number) => ReactNode;
  readonly componentStyles?: StyleProp<ViewStyle>;
}

/** Shows avatars in a row. If there are too many, a counter says how many are missing. */
export function UsersAvatarsList({
  userIds,
  maxItems = 3,
  spaceBetween = 2 * metrics.gridCellSize,
  alwaysShowCounter = false,
  countRenderer = renderHiddenUserCount,
  componentStyles,
}: UsersAvatarsListProps) {
  const count = userIds.length;
  const limit = maxItems < 0 ? count : maxItems;
  const shown = count > limit ? userIds.slice(0, limit - 1) : userIds;
  return (
    <View style={[styles.row, componentStyles]}>
      {shown.map((userId, index) => (
        <UserAvatar
          key={userId}
          userId={userId}
          style={[
            index > 0 && { marginLeft: -spaceBetween },
            index < shown.length - 1 && styles.covered,
          ]}
        />
      ))}
      {(count > limit || alwaysShowCounter) && countRenderer(limit, count, spaceBetween)}
    </View>
  );
}

const renderHiddenUserCount = (limit: number, count: number, spaceBetween: number) => (
  <View style={[styles.counter, { marginLeft: -spaceBetween }]}>
    <Text>+{count - limit + 1}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { height: avatarSize, flexDirection: "row" },
  /** Lets the avatars overlap more if the row is too narrow. */
  covered: { flexShrink: 1 },
  counter: {
    width: avatarSize,
    height: avatarSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: avatarSize / 2,
    backgroundColor: colors.whiteColor,
  },
});
