import { unreadOf } from "../notifications";
import { routes } from "../routing";

export const notificationRoutes = routes({
  "GET users/self/unreadNotifications": ({ data, person }) =>
    unreadOf(data, person.id).map(({ id: notificationId, ...notification }) => ({
      notificationId,
      ...notification,
    })),

  "GET users/self/latestNotificationDisplays": ({ data, person, query }) => {
    const wanted = query.get("notificationCenterType")?.split(",");
    const displays = data
      .filter("notificationDisplay", { userId: person.id })
      .filter((display) => !wanted || wanted.includes(display.notificationCenterType));
    return Object.fromEntries(
      displays.map(({ organizationId }) => [
        organizationId,
        displays.filter((display) => display.organizationId === organizationId),
      ]),
    );
  },

  "GET users/self/chatNotificationSettings": ({ data, person }) =>
    data
      .filter("chatNotificationSettings", { userId: person.id })
      .map(({ objectId: projectId, chatNotificationSettingsType }) => ({
        projectId,
        chatNotificationSettingsType,
      })),
});
