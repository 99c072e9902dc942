import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { KeyboardScrollView } from "@/platform/keyboard";

interface SettingsCardProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** Settings that belong together. */
export const SettingsCard = ({ title, children }: SettingsCardProps) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** A screen of such cards, which avoids the keyboard. */
export const SettingsCards = ({ children }: { readonly children: ReactNode }) => (
  <KeyboardScrollView
    keyboardShouldPersistTaps="handled"
    bottomOffset={10 * metrics.gridCellSize}
    style={styles.screen}
    contentContainerStyle={styles.cards}
  >
    {children}
  </KeyboardScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightGreyColor },
  cards: { gap: 2 * metrics.gridCellSize, padding: 2 * metrics.gridCellSize },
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
