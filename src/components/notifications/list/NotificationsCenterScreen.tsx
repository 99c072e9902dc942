import { FlatList, StyleSheet } from "react-native";
import { Loader } from "@/components/common/indicators/Loader";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { NotificationItem } from "@/components/notifications/item/NotificationItem";
import { SafeAreaView } from "@/platform/safeArea";
import { useNotificationsList } from "./useNotificationsList";

/** Lists the notifications of the current workspace, newest first. */
export function NotificationsCenterScreen() {
  const { notificationIds, hasMoreToLoad, isLoading, isNextPageLoading, onEndReached } =
    useNotificationsList();
  if (isLoading && !isNextPageLoading) return <Loader containerStyles={styles.loader} />;
  return (
    <SafeAreaView edges={["bottom"]} style={styles.screen}>
      <FlatList
        data={notificationIds}
        keyExtractor={(notificationId) => notificationId}
        renderItem={({ item }) => <NotificationItem notificationId={item} />}
        initialNumToRender={ROWS_PER_SCREEN}
        windowSize={5}
        // Unless the user is at the top, new notifications must not move the visible rows.
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 10 }}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.1}
        ListFooterComponent={
          // Keep this footer even if a page fails to load. Without it, the list would get shorter
          // and reach its end again, which would trigger another fetch.
          hasMoreToLoad ? (
            <Text style={styles.footer}>
              {isNextPageLoading && "Loading more notifications..."}
            </Text>
          ) : null
        }
      />
    </SafeAreaView>
  );
}

/** Number of notifications that fit on a screen. */
const ROWS_PER_SCREEN = 10;

const footerHeight = 8 * metrics.gridCellSize;

const styles = StyleSheet.create({
  loader: { flex: 1, justifyContent: "center" },
  screen: { flex: 1 },
  footer: {
    height: footerHeight,
    backgroundColor: colors.whiteTwoColor,
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    lineHeight: footerHeight,
    textAlign: "center",
  },
});
