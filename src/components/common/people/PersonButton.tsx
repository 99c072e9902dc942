import { memo } from "react";
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from "react-native";
import { ignoreSecondPress } from "@/platform/secondPress";
import { Person, type PersonProps } from "./Person";

interface PersonButtonProps extends PersonProps {
  readonly onPress: (userId: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Somebody in a list of people to pick from. */
export const PersonButton = memo(function PersonButton({
  userId,
  onPress,
  style,
  ...nameOptions
}: PersonButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => {
        ignoreSecondPress(); // the next person may move up beneath the finger
        onPress(userId);
      }}
      style={[styles.row, style]}
    >
      <Person userId={userId} {...nameOptions} />
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
