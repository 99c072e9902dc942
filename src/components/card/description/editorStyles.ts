import { StyleSheet } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

const { gridCellSize, largeBorderRadius } = metrics;

/** What the editor of a description and its preview have in common. */
export const editorStyles = StyleSheet.create({
  box: {
    marginHorizontal: 3 * gridCellSize,
    borderRadius: largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  text: { flex: 1, padding: 2 * gridCellSize },
});
