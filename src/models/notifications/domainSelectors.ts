import type { RootState } from "@/store/rootState";
import type { NotificationsState } from "./reducer";

const notificationsDomain = (state: RootState): NotificationsState => state.NotificationsModel;

const selectTable =
  <Name extends keyof NotificationsState>(name: Name) =>
  (state: RootState): NotificationsState[Name] =>
    notificationsDomain(state)[name];

const selectSetting =
  (name: keyof NotificationsState["notificationsSettings"]) =>
  (state: RootState): boolean =>
    notificationsDomain(state).notificationsSettings[name];

/**
 * Selectors for the tables and settings of this domain. This file must not import selectors of
 * spaces: they import this file, so there would be an import cycle.
 */
export const notificationsDomainSelectors = {
  notificationsDomain,
  selectNotificationsData: selectTable("notificationsData"),
  selectUnreadNotificationsTypes: selectTable("unreadNotificationsTypes"),
  selectUnreadNotificationsChronologyDomain: selectTable("unreadNotificationsChronology"),
  selectUnreadNotificationsCreationTimestamp: selectTable("unreadNotificationsCreationTimestamp"),
  selectNotificationsExternalData: selectTable("notificationsExternalData"),
  selectEnablePushNotifications: selectSetting("pushNotifications"),
  selectEnableEmailNotifications: selectSetting("emailNotifications"),
  selectEnableMobileNotifications: selectSetting("mobileNotifications"),
  selectEnableSoundNotifications: selectSetting("soundNotifications"),
  selectChatNotificationSettingsTypeMap: selectTable("objectIdChatNotificationSettingsType"),
  selectUserLatestNotificationCenterDisplaysDomain: selectTable(
    "userLatestNotificationCenterDisplays",
  ),
};
