import { StyleSheet, TouchableOpacity, type StyleProp, type TextStyle } from "react-native";
import { Text } from "./Text";
import { touchHeight } from "./touch";

interface TextButtonProps {
  readonly text: string;
  readonly style?: StyleProp<TextStyle>;
  readonly onPress: () => void;
}

export const TextButton = ({ text, style, onPress }: TextButtonProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => onPress()} style={styles.button}>
    <Text style={style}>{text}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: { minHeight: touchHeight, justifyContent: "center" },
});
