import { denyAccessTo } from "@/components/common/denyAccessTo";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { testPresses } from "../../../test/press";
import { appHasStarted } from "../../../test/start";
import { NotificationsCenterButton } from "./bell/NotificationsCenterButton";
import { NotificationItem } from "./item/NotificationItem";

const reminder = notificationsActions.onBatchNotificationsData([
  {
    id: "reminder",
    notificationType: NotificationType.DUE_DATE_REMINDER,
    data: { projectId: "website", taskId: "map", taskValue: "Map" },
  },
]);

testPresses(<NotificationsCenterButton />, appHasStarted, {
  Notifications: [
    "notificationsCenter",
    notificationsActions.onSetUnreadNotificationsDisplay("ALL"),
  ],
});

testPresses(<NotificationItem notificationId="reminder" />, [...appHasStarted, reminder], {
  "You have upcoming due date to card Map": [
    notificationsActions.onReadNotification("reminder"),
    denyAccessTo("task"), // which nobody here knows
  ],
});
