/*
 * Draws the project colours as a wrapping group of round radio buttons and reports the pressed
 * colour to the parent. It doesn't store the selection: the enlarged dot with the tick follows
 * `selectedColor`, so a press changes nothing on screen until the parent passes the new value.
 * Each colour is also a React key, so the palette must not contain duplicates.
 */
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { TickIcon } from "@/components/common/icons/icons";
import { metrics } from "@/components/common/tokens/metrics";
import { getProjectColorsWithNames } from "@/models/spaces/projects/ProjectColors";

interface SpaceColorPickerProps {
  /**
   * Compared with the palette as an exact string. The same colour in another letter case, such as
   * `#FFAA00` against `#ffaa00`, leaves no dot selected.
   */
  readonly selectedColor: string;
  /**
   * Also called when the pressed dot is already the selected one.
   */
  readonly onUpdateColor?: (color: string) => void;
  readonly isDisabled?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

export const SpaceColorPicker = ({
  selectedColor,
  onUpdateColor = doNothing,
  isDisabled = false,
  containerStyle,
}: SpaceColorPickerProps) => (
  <View accessibilityRole="radiogroup" style={[styles.palette, containerStyle]}>
    {getProjectColorsWithNames().map(({ color, name }) => {
      const isSelected = color === selectedColor;
      return (
        <TouchableOpacity
          key={color}
          accessibilityRole="radio"
          aria-label={name}
          aria-checked={isSelected}
          disabled={isDisabled}
          onPress={() => onUpdateColor(color)}
          style={styles.place}
        >
          <View
            style={[
              styles.dot,
              { backgroundColor: color },
              isSelected && styles.selected,
              isDisabled && styles.disabled,
            ]}
          >
            {isSelected && <TickIcon />}
          </View>
        </TouchableOpacity>
      );
    })}
  </View>
);

const size = 8 * metrics.gridCellSize;
/**
 * Sets both the enlargement and the room reserved for it, so the two stay in step. A transform
 * doesn't affect layout: with a grid cell of 4 points, a dot of 32 points is drawn 48 points wide,
 * which exactly fills its place of 48.
 */
const selectedDotScale = 1.5;

const styles = StyleSheet.create({
  palette: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-evenly" },
  /** Has enough room for the enlarged selected dot, so that the other dots don't move. */
  place: {
    width: selectedDotScale * size,
    height: selectedDotScale * size,
    alignItems: "center",
    justifyContent: "center",
  },
  dot: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size / 2,
  },
  selected: { transform: [{ scale: selectedDotScale }] },
  disabled: { opacity: 0.5 },
});
