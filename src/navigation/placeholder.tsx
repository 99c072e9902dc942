import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";

/** Stands where a screen is not built yet, and says which. */
export function placeholder(name: string) {
  const Placeholder = () => <Text style={styles.name}>{name}</Text>;
  return () => Placeholder;
}

const styles = StyleSheet.create({ name: { color: colors.wisteriaColor } });
