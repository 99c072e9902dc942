import { memo } from "react";
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from "react-native";
import { ignoreSecondPress } from "@/platform/secondPress";
import { UserItem, type UserItemProps } from "./UserItem";

interface UserButtonProps extends UserItemProps {
  readonly onPress: (userId: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Row in a list from which the user selects other users. */
export const UserButton = memo(function UserButton({
  userId,
  onPress,
  style,
  ...nameOptions
}: UserButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => {
        ignoreSecondPress(); // the list may get shorter, and a second tap would hit the next row
        onPress(userId);
      }}
      style={[styles.row, style]}
    >
      <UserItem userId={userId} {...nameOptions} />
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
