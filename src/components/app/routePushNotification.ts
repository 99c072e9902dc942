import { AppEventType } from "@/client/appEnums";
import { reportError } from "@/client/reportError";
import { Routes } from "@/client/routes";
import { AppEventEmitter, NavigationService } from "@/client/serviceContainer";
import {
  getNotificationRoute,
  type NotificationRoute,
} from "@/models/notifications/notificationRoute";
import type { PushNotificationPayload } from "@/models/notifications/pushNotification";

/** Where a notification leads, if it leads anywhere. */
export const findPushRoute = ({ notificationType, data }: PushNotificationPayload) =>
  data && getNotificationRoute({ notificationType, notificationData: data });

/** Opens the screen that a notification names, if it names one. */
export function routePushNotification(notification: PushNotificationPayload): void {
  const route = findPushRoute(notification);
  try {
    if (route) open(route);
  } catch (error) {
    reportError(error);
  }
}

/** The screen is given its own name, too: by that it is known to show what a notification told of. */
function open(route: NotificationRoute) {
  const { navigate, resetAdvanced } = NavigationService;
  if (route.routeName === Routes.PROJECT) return navigate(route.routeName, route);
  if (route.routeName === Routes.CONVERSATION) return navigate(route.routeName, route);

  const { routeName, projectId, openCardComments } = route;
  if (projectId) {
    // The way back from the card leads to its space.
    const space = { routeName: Routes.PROJECT, params: { projectId } };
    resetAdvanced([space, { routeName, params: route }], 1);
  } else navigate(routeName, route);
  if (openCardComments) AppEventEmitter.emit(AppEventType.OPEN_CARD_COMMENTS);
}
