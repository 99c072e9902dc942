/*
 * Lays out an optional value, an optional extra element and an arrow in one horizontal line. The
 * value is compared with null instead of being tested for truthiness, because a plain `title &&`
 * would drop the number 0.
 */
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { ChevronRightIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface SettingsRowRightProps {
  readonly title?: string | number | undefined;
  readonly additionalElement?: ReactElement | undefined;
}

/** Right part of a settings row that opens another screen. Shows the current value and an arrow. */
export const SettingsRowRight = ({ title, additionalElement }: SettingsRowRightProps) => (
  <View style={styles.right}>
    {title != null && (
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    )}
    {additionalElement}
    <ChevronRightIcon color={colors.iOSSettingsSecondaryTextColor} style={styles.chevron} />
  </View>
);

/**
 * The container and the title may both shrink, but the arrow may not. A long value is therefore
 * cut off within its single line and doesn't squeeze the arrow.
 */
const styles = StyleSheet.create({
  right: { flexDirection: "row", alignItems: "center", flexShrink: 1 },
  title: {
    flexShrink: 1,
    marginRight: 2 * metrics.gridCellSize,
    color: colors.iOSSettingsSecondaryTextColor,
    fontSize: metrics.navTitleFontSize,
  },
  chevron: { flexShrink: 0, width: 12, height: 4 * metrics.gridCellSize },
});
