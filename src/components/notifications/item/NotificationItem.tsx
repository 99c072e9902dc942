import { memo } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { FormattedDate } from "@/components/common/dates/FormattedDate";
import { FormattedTime } from "@/components/common/dates/FormattedTime";
import { useDateDependentValue } from "@/components/common/dates/useDateDependentValue";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { NotificationText } from "@/components/notifications/text/NotificationText";
import { isToday, isYesterday } from "@/i18n/dateUtils";
import { i18n } from "@/i18n/i18nSetup";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { useSelector, useStore } from "@/store/views";
import { NotificationAvatar } from "./NotificationAvatar";
import { openNotification } from "./openNotification";

interface NotificationItemProps {
  readonly notificationId: string;
}

/** Shows a notification and its time. A press opens the object that the notification is about. */
export const NotificationItem = memo(function NotificationItem({
  notificationId,
}: NotificationItemProps) {
  const store = useStore();
  const creationTimestamp = useSelector((state) =>
    notificationsSelectors.selectNotificationCreationTimestamp(state, { notificationId }),
  );
  const isUnread = useSelector((state) =>
    notificationsSelectors.selectNotificationIsUnread(state, { notificationId }),
  );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => openNotification(store, notificationId)}
      style={[styles.row, isUnread && styles.unread]}
    >
      <NotificationAvatar notificationId={notificationId} />
      <View style={styles.texts}>
        <NotificationText notificationId={notificationId} />
        <NotificationDate timestamp={creationTimestamp ?? 0} />
      </View>
    </TouchableOpacity>
  );
});

function NotificationDate({ timestamp }: { readonly timestamp: number }) {
  const day = useDateDependentValue(() => {
    if (isToday(timestamp)) return "Today";
    return isYesterday(timestamp) ? "Yesterday" : undefined;
  });
  return (
    <View style={styles.dateLine}>
      {day ? (
        <Text style={styles.date}>{i18n.t(day)}</Text>
      ) : (
        <FormattedDate timestamp={timestamp} format="MMM D" style={styles.date} />
      )}
      <Text style={styles.date}>{i18n.t("at")}</Text>
      <FormattedTime timestamp={timestamp} format="h:mm A" style={styles.date} />
    </View>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 2 * gridCellSize,
    marginBottom: 2,
    padding: 2 * gridCellSize,
    borderWidth: 1,
    borderColor: colors.whiteColor,
    borderRadius: 2,
  },
  unread: { backgroundColor: colors.wisteria15Color },
  texts: { flex: 1 },
  dateLine: { flexDirection: "row", gap: 3, marginTop: gridCellSize },
  date: {
    color: colors.cloudyBlueColor,
    fontFamily: metrics.fontFamilyTwo,
    fontSize: metrics.smallFontSize,
  },
});
