import { StyleSheet, TouchableOpacity, View } from "react-native";
import { NavigationService } from "@/client/serviceContainer";
import { CountBadge } from "@/components/common/indicators/CountBadge";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { useSelector } from "@/store/views";

/** Button that opens and closes the side menu, with the number of unread messages. */
export function DrawerToggleButton() {
  const unreadMessagesCount = useSelector(
    notificationsSelectors.selectAllVisibleSpacesAndConversationsUnreadMessagesCount,
  );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={i18n.t("Menu")}
      onPress={() => NavigationService.onToggleDrawer()}
      style={styles.button}
    >
      <View style={styles.bars}>
        <View style={styles.bar} />
        <View style={styles.bar} />
        <View style={styles.bar} />
        <CountBadge
          count={unreadMessagesCount}
          color={colors.coralPinkColor}
          textColor={colors.darkTwoColor}
          style={styles.badge}
        />
      </View>
    </TouchableOpacity>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  button: {
    height: minTouchHeight,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 2 * gridCellSize,
  },
  bars: { width: 5 * gridCellSize, height: 4 * gridCellSize, justifyContent: "space-between" },
  bar: { height: 3, borderRadius: 1, backgroundColor: colors.whiteTwoColor },
  badge: { position: "absolute", top: -7, right: -7 },
});
