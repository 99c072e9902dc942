import { StyleSheet } from "react-native";
import { Text } from "../../common/Text";
import { colors } from "../../common/tokens/colors";
import { metrics } from "../../common/tokens/metrics";

export const AuthHeader = ({ text }: { readonly text: string }) => (
  <Text accessibilityRole="header" numberOfLines={1} style={styles.text}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  text: {
    marginBottom: 10 * metrics.gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.largerFontSize,
    textAlign: "center",
  },
});
