import { StyleSheet, TouchableOpacity, View } from "react-native";
import { ChevronDownIcon } from "@/components/common/icons/icons";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { NotificationsCenterButton } from "@/components/notifications/bell/NotificationsCenterButton";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { isIOS } from "@/platform/platformInfo";
import { ignoreSecondPress } from "@/platform/secondPress";
import { useSelector } from "@/store/views";
import { leftMenuTabTypes, type LeftMenuTabProps } from "./withLeftMenuTab";

const { NAV, SETTINGS } = leftMenuTabTypes;

/** Greets the user. A press switches between the navigation and the settings. */
export function LeftMenuHeader({ selectedTab, onChangeSelectedTab }: LeftMenuTabProps) {
  const { currentUserId, username, organizationName } = useLeftMenuHeader();
  const isSettingsTabSelected = selectedTab === SETTINGS;
  return (
    <View style={styles.header}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isSettingsTabSelected}
        onPress={() => {
          ignoreSecondPress(); // a second tap would switch back
          onChangeSelectedTab(isSettingsTabSelected ? NAV : SETTINGS);
        }}
        style={styles.button}
      >
        <View style={isSettingsTabSelected && styles.turned}>
          <ChevronDownIcon style={styles.chevron} />
        </View>
        <UserAvatar userId={currentUserId} showOnlineIndicator={false} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.greeting}>{`Hi ${username}!`}</Text>
          <Text numberOfLines={1} style={styles.workspace}>
            {organizationName}
          </Text>
        </View>
      </TouchableOpacity>
      {isIOS && <NotificationsCenterButton />}
    </View>
  );
}

function useLeftMenuHeader() {
  const firstName = useSelector(usersSelectors.selectCurrentUserFirstName);
  const nickname = useSelector(usersSelectors.selectCurrentUserNickname);
  return {
    currentUserId: useSelector(usersSelectors.selectCurrentUserId),
    username: firstName || nickname,
    organizationName: useSelector(organizationsSelectors.selectCurrentOrganizationName),
  };
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", paddingHorizontal: 3 * gridCellSize },
  button: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingVertical: 2 * gridCellSize,
  },
  chevron: { width: 3 * gridCellSize, height: 2 * gridCellSize },
  turned: { transform: [{ rotate: "180deg" }] },
  texts: { flex: 1 },
  greeting: {
    color: colors.whiteTwoColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  workspace: { color: colors.cloudyBlueColor, fontSize: metrics.smallFontSize },
});
