import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

export const AuthHeader = ({ text }: { readonly text: string }) => (
  <Text accessibilityRole="header" numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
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
