import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Routes } from "@/client/routes";
import { raisedBarStyle } from "@/components/common/header/raisedBarStyle";
import { TabNavigation } from "@/components/common/header/TabNavigation";
import { AccountIcon, MoreVerticalIcon, SettingsIcon } from "@/components/common/icons/icons";
import { PopoverMenu } from "@/components/common/overlay/PopoverMenu";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18mark, i18n } from "@/i18n/i18nSetup";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
import { moreButtonWidth, tabNavigationHeight } from "./tabNavigationConstants";
import { withProjectTabsData, type ProjectTabsViewProps } from "./withProjectTabsData";

/**
 * Switches between the chat and the board. Spaces also have a menu with their settings and members.
 */
export const ProjectTabs = withProjectTabsData(ProjectTabsView);

const projectMoreMenuItems = [
  { text: i18mark("Settings"), Icon: SettingsIcon, routeName: Routes.PROJECT_SETTINGS },
  { text: i18mark("Members"), Icon: AccountIcon, routeName: Routes.PROJECT_MEMBERS },
] as const;

export function ProjectTabsView({
  selectedTab,
  onChangeTab,
  projectColor,
  projectIsGroupOrDirectChat,
  projectIsDirectChat,
  isCurrentUserOwnConversation,
  ...menu
}: ProjectTabsViewProps) {
  const cards = isCurrentUserOwnConversation ? "My cards" : "Assigned cards";
  return (
    <View style={styles.bar}>
      <TabNavigation
        tabItems={[
          { key: ProjectTabName.CHAT, text: i18n.t("Chat") },
          { key: ProjectTabName.BOARD, text: i18n.t(projectIsDirectChat ? cards : "Board") },
        ]}
        selectedTab={selectedTab}
        activeColor={projectColor}
        onChangeTab={onChangeTab}
        moreButtonRenderer={projectIsGroupOrDirectChat ? null : () => <MoreMenu {...menu} />}
        additionalOffset={4 * gridCellSize}
      />
    </View>
  );
}

type MoreMenuProps = Pick<
  ProjectTabsViewProps,
  "isPopoverVisible" | "onSetIsPopoverVisible" | "onMoreMenuItemClick"
>;

const MoreMenu = ({
  isPopoverVisible,
  onSetIsPopoverVisible,
  onMoreMenuItemClick,
}: MoreMenuProps) => (
  <PopoverMenu
    anchor={
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={i18n.t("More")}
        onPress={() => onSetIsPopoverVisible(true)}
        style={styles.moreButton}
      >
        <MoreVerticalIcon svgProps={{ width: 15, height: 20 }} currentColor={blueGreyColor} />
      </TouchableOpacity>
    }
    isVisible={isPopoverVisible}
    items={projectMoreMenuItems}
    renderItem={({ text, Icon }) => (
      <View style={styles.item}>
        <Icon color={blueGreyColor} style={styles.itemIcon} />
        <Text style={styles.itemText}>{i18n.t(text)}</Text>
      </View>
    )}
    onPressItem={onMoreMenuItemClick}
    onClose={() => onSetIsPopoverVisible(false)}
  />
);

const { gridCellSize } = metrics;
const { blueGreyColor } = colors;

const styles = StyleSheet.create({
  bar: { ...raisedBarStyle, height: tabNavigationHeight },
  moreButton: {
    width: moreButtonWidth,
    height: tabNavigationHeight,
    alignItems: "center",
    justifyContent: "center",
  },
  item: { flexDirection: "row", alignItems: "center", gap: gridCellSize, height: 6 * gridCellSize },
  itemIcon: { width: 5 * gridCellSize, height: 5 * gridCellSize },
  itemText: { color: colors.cloudyBlueColor },
});
