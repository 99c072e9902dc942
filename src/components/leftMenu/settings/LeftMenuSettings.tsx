import { useState } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import {
  AccountIcon,
  LogOutIcon,
  SettingsIcon,
  SupportIcon,
} from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { filesSelectors } from "@/models/chat/files/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { isIOS } from "@/platform/platformInfo";
import { useSelector, useStore } from "@/store/views";
import { LeftMenuButton } from "./LeftMenuButton";
import { LogOutConfirmation } from "./LogOutConfirmation";

const { navigate } = NavigationService;
const onPressYourAccountButton = () => navigate(Routes.USER_SETTINGS_NAVIGATION);

/** Settings in the side menu. On iOS, one button leads to the account, team and support pages. */
export function LeftMenuSettings() {
  const { isModalOpen, onPressLogOutButton, onConfirmLogOut, onCloseModal } = useLogOut();
  return (
    <View>
      <WorkspaceButton />
      <View style={styles.divider} />
      {isIOS ? (
        <LeftMenuButton
          icon={<SettingsIcon color={iconColor} />}
          text="Settings"
          onPress={onPressYourAccountButton}
        />
      ) : (
        <AndroidButtons />
      )}
      <LeftMenuButton
        icon={<LogOutIcon color={iconColor} />}
        text="Log out"
        onPress={onPressLogOutButton}
      />
      <LogOutConfirmation
        isVisible={isModalOpen}
        onClose={onCloseModal}
        onLogOut={onConfirmLogOut}
      />
    </View>
  );
}

function WorkspaceButton() {
  const workspaceName = useSelector(organizationsSelectors.selectCurrentOrganizationName);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => navigate(Routes.WORKSPACE_MANAGEMENT)}
      style={styles.workspace}
    >
      <Text numberOfLines={1} style={styles.workspaceName}>
        {workspaceName}
      </Text>
      <Text style={styles.hint}>Create or switch workspaces</Text>
    </TouchableOpacity>
  );
}

function AndroidButtons() {
  const isGuest = useSelector(organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest);
  return (
    <>
      <LeftMenuButton
        icon={<AccountIcon color={iconColor} />}
        text="Your account"
        onPress={onPressYourAccountButton}
      />
      {!isGuest && (
        <LeftMenuButton
          icon={<SettingsIcon color={iconColor} />}
          text="Team settings"
          onPress={() => navigate(Routes.TEAM_MANAGEMENT)}
        />
      )}
      <LeftMenuButton
        icon={<SupportIcon color={iconColor} />}
        text="Support & Feedback"
        onPress={() => navigate(Routes.SUPPORT)}
      />
    </>
  );
}

/** Signs the user out, but asks for confirmation while a file is being uploaded. */
function useLogOut() {
  const store = useStore();
  const [isModalOpen, setIsModalOpen] = useState(false);

  const onConfirmLogOut = () => {
    setIsModalOpen(false);
    store.dispatch(currentUserActions.onSignOut());
  };
  const onPressLogOutButton = () => {
    if (filesSelectors.selectFileInUploadName(store.getState())) setIsModalOpen(true);
    else onConfirmLogOut();
  };
  const onCloseModal = () => setIsModalOpen(false);
  return { isModalOpen, onPressLogOutButton, onConfirmLogOut, onCloseModal };
}

const iconColor = colors.blueGreyColor;

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  workspace: { paddingHorizontal: 3 * gridCellSize, paddingVertical: 2 * gridCellSize },
  workspaceName: {
    color: colors.whiteTwoColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  hint: { color: colors.cloudyBlueColor, fontSize: metrics.smallFontSize },
  divider: { height: 1, marginBottom: 2 * gridCellSize, backgroundColor: colors.duskColor },
});
