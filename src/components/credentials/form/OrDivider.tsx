import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

/** Divider between two ways to sign in, such as with Google or with a password. */
export const OrDivider = ({ text = "or" }: { readonly text?: string }) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <Text style={styles.text}>{text}</Text>
    <View style={styles.line} />
  </View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    width: "100%",
    height: 4 * gridCellSize,
    marginVertical: 4 * gridCellSize,
  },
  line: { flex: 1, height: 2, backgroundColor: colors.whiteColor },
  text: { marginHorizontal: 2 * gridCellSize, color: colors.cloudyBlueColor },
});
