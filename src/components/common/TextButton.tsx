import { StyleSheet, TouchableOpacity, type StyleProp, type TextStyle } from "react-native";
import { Text } from "./Text";
import { minTouchHeight } from "./touchArea";

interface TextButtonProps {
  readonly text: string;
  readonly isDisabled?: boolean;
  readonly style?: StyleProp<TextStyle>;
  readonly onPress: () => void;
}

export const TextButton = ({ text, isDisabled = false, style, onPress }: TextButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={isDisabled}
    onPress={() => onPress()}
    style={[styles.button, isDisabled && styles.disabled]}
  >
    <Text style={style}>{text}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: { minHeight: minTouchHeight, justifyContent: "center" },
  disabled: { opacity: 0.4 },
});
