import { StyleSheet, View } from "react-native";
import { ListSkeleton } from "@/components/common/indicators/ListSkeleton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

/** Placeholder for the rows of a section that is still loading. */
export const SectionSkeleton = () => (
  <View style={styles.box}>
    <ListSkeleton backgroundColor={colors.darkTwoColor} foregroundColor={colors.duskColor} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    height: 40 * metrics.gridCellSize,
    paddingLeft: 8 * metrics.gridCellSize,
    paddingRight: 6 * metrics.gridCellSize,
  },
});
