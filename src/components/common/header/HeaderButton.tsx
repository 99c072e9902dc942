import type { ReactElement } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { touchHeight } from "@/components/common/touch";
import { ignoreSecondPress } from "@/platform/secondPress";

interface HeaderButtonProps {
  readonly text?: string;
  /** Shown if there is no text. */
  readonly icon?: ReactElement;
  /** What the icon means, for screen readers. */
  readonly label?: string;
  readonly onPress?: () => void;
}

/** The button at the right of a screen's header, which is dark: an icon in it is white, too. */
export const HeaderButton = ({ text, icon, label, onPress = doNothing }: HeaderButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={label}
    hitSlop={2 * metrics.gridCellSize}
    onPress={() => {
      ignoreSecondPress(); // it would close, unread, the alert that the first one may have brought
      onPress();
    }}
    style={headerButtonStyles.button}
  >
    {text ? (
      // As in the header's title: the bar has one height.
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
    minHeight: touchHeight,
    justifyContent: "center",
    paddingRight: 2 * metrics.gridCellSize,
    paddingVertical: 2 * metrics.gridCellSize,
  },
  text: { color: colors.whiteTwoColor, fontSize: metrics.navTitleFontSize },
  moreVerticalIcon: { width: 3 * metrics.gridCellSize, height: 4 * metrics.gridCellSize },
});
