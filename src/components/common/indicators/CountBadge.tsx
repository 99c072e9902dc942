import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface CountBadgeProps {
  readonly count?: number;
  /** Background colour. Overrides the background colour in `style`. */
  readonly color?: string;
  readonly textColor?: string;
  readonly style?: StyleProp<ViewStyle>;
  /** Applies to numbers with two or more digits. */
  readonly smallTextStyle?: StyleProp<TextStyle>;
  /** Applies to numbers with one digit. */
  readonly normalTextStyle?: StyleProp<TextStyle>;
}

/** Shows the number of unread items at the right end of a row, or nothing if it is 0. */
export function CountBadge({
  count = 0,
  color = colors.wisteriaColor,
  textColor = colors.blackColor,
  style,
  smallTextStyle,
  normalTextStyle,
}: CountBadgeProps) {
  if (count <= 0) return null;
  const textStyle = count > 9 ? [styles.smallText, smallTextStyle] : [styles.text, normalTextStyle];
  return (
    <View style={[styles.badge, style, { backgroundColor: color }]}>
      <Text allowFontScaling={false} style={[textStyle, { color: textColor }]}>
        {count > 100 ? "99+" : count}
      </Text>
    </View>
  );
}

const size = 4 * metrics.gridCellSize;

const styles = StyleSheet.create({
  badge: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    marginLeft: "auto",
    borderRadius: size / 2,
  },
  text: { fontSize: metrics.normalFontSize },
  smallText: { fontSize: metrics.smallerFontSize },
});
