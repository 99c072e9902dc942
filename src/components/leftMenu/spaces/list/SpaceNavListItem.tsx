import { memo } from "react";
import { StyleSheet } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { SpaceIcon } from "@/components/common/spaces/SpaceIcon";
import { SpaceName } from "@/components/common/spaces/SpaceName";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { SectionRow } from "@/components/leftMenu/section/SectionRow";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";
import { SpaceUnreadBadge } from "./SpaceUnreadBadge";

interface SpaceNavListItemProps {
  readonly spaceId: string;
  readonly isSelected?: boolean;
}

export const SpaceNavListItem = memo(function SpaceNavListItem({
  spaceId,
  isSelected = false,
}: SpaceNavListItemProps) {
  const { isMuted, hasUnreadMessages, onPress } = useSpaceNavListItem(spaceId);
  return (
    <SectionRow isSelected={isSelected} onPress={onPress}>
      <SpaceIcon spaceId={spaceId} style={[styles.icon, isMuted && styles.mutedIcon]} />
      <SpaceName
        spaceId={spaceId}
        maxLength={20}
        style={[styles.name, hasUnreadMessages && styles.unreadName, isMuted && styles.mutedName]}
      />
      <SpaceUnreadBadge spaceId={spaceId} style={styles.badge} />
    </SectionRow>
  );
});

function useSpaceNavListItem(spaceId: string) {
  return {
    isMuted: useSelector((state) =>
      notificationsSelectors.selectIsChatMuted(state, { objectId: spaceId }),
    ),
    hasUnreadMessages: useSelector((state) =>
      projectsSelectors.selectProjectHasUnreadMessages(state, { projectId: spaceId }),
    ),
    onPress: () =>
      requestAnimationFrame(() => {
        NavigationService.navigate(Routes.PROJECT, {
          projectId: spaceId,
          selectedTab: ProjectTabName.CHAT,
        });
        NavigationService.onCloseDrawer();
      }),
  };
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  icon: { width: 4 * gridCellSize, height: 4 * gridCellSize },
  mutedIcon: { opacity: 0.5 },
  name: {
    flexShrink: 1,
    color: colors.blueGreyColor,
    fontSize: metrics.normalFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  unreadName: { color: colors.whiteTwoColor },
  mutedName: { color: colors.duskColor },
  badge: {
    width: 5 * gridCellSize,
    height: 5 * gridCellSize,
    borderRadius: (5 * gridCellSize) / 2,
  },
});
