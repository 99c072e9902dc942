import { StyleSheet, View } from "react-native";
import { Loader } from "@/components/common/indicators/Loader";
import { SettingsCard, SettingsCardScreen } from "@/components/common/settings/SettingsCard";
import { Switch } from "@/components/common/Switch";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationMethod } from "@/models/notifications/notificationEnums";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";
import { useNotificationSettings } from "./useNotificationSettings";

/** Lets the user enable push notifications and emails for the current workspace. */
export function NotificationSettingsScreen() {
  const dispatch = useDispatch();
  const { isMobileEnabled, isEmailEnabled } = useNotificationSettings();
  const update = (method: NotificationMethod, isEnabled: boolean) =>
    dispatch(notificationsActions.onUpdateNotificationSettings(method, isEnabled));

  if (!useSelector(selectAreSettingsLoaded)) return <Loader containerStyles={styles.loader} />;
  return (
    <SettingsCardScreen>
      <SettingsCard title={i18n.t("Get notify through…")}>
        <SwitchRow
          title={i18n.t("Show pop up notifications ")}
          description={i18n.t("You will receive notifications to your mobile device.")}
          value={isMobileEnabled}
          onValueChange={(isEnabled) => update(NotificationMethod.MOBILE, isEnabled)}
        />
        <SwitchRow
          title={i18n.t("Send email notifications")}
          description={i18n.t(
            "You will receive an email notification when you’re not active on desktop.",
          )}
          value={isEmailEnabled}
          onValueChange={(isEnabled) => update(NotificationMethod.EMAIL, isEnabled)}
        />
      </SettingsCard>
    </SettingsCardScreen>
  );
}

/**
 * Whether the service has responded to the request for the settings. Before that, the store
 * contains false for both settings, so both switches would seem to be off.
 */
const selectAreSettingsLoaded = (state: RootState) =>
  requestSelectors.selectRequestHasFinalResponse(state, {
    requestType: "getNotificationsSettings",
    objectId: organizationsSelectors.selectCurrentOrganizationId(state),
  });

interface SwitchRowProps {
  readonly title: string;
  readonly description: string;
  readonly value: boolean;
  readonly onValueChange: (value: boolean) => void;
}

const SwitchRow = ({ title, description, ...switchProps }: SwitchRowProps) => (
  <View style={styles.row}>
    <Switch {...switchProps} label={title} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.description}>{description}</Text>
    </View>
  </View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  loader: { flex: 1, justifyContent: "center", backgroundColor: colors.lightGreyColor },
  // Don't set a width for the switch. Its own width differs between platforms and their versions.
  row: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: 2 * gridCellSize,
    marginTop: 4 * gridCellSize,
  },
  texts: { flex: 1, gap: gridCellSize },
  title: { color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
  description: { color: colors.blueGreyColor, fontSize: metrics.normalFontSize },
});
