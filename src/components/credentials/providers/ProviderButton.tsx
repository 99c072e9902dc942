import {
  Pressable,
  StyleSheet,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { Image } from "@/components/common/Image";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";

interface ProviderButtonProps {
  readonly logo: number;
  readonly logoSize: number;
  readonly text: string;
  readonly style: StyleProp<ViewStyle>;
  readonly textStyle: StyleProp<TextStyle>;
  readonly isDisabled: boolean;
  readonly onPress: () => void;
}

/** Button for signing in with an Apple or Google account. */
export const ProviderButton = ({
  logo,
  logoSize,
  text,
  style,
  textStyle,
  isDisabled,
  onPress,
}: ProviderButtonProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={isDisabled}
    hitSlop={getHitSlop(height)}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    <Image
      source={logo}
      contentFit="contain"
      accessibilityLabel=""
      style={{ width: logoSize, height: logoSize }}
    />
    <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.text, textStyle]}>
      {text}
    </Text>
  </Pressable>
);

const { gridCellSize } = metrics;
const height = 8 * gridCellSize;

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    justifyContent: "center",
    gap: 2 * gridCellSize,
    width: "100%",
    maxWidth: 50 * gridCellSize,
    height,
    paddingHorizontal: 2 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
  },
  pressed: { backgroundColor: colors.whiteThreeColor },
  text: { flexShrink: 1, fontSize: metrics.mediumFontSize },
});
