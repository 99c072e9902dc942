import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { UserAvatar } from "./UserAvatar";
import { UserName } from "./UserName";

export interface UserItemProps {
  readonly userId: string;
  /** Whether to add "(You)" to the name of the signed-in user. */
  readonly shouldAddYouInParenthesesIfCurrent?: boolean;
}

/** Shows a user's avatar and name in a list. Long names are truncated. */
export const UserItem = ({ userId, ...nameOptions }: UserItemProps) => (
  <View style={styles.person}>
    <UserAvatar userId={userId} />
    <UserName userId={userId} {...nameOptions} style={styles.name} />
  </View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  person: {
    flex: 1,
    height: 10 * gridCellSize,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
  name: { flexShrink: 1, color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
});
