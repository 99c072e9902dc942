import { StyleSheet, TouchableOpacity } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { doNothing } from "@/components/common/doNothing";
import { SpaceIcon } from "@/components/common/spaces/SpaceIcon";
import { SpaceName } from "@/components/common/spaces/SpaceName";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { useStore } from "@/store/views";

interface BrowseSpacesListItemProps {
  readonly spaceId: string;
  /** Whether the user becomes a member of the space by opening it. */
  readonly isJoinable?: boolean;
  readonly onClose?: () => void;
}

export function BrowseSpacesListItem(props: BrowseSpacesListItemProps) {
  const { onPress } = useComponent(props);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={getHitSlop(height)}
      onPress={onPress}
      style={styles.row}
    >
      <SpaceIcon spaceId={props.spaceId} style={styles.icon} />
      <SpaceName spaceId={props.spaceId} style={styles.name} />
    </TouchableOpacity>
  );
}

function useComponent({
  spaceId,
  isJoinable = false,
  onClose = doNothing,
}: BrowseSpacesListItemProps) {
  const store = useStore();
  return {
    onPress: () => {
      const userId = usersSelectors.selectCurrentUserId(store.getState());
      if (isJoinable && userId) {
        store.dispatch(projectsActions.onMemberAdd(spaceId, userId, ProjectPeopleRole.MEMBER));
      }
      NavigationService.onCloseDrawer();
      NavigationService.navigate(Routes.PROJECT, { projectId: spaceId });
      onClose();
    },
  };
}

const { gridCellSize } = metrics;
const height = 8 * gridCellSize;

const styles = StyleSheet.create({
  row: {
    height,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
  icon: { width: 4 * gridCellSize, height: 4 * gridCellSize },
  name: { flex: 1, color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
});
