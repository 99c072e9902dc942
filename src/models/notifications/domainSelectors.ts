import type { RootState } from "@/store/rootState";
import type { NotificationsState } from "./reducer";

const notificationsDomain = (state: RootState): NotificationsState => state.NotificationsModel;

const createTableSelector =
  <Name extends keyof NotificationsState>(name: Name) =>
  (state: RootState): NotificationsState[Name] =>
    notificationsDomain(state)[name];

const createSettingSelector =
  (name: keyof NotificationsState["notificationsSettings"]) =>
  (state: RootState): boolean =>
    notificationsDomain(state).notificationsSettings[name];

/**
 * Selectors for the tables and settings of this domain. This file must not import selectors of
 * spaces: they import this file, so there would be an import cycle.
 */
export const notificationsDomainSelectors = {
  notificationsDomain,
  selectNotificationsData: createTableSelector("notificationsData"),
  selectUnreadNotificationsTypes: createTableSelector("unreadNotificationsTypes"),
  selectUnreadNotificationsChronologyDomain: createTableSelector("unreadNotificationsChronology"),
  selectUnreadNotificationsCreationTimestamp: createTableSelector(
    "unreadNotificationsCreationTimestamp",
  ),
  selectNotificationsExternalData: createTableSelector("notificationsExternalData"),
  selectEnablePushNotifications: createSettingSelector("pushNotifications"),
  selectEnableEmailNotifications: createSettingSelector("emailNotifications"),
  selectEnableMobileNotifications: createSettingSelector("mobileNotifications"),
  selectEnableSoundNotifications: createSettingSelector("soundNotifications"),
  selectChatNotificationSettingsTypeMap: createTableSelector(
    "objectIdChatNotificationSettingsType",
  ),
  selectUserLatestNotificationCenterDisplaysDomain: createTableSelector(
    "userLatestNotificationCenterDisplays",
  ),
};
