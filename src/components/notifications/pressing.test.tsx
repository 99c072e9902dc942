import { denyAccessTo } from "@/components/common/denyAccessTo";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { testPresses } from "../../../test/press";
import { appHasStarted, websiteBoard } from "../../../test/start";
import { NotificationsCenterButton } from "./bell/NotificationsCenterButton";
import { NotificationItem } from "./item/NotificationItem";
import { NotificationObjectLink } from "./text/NotificationObjectLink";

testPresses(<NotificationsCenterButton />, appHasStarted, {
  Notifications: [
    "notificationsCenter",
    notificationsActions.onSetUnreadNotificationsDisplay("ALL"),
  ],
});

const reminder = notificationsActions.onBatchNotificationsData([
  {
    id: "reminder",
    notificationType: NotificationType.DUE_DATE_REMINDER,
    data: { projectId: "website", taskId: "map", taskValue: "Map" },
  },
]);
const state = [...appHasStarted, websiteBoard, reminder];
const item = <NotificationItem notificationId="reminder" />;
const sentence = "You have upcoming due date to card Map";
const read = notificationsActions.onReadNotification("reminder");

testPresses(item, state, {
  [sentence]: [read, "cardDetails"],
});
testPresses(item, [...appHasStarted, reminder], { [sentence]: [read, denyAccessTo("task")] });

testPresses(<NotificationObjectLink objectId="map" objectValue="Map" />, state, {
  Map: "cardDetails",
});
testPresses(<NotificationObjectLink objectId="website" objectValue="Site" />, state, {
  Site: "project",
});
