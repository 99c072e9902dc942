import { StyleSheet, TouchableOpacity } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { CountBadge } from "@/components/common/indicators/CountBadge";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { notificationsActions } from "@/models/notifications/actions";
import {
  allNotificationTypes,
  NotificationCenterType,
} from "@/models/notifications/notificationEnums";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { useDispatch, useSelector } from "@/store/views";
import { BellIcon } from "./BellIcon";

/** Opens the notification center. A badge counts the notifications since the last visit. */
export function NotificationsCenterButton() {
  const { unreadNotificationsCount, onNavigateToNotificationsCenter } =
    useNotificationsCenterButton();
  const hasUnread = unreadNotificationsCount > 0;
  const name = i18n.t("Notifications");
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={hasUnread ? `${name} (${unreadNotificationsCount})` : name}
      onPress={onNavigateToNotificationsCenter}
      style={styles.button}
    >
      <BellIcon
        color={hasUnread ? colors.coralPinkColor : colors.cloudyBlueColor}
        style={styles.bell}
      />
      <CountBadge
        count={unreadNotificationsCount}
        color={colors.coralPinkColor}
        textColor={colors.darkTwoColor}
        style={styles.badge}
      />
    </TouchableOpacity>
  );
}

function useNotificationsCenterButton() {
  const dispatch = useDispatch();
  return {
    unreadNotificationsCount: useSelector((state) =>
      notificationsSelectors.selectAllUnreadNotificationsSinceLastDisplayCount(state, {
        includedNotificationTypes: allNotificationTypes,
      }),
    ),
    onNavigateToNotificationsCenter: () => {
      NavigationService.navigate(Routes.NOTIFICATIONS_CENTER);
      // Close the side menu, because the user may have pressed the bell there.
      NavigationService.onCloseDrawer();
      dispatch(notificationsActions.onSetUnreadNotificationsDisplay(NotificationCenterType.ALL));
    },
  };
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  button: {
    width: 10 * gridCellSize,
    height: minTouchHeight,
    alignItems: "center",
    justifyContent: "center",
  },
  bell: { width: 5 * gridCellSize, height: 5 * gridCellSize, marginRight: 4 * gridCellSize },
  // Separate the badge from the bell by a dark ring, because both have the same colour.
  badge: { position: "absolute", right: 7, boxShadow: `0 0 0 2px ${colors.darkTwoColor}` },
});
