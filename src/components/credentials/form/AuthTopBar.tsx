import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";

interface AuthTopBarProps {
  readonly text: string;
  readonly buttonText: string;
  readonly onButtonClick: () => void;
}

/** Text and button that lead to another screen, such as "Don't have an account?" and "Sign up". */
export const AuthTopBar = ({ text, buttonText, onButtonClick }: AuthTopBarProps) => (
  <View style={styles.bar}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
      {text}
    </Text>
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={getHitSlop(height)}
      onPress={() => onButtonClick()}
      style={styles.button}
    >
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.buttonText}>
        {buttonText}
      </Text>
    </TouchableOpacity>
  </View>
);

const { gridCellSize, mediumFontSize } = metrics;
const height = 8 * gridCellSize;

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    width: "100%",
    marginTop: 3 * gridCellSize,
    paddingRight: 2 * gridCellSize,
  },
  text: {
    flex: 1,
    marginRight: 3 * gridCellSize,
    color: colors.blueGreyColor,
    fontSize: mediumFontSize,
    textAlign: "right",
  },
  button: {
    width: 21 * gridCellSize,
    height,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: gridCellSize,
    borderWidth: 2,
    borderColor: colors.wisteriaColor,
    borderRadius: metrics.largeBorderRadius,
  },
  buttonText: { color: colors.wisteriaColor, fontSize: mediumFontSize },
});
