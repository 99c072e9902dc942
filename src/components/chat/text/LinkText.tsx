import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";

interface LinkTextProps {
  readonly text: string;
  readonly onPress: () => void;
  readonly onLongPress: (() => void) | undefined;
}

export const LinkText = ({ text, onPress, onLongPress }: LinkTextProps) => (
  <Text accessibilityRole="link" style={styles.link} onPress={onPress} onLongPress={onLongPress}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  link: { color: colors.lochmaraColor, textDecorationLine: "underline" },
});
