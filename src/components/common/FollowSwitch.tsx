import { StyleSheet, View } from "react-native";
import { doNothing } from "./doNothing";
import { EyeIcon } from "./icons/icons";
import { Switch } from "./Switch";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import { getLighterColor } from "./tokens/colorUtils";
import { metrics } from "./tokens/metrics";

interface FollowSwitchProps {
  readonly value?: boolean;
  readonly isDisabled?: boolean;
  /** Colour of the space. Null if the space is not loaded yet. */
  readonly color?: string | null;
  readonly getLabel?: () => string;
  readonly onValueChange?: (value: boolean) => void;
}

/** Menu row with a switch. It lets the user follow the list or card to which the menu belongs. */
export function FollowSwitch({
  value = false,
  isDisabled = false,
  color,
  getLabel = () => "Follow",
  onValueChange = doNothing,
}: FollowSwitchProps) {
  const label = getLabel();
  const colorWhenOn = color ?? colors.wisteriaColor;
  const isLit = value && !isDisabled;
  return (
    <View style={styles.row}>
      <EyeIcon svgProps={{ style: styles.icon }} currentColor={colors.blueGreyColor} />
      <Text style={styles.label}>{label}</Text>
      <Switch
        label={label}
        value={value}
        isDisabled={isDisabled}
        onValueChange={onValueChange}
        thumbColor={isLit ? colorWhenOn : colors.whiteTwoColor}
        trackColor={(isLit && getLighterColor(colorWhenOn, 1.2)) || colors.silverChaliceColor}
      />
    </View>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    minHeight: 12 * gridCellSize,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    padding: 2 * gridCellSize,
  },
  icon: { width: 3 * gridCellSize, height: 3 * gridCellSize },
  // Don't use `flex`: on iOS and Android, the menu would then be too narrow for this text.
  label: { flexGrow: 1, flexShrink: 1, color: colors.blueGreyColor },
});
