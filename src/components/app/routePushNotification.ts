import { AppEventType } from "@/client/appEnums";
import { reportError } from "@/client/reportError";
import { Routes } from "@/client/routes";
import { AppEventEmitter, NavigationService } from "@/client/serviceContainer";
import {
  getNotificationRoute,
  type NotificationRoute,
} from "@/models/notifications/notificationRoute";
import type { PushNotificationPayload } from "@/models/notifications/pushNotification";

/** Returns the screen that a notification opens, and its parameters, if there is such a screen. */
export const getPushNotificationRoute = ({ notificationType, data }: PushNotificationPayload) =>
  data && getNotificationRoute({ notificationType, notificationData: data });

/** Opens the screen to which a notification leads, if there is one. */
export function routePushNotification(notification: PushNotificationPayload): void {
  const route = getPushNotificationRoute(notification);
  try {
    if (route) openRoute(route);
  } catch (error) {
    reportError(error);
  }
}

/** Opens the screen of a route. All fields of the route, even `routeName`, become parameters. */
function openRoute(route: NotificationRoute) {
  const { navigate, resetAdvanced } = NavigationService;
  if (route.routeName === Routes.PROJECT) return navigate(route.routeName, route);
  if (route.routeName === Routes.CONVERSATION) return navigate(route.routeName, route);

  const { routeName, projectId, openCardComments } = route;
  if (projectId) {
    // Open the card above its space, so that Back leads to the space.
    const space = { routeName: Routes.PROJECT, params: { projectId } };
    resetAdvanced([space, { routeName, params: route }], 1);
  } else navigate(routeName, route);
  if (openCardComments) AppEventEmitter.emit(AppEventType.OPEN_CARD_COMMENTS);
}
