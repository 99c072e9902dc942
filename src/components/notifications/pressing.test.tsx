import { createAccessDeniedAction } from "@/components/common/createAccessDeniedAction";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { testPresses } from "../../../test/press";
import { appStartedActions, websiteBoardAction } from "../../../test/startActions";
import { NotificationsCenterButton } from "./bell/NotificationsCenterButton";
import { NotificationItem } from "./item/NotificationItem";
import { NotificationObjectLink } from "./text/NotificationObjectLink";

testPresses(<NotificationsCenterButton />, appStartedActions, {
  Notifications: [
    "notificationsCenter",
    notificationsActions.onSetUnreadNotificationsDisplay("ALL"),
  ],
});

const reminderAction = notificationsActions.onBatchNotificationsData([
  {
    id: "reminder",
    notificationType: NotificationType.DUE_DATE_REMINDER,
    data: { projectId: "website", taskId: "map", taskValue: "Map" },
  },
]);
const state = [...appStartedActions, websiteBoardAction, reminderAction];
const item = <NotificationItem notificationId="reminder" />;
const reminderText = "You have upcoming due date to card Map";
const read = notificationsActions.onReadNotification("reminder");

testPresses(item, state, {
  [reminderText]: [read, "cardDetails"],
});
testPresses(item, [...appStartedActions, reminderAction], {
  [reminderText]: [read, createAccessDeniedAction("task")],
});

testPresses(<NotificationObjectLink objectId="map" objectValue="Map" />, state, {
  Map: "cardDetails",
});
testPresses(<NotificationObjectLink objectId="website" objectValue="Site" />, state, {
  Site: "project",
});
