import { StyleSheet } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

const { gridCellSize, largeBorderRadius } = metrics;

/** Styles that the description's text field shares with its preview. */
export const editorStyles = StyleSheet.create({
  box: {
    marginHorizontal: 3 * gridCellSize,
    borderRadius: largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  text: { flex: 1, padding: 2 * gridCellSize },
});
