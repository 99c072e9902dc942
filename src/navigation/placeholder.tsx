import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

/** Stands where a screen, a menu or a title is not built yet, and says which. */
export function placeholder(name: string) {
  const Placeholder = () => <Text style={styles.name}>{name}</Text>;
  return () => Placeholder;
}

/** The same for a button, no wider than the real one will be: it must not cover what stands beside it. */
export function buttonPlaceholder(name: string) {
  const ButtonPlaceholder = () => (
    <Text numberOfLines={1} style={[styles.name, styles.button]}>
      {name}
    </Text>
  );
  return () => ButtonPlaceholder;
}

const { gridCellSize, microFontSize } = metrics;

const styles = StyleSheet.create({
  name: { color: colors.wisteriaColor },
  button: { width: 8 * gridCellSize, fontSize: microFontSize },
});
