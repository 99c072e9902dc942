import { memo, type ReactElement } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";

interface SettingsRowProps {
  readonly title?: string;
  /** Renders an element instead of the title. It must fill the free width of the row. */
  readonly renderTitle?: () => ReactElement;
  readonly right?: ReactElement | null;
  /** Without this callback, the row is not a button. The row may then contain buttons. */
  readonly onPress?: (() => void) | undefined;
}

export const SettingsRow = memo(function SettingsRow({
  title = "",
  renderTitle,
  right,
  onPress,
}: SettingsRowProps) {
  const content = (
    <>
      {renderTitle ? renderTitle() : <Text style={styles.title}>{title}</Text>}
      {right}
    </>
  );
  return onPress ? (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress()} style={styles.row}>
      {content}
    </TouchableOpacity>
  ) : (
    <View style={styles.row}>{content}</View>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * metrics.gridCellSize,
    paddingHorizontal: 3 * metrics.gridCellSize,
    paddingVertical: 2 * metrics.gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  title: {
    flexShrink: 0,
    maxWidth: "80%",
    marginRight: "auto",
    color: colors.blackColor,
    fontSize: metrics.navTitleFontSize,
  },
});
