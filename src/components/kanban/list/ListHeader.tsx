import { StyleSheet, TouchableOpacity, View } from "react-native";
import { EyeIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { ListOption } from "@/components/kanban/options/ListOption";
import { ListOptions } from "@/components/kanban/options/ListOptions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { ExtensionNamespace } from "@/models/workspaces/extensions/extensionEnums";
import { extensionsSelectors } from "@/models/workspaces/extensions/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { RootState } from "@/store/rootState";
import { ellipsizeInTheEnd } from "@/store/texts";
import { useSelector } from "@/store/views";
import { ListName } from "./ListName";

interface ListHeaderProps {
  readonly listId: string;
  readonly onPressName: () => void;
  readonly onSelectOption: (option: ListOption) => void;
}

export function ListHeader({ listId, onPressName, onSelectOption }: ListHeaderProps) {
  const isFollowed = useSelector((state) =>
    listsSelectors.selectIsCurrentUserListOrSpaceFollower(state, { listId }),
  );
  const effort = useSelector((state) => selectListEffort(state, listId));
  return (
    <View style={styles.header}>
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={getHitSlop(height)}
        onPress={() => onPressName()}
        style={styles.nameButton}
      >
        <ListName listId={listId} numberOfLines={1} style={styles.text} />
      </TouchableOpacity>
      {isFollowed && <EyeIcon svgProps={iconSize} currentColor={colors.blueGreyColor} />}
      {effort > 0 && <Text style={styles.text}>{ellipsizeInTheEnd(String(effort), 2)}</Text>}
      <ListOptions
        listId={listId}
        listOptions={Object.values(ListOption)}
        onSelectOption={onSelectOption}
      />
    </View>
  );
}

/**
 * Returns the total estimated effort of the list's cards, or 0 if the space does not use estimates.
 */
function selectListEffort(state: RootState, listId: string): number {
  const isShown = extensionsSelectors.selectIsExtensionEnabled(state, {
    organizationId: organizationsSelectors.selectCurrentOrganizationId(state),
    projectId: listsSelectors.selectProjectIdByListId(state, { listId }),
    extensionNamespace: ExtensionNamespace.AGILE,
  });
  return isShown
    ? listsSelectors.selectListEstimatedEffort(state, { listId, countArchived: false })
    : 0;
}

const { gridCellSize } = metrics;
const height = 8 * gridCellSize;
const iconSize = { width: 4 * gridCellSize, height: 4 * gridCellSize };

const styles = StyleSheet.create({
  header: {
    height,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingLeft: 2 * gridCellSize,
  },
  nameButton: { flex: 1, height, justifyContent: "center" },
  text: {
    color: colors.darkTwoColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
