import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { tagsSelectors } from "@/models/cards/tags/selectors";
import { useSelector } from "@/store/views";

export function TagChip({ tagId }: { readonly tagId: string }) {
  const name = useSelector((state) => tagsSelectors.selectTagNameById(state, { tagId }));
  const color = useSelector((state) => tagsSelectors.selectTagColorById(state, { tagId }));
  return (
    <View style={[styles.chip, { backgroundColor: color || colors.wisteriaColor }]}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  chip: {
    maxWidth: "100%",
    margin: gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
    paddingVertical: gridCellSize,
    borderRadius: 8 * gridCellSize,
  },
  name: { color: colors.whiteTwoColor, textAlign: "center" },
});
