import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { KeyboardScrollView } from "@/platform/keyboard";
import { useSafeAreaInsets } from "@/platform/safeArea";

interface SettingsCardProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** White box with a title and a group of settings. */
export const SettingsCard = ({ title, children }: SettingsCardProps) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** Scrollable screen for `SettingsCard`s. Keeps the focused field above the keyboard. */
export function SettingsCardScreen({ children }: { readonly children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={10 * metrics.gridCellSize}
      style={styles.screen}
      contentContainerStyle={[styles.cards, { paddingBottom: space + bottom }]}
    >
      {children}
    </KeyboardScrollView>
  );
}

const space = 2 * metrics.gridCellSize;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightGreyColor },
  cards: { gap: space, padding: space },
  card: {
    padding: 4 * metrics.gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  title: {
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
