/*
 * Describes requests about notifications, their settings and the times they were last displayed.
 * Each entry gives get, patch or put a function that turns the caller's arguments into a path and,
 * where needed, a query or body. The path tag encodes every inserted value as one segment and
 * throws for an empty, null or undefined one, so a missing id fails before the function can return
 * a description.
 */
import type { Query } from "@/client/formatUrl";
import { get, patch, put } from "./defineEndpoint";
import { path } from "./path";

/**
 * Values in the path select what is addressed, and the body holds what changes. For example, the
 * builder in readObjectUserUnreadNotifications turns "o1", "task", "t/7" and 5 into the path
 * users/self/o1/task/t%2F7/unreadNotifications with the body { readAt: 5 }. Most paths under
 * users/self take an organization id next, but setChatNotificationSettingsType takes a project id
 * there. Both are strings, so the type checker can't notice a mix-up.
 */
export const notifications = {
  getUserNotifications: get((organizationId: string, query: Query) => ({
    path: path`users/self/${organizationId}/notifications`,
    query,
  })),
  getUserAllUnreadNotifications: get(() => ({ path: path`users/self/unreadNotifications` })),
  getUserUnreadNotifications: get((organizationId: string) => ({
    path: path`users/self/${organizationId}/unreadNotifications`,
  })),
  readAllUserUnreadNotifications: patch(
    (organizationId: string, readAt: number, notificationTypes: readonly number[]) => ({
      path: path`users/self/${organizationId}/unreadNotifications`,
      body: { readAt, notificationTypes },
    }),
  ),
  readObjectUserUnreadNotifications: patch(
    (organizationId: string, objectType: string, objectId: string, readAt: number) => ({
      path: path`users/self/${organizationId}/${objectType}/${objectId}/unreadNotifications`,
      body: { readAt },
    }),
  ),
  readNotification: patch((organizationId: string, notificationId: string, readAt: number) => ({
    path: path`users/self/${organizationId}/unreadNotifications/${notificationId}`,
    body: { readAt },
  })),
  updateNotification: patch((notificationId: string, fields: object) => ({
    path: path`notifications/${notificationId}`,
    body: fields,
  })),
  archiveUserInOrganizationNotifications: patch(
    (organizationId: string, notificationTypesToArchive: readonly number[]) => ({
      path: path`users/self/${organizationId}/notifications/archive`,
      body: { notificationTypesToArchive },
    }),
  ),
  getUserLatestAllNotificationCenterDisplays: get((query: Query = {}) => ({
    path: path`users/self/latestNotificationDisplays`,
    query,
  })),
  getUserLatestNotificationCenterDisplays: get((organizationId: string, query: Query = {}) => ({
    path: path`users/self/${organizationId}/latestNotificationDisplays`,
    query,
  })),
  updateUserLatestNotificationCenterDisplayTime: put(
    (organizationId: string, notificationCenterType: string, lastDisplayTime: number) => ({
      path: path`users/self/${organizationId}/latestNotificationDisplays`,
      body: { notificationCenterType, lastDisplayTime },
    }),
  ),

  getNotificationsSettings: get((organizationId: string) => ({
    path: path`users/self/${organizationId}/notificationsDeliverySettings`,
  })),
  updateNotificationsSettings: put((organizationId: string, settings: object) => ({
    path: path`users/self/${organizationId}/notificationsDeliverySettings`,
    body: settings,
  })),
  fetchChatNotificationSettingsTypes: get(() => ({
    path: path`users/self/chatNotificationSettings`,
  })),
  setChatNotificationSettingsType: put(
    (projectId: string, chatNotificationSettingsType: string) => ({
      path: path`users/self/${projectId}/chatNotificationSettings`,
      body: { chatNotificationSettingsType },
    }),
  ),
};
