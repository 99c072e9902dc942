import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { metrics } from "@/components/common/tokens/metrics";
import { tagsSelectors } from "@/models/cards/tags/selectors";
import { useSelector } from "@/store/views";
import { TagChip } from "./TagChip";

interface TagsListProps {
  /** ID of the card that has the tags. */
  readonly objectId: string;
  /** Replaces the default style. */
  readonly style?: StyleProp<ViewStyle>;
}

export function TagsList({ objectId, style = styles.row }: TagsListProps) {
  const tagIds = useSelector((state) => tagsSelectors.selectTagsIdsList(state, { objectId }));
  return (
    <View style={style}>
      {tagIds.map((tagId) => (
        <TagChip key={tagId} tagId={tagId} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    paddingHorizontal: metrics.gridCellSize,
  },
});
