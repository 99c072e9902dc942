import type { ReactElement } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { ignoreSecondPress } from "@/platform/secondPress";

interface HeaderButtonProps {
  readonly text?: string;
  /** Shown if there is no text. */
  readonly icon?: ReactElement;
  /** Describes the icon for screen readers. */
  readonly label?: string;
  readonly onPress?: () => void;
}

/** Button at the right of a screen's header. The header is dark, so the icon should be white. */
export const HeaderButton = ({ text, icon, label, onPress = doNothing }: HeaderButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={label}
    hitSlop={2 * metrics.gridCellSize}
    onPress={() => {
      ignoreSecondPress(); // a second tap would close an alert that the first tap has just opened
      onPress();
    }}
    style={headerButtonStyles.button}
  >
    {text ? (
      // Don't scale the text with the system's font size: the header has a fixed height.
      <Text allowFontScaling={false} style={headerButtonStyles.text}>
        {text}
      </Text>
    ) : (
      icon
    )}
  </TouchableOpacity>
);

export const headerButtonStyles = StyleSheet.create({
  button: {
    minHeight: minTouchHeight,
    justifyContent: "center",
    paddingRight: 2 * metrics.gridCellSize,
    paddingVertical: 2 * metrics.gridCellSize,
  },
  text: { color: colors.whiteTwoColor, fontSize: metrics.navTitleFontSize },
  moreVerticalIcon: { width: 3 * metrics.gridCellSize, height: 4 * metrics.gridCellSize },
});
