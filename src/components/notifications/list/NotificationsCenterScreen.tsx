import { FlatList, StyleSheet } from "react-native";
import { Loader } from "@/components/common/indicators/Loader";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { NotificationItem } from "@/components/notifications/item/NotificationItem";
import { SafeAreaView } from "@/platform/safeArea";
import { useNotificationsList } from "./useNotificationsList";

/** What has happened in the workspace and concerns the person, the newest first. */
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
        initialNumToRender={SCREENFUL}
        windowSize={5}
        // Whoever reads further down stays there when something new comes.
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 10 }}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.1}
        ListFooterComponent={
          // It keeps its place: a failed page must not move the end, which would ask for it again.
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

/** How many rows a phone shows at once. */
const SCREENFUL = 10;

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
