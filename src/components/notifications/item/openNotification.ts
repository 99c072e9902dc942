import { NavigationService, UserTracker } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { createAccessDeniedAction } from "@/components/common/createAccessDeniedAction";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { notificationsActions } from "@/models/notifications/actions";
import { getNotificationRoute } from "@/models/notifications/notificationRoute";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootStore } from "@/store/createStore";

/**
 * Marks a notification as read, and opens the card, space or conversation that it is about. If the
 * user has no access to that, an alert appears instead.
 */
export function openNotification(store: RootStore, notificationId: string): void {
  const { dispatch } = store;
  const state = store.getState();
  const notification = { notificationId };
  UserTracker.track(UserTrackerEvent.notificationItem, { action: "clicked" });
  if (notificationsSelectors.selectNotificationIsUnread(state, notification)) {
    dispatch(notificationsActions.onReadNotification(notificationId));
  }

  const notificationData = notificationsSelectors.selectNotificationData(state, notification);
  const route = getNotificationRoute({
    notificationType: notificationsSelectors.selectNotificationType(state, notification),
    notificationData,
  });
  if (!route) return;
  const { routeName, ...params } = route;
  if (!projectsSelectors.selectHasAccessToProject(state, notificationData)) {
    dispatch(createAccessDeniedAction("space"));
  } else if ("taskId" in params && !tasksSelectors.selectHasAccessToTask(state, params)) {
    dispatch(createAccessDeniedAction("task"));
  } else {
    NavigationService.navigate(routeName, params);
  }
}
