import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface CountBadgeProps {
  readonly count?: number;
  /** Wins over a background in `style`. */
  readonly color?: string;
  readonly textColor?: string;
  readonly style?: StyleProp<ViewStyle>;
  /** For a count of two or more digits. */
  readonly smallTextStyle?: StyleProp<TextStyle>;
  /** For a count of one digit. */
  readonly normalTextStyle?: StyleProp<TextStyle>;
}

/** How much is unread, at the far end of a row; nothing if it is 0. */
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
