import { ScrollView, StyleSheet } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { SettingsRow } from "@/components/common/settings/SettingsRow";
import { SettingsRowRight } from "@/components/common/settings/SettingsRowRight";
import { SettingsSectionHeader } from "@/components/common/settings/SettingsSectionHeader";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useNotificationSettings } from "@/components/settings/notifications/useNotificationSettings";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { useSelector } from "@/store/views";
import { LogOutButton } from "./LogOutButton";

const { navigate } = NavigationService;

/** Links to all settings on iOS. Some rows also show the current setting. */
export function AccountSettingsScreenIos() {
  const userName = useSelector(usersSelectors.selectCurrentUserFullName);
  const notifications = getNotificationSummary(useNotificationSettings());
  const teamMembersCount = useSelector(
    organizationPeopleSelectors.selectCurrentOrganizationActivePeopleWithoutBotCount,
  );
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={{ paddingBottom: space + bottom }}>
      <SettingsSectionHeader title={i18n.t("Account")} />
      <SettingsDivider fullWidth />
      <SettingsRow
        title={i18n.t("Your profile")}
        right={<SettingsRowRight title={userName} />}
        onPress={() => navigate(Routes.PROFILE)}
      />
      <SettingsDivider />
      <SettingsRow
        title={i18n.t("Notifications")}
        right={<SettingsRowRight title={notifications} />}
        onPress={() => navigate(Routes.NOTIFICATION_SETTINGS)}
      />
      <SettingsDivider fullWidth />
      <SettingsSectionHeader title={i18n.t("Team")} />
      <SettingsDivider fullWidth />
      <SettingsRow
        title={i18n.t("Team members")}
        right={<SettingsRowRight title={teamMembersCount} />}
        onPress={() => navigate(Routes.TEAM_MANAGEMENT)}
      />
      <SettingsDivider fullWidth />
      <SettingsSectionHeader />
      <SettingsDivider fullWidth />
      <SettingsRow
        title={i18n.t("Send feedback")}
        right={<SettingsRowRight />}
        onPress={() => navigate(Routes.SUPPORT)}
      />
      <SettingsDivider />
      {/* Pressing this row has no effect yet. */}
      <SettingsRow title={i18n.t("Rate Vendaro")} right={<SettingsRowRight />} />
      <SettingsDivider fullWidth />
      <SettingsSectionHeader />
      <SettingsDivider fullWidth />
      <LogOutButton />
      <SettingsDivider fullWidth />
    </ScrollView>
  );
}

function getNotificationSummary({
  isMobileEnabled,
  isEmailEnabled,
}: ReturnType<typeof useNotificationSettings>) {
  if (isMobileEnabled) return isEmailEnabled ? "all" : "mobile";
  return isEmailEnabled ? "email" : "none";
}

const space = 5 * metrics.gridCellSize;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
});
