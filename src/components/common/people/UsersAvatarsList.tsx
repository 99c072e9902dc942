import type { ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import type { Ids } from "@/store/lists";
import { avatarSize, UserAvatar } from "./UserAvatar";

export interface UsersAvatarsListProps {
  readonly userIds: Ids;
  /** How many places there are, the counter's included. A negative number is no limit. */
  readonly maxItems?: number;
  /** How far each avatar covers the one at its left. */
  readonly spaceBetween?: number;
  /** Shows the counter of `countRenderer` also where everybody has an avatar. */
  readonly alwaysShowCounter?: boolean;
  readonly countRenderer?: (limit: number, count: number, spaceBetween: number) => ReactNode;
  readonly componentStyles?: StyleProp<ViewStyle>;
}

/** People side by side. If there are too many, the last place tells how many are missing. */
export function UsersAvatarsList({
  userIds,
  maxItems = 3,
  spaceBetween = 2 * metrics.gridCellSize,
  alwaysShowCounter = false,
  countRenderer = renderCount,
  componentStyles,
}: UsersAvatarsListProps) {
  const count = userIds.length;
  const limit = maxItems < 0 ? count : maxItems;
  const shown = count > limit ? userIds.slice(0, limit - 1) : userIds;
  return (
    <View style={[styles.row, componentStyles]}>
      {shown.map((userId, place) => (
        <UserAvatar
          key={userId}
          userId={userId}
          style={[
            place > 0 && { marginLeft: -spaceBetween },
            place < shown.length - 1 && styles.covered,
          ]}
        />
      ))}
      {(count > limit || alwaysShowCounter) && countRenderer(limit, count, spaceBetween)}
    </View>
  );
}

const renderCount = (limit: number, count: number, spaceBetween: number) => (
  <View style={[styles.counter, { marginLeft: -spaceBetween }]}>
    <Text>+{count - limit + 1}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { height: avatarSize, flexDirection: "row" },
  /** Where there is no room for so many, they stand closer together. */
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
