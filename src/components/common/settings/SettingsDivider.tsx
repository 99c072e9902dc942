import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface SettingsDividerProps {
  /** Whether the line begins at the left edge. By default, it is indented like the rows' text. */
  readonly fullWidth?: boolean;
}

export const SettingsDivider = memo(function SettingsDivider({
  fullWidth = false,
}: SettingsDividerProps) {
  return (
    <View style={[styles.strip, !fullWidth && styles.indented]}>
      <View style={styles.line} />
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { width: "100%", height: 1, backgroundColor: colors.whiteTwoColor },
  indented: { paddingLeft: 3 * metrics.gridCellSize },
  line: { flex: 1, backgroundColor: colors.iOSSettingsDividerColor },
});
