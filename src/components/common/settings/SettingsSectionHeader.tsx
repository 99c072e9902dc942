/*
 * Draws a padded block around an optional small title. It is memoised, so the parent can render
 * again without rendering it while its two strings stay the same.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface SettingsSectionHeaderProps {
  readonly title?: string;
  /**
   * Becomes the `id` of the text, so that another element can refer to it as its label. It has no
   * effect without a title.
   */
  readonly titleId?: string;
}

/** Title above a settings section, or explanation below it. Without a title, it only adds space. */
export const SettingsSectionHeader = memo(function SettingsSectionHeader({
  title,
  titleId,
}: SettingsSectionHeaderProps) {
  return (
    <View style={styles.header}>
      {title ? (
        <Text id={titleId} style={styles.title}>
          {title}
        </Text>
      ) : null}
    </View>
  );
});

/**
 * The negative bottom margin cancels the top margin: the text sits one grid cell lower, while the
 * block keeps its height.
 */
const styles = StyleSheet.create({
  header: { padding: 3 * metrics.gridCellSize },
  title: {
    marginTop: metrics.gridCellSize,
    marginBottom: -metrics.gridCellSize,
    color: colors.iOSSettingsHeaderTextColor,
    fontSize: metrics.mediumFontSize,
  },
});
