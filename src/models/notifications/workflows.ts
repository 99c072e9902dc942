import { NavigationService, PushNotificationsClient } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { isNativeApp } from "@/platform/platformInfo";
import { put, takeEvery, takeLatest, takeLatestOfEach, type Workflow } from "@/store/effects";
import { notificationsActions } from "./actions";
import {
  onArchiveUserInOrganizationNotifications,
  onFetchNotifications,
  onFetchUserLatestNotificationCenterDisplays,
  onSetIsNotificationArchived,
  onSetUnreadNotificationsDisplay,
} from "./centerWorkflows";
import { unsentReadNotificationIds } from "./markObjectNotificationsRead";
import { NotificationCenterType } from "./notificationEnums";
import {
  canShowForegroundMobileNotification,
  getPushNotificationFromRawMessage,
} from "./pushNotification";
import {
  onGetCurrentDeviceId,
  onMutePushNotifications,
  onSetCurrentDeviceId,
  onUnmutePushNotifications,
} from "./pushWorkflows";
import {
  onFetchUnreadNotifications,
  onMarkAllAsRead,
  onReadNotification,
  onResetUnreadNotifications,
} from "./readWorkflows";
import {
  onFetchChatNotificationSettingsTypes,
  onFetchNotificationSettings,
  onSetChatNotificationSettingsType,
  onUpdateNotificationSettings,
} from "./settingsWorkflows";

/** Fetches, marks and archives notifications, saves settings, and registers for push messages. */
export function* notificationsWorkflows(): Workflow {
  PushNotificationsClient.setForegroundFilter((message) =>
    canShowForegroundMobileNotification(
      getPushNotificationFromRawMessage(message),
      NavigationService.getCurrentRoute(),
    ),
  );
  const actions = notificationsActions;
  // Clear the data of the previous session.
  unsentReadNotificationIds.clear();
  yield* takeLatest(actions.onInit, onInit);
  // Don't cancel the request of another workspace, or its status would stay LOADING.
  yield* takeLatestOfEach(
    actions.onFetchNotifications,
    ({ payload }, state) =>
      `${selectCurrentIds(state).organizationId}::${payload.notificationCenterType}`,
    onFetchNotifications,
  );
  yield* takeLatest(actions.onFetchUnreadNotifications, onFetchUnreadNotifications);
  yield* takeEvery(actions.onMutePushNotifications, onMutePushNotifications);
  yield* takeEvery(actions.onUnmutePushNotifications, onUnmutePushNotifications);
  yield* takeEvery(actions.onSetIsNotificationArchived, onSetIsNotificationArchived);
  yield* takeEvery(actions.onResetUnreadNotifications, onResetUnreadNotifications);
  yield* takeEvery(actions.onMarkAllAsRead, onMarkAllAsRead);
  yield* takeEvery(actions.onReadNotification, onReadNotification);
  yield* takeEvery(actions.onUpdateNotificationSettings, onUpdateNotificationSettings);
  yield* takeEvery(actions.onGetCurrentDeviceId, onGetCurrentDeviceId);
  yield* takeEvery(actions.onSetCurrentDeviceId, onSetCurrentDeviceId);
  yield* takeEvery(actions.onFetchNotificationSettings, onFetchNotificationSettings);
  yield* takeEvery(actions.onSetUnreadNotificationsDisplay, onSetUnreadNotificationsDisplay);
  yield* takeEvery(actions.onSetChatNotificationSettingsType, onSetChatNotificationSettingsType);
  yield* takeEvery(
    actions.onFetchUserLatestNotificationCenterDisplays,
    onFetchUserLatestNotificationCenterDisplays,
  );
  yield* takeLatest(
    actions.onFetchChatNotificationSettingsTypes,
    onFetchChatNotificationSettingsTypes,
  );
  yield* takeLatest(
    actions.onArchiveUserInOrganizationNotifications,
    onArchiveUserInOrganizationNotifications,
  );
}

/**
 * Fetches the unread notifications, and the times when the notification centers were last opened.
 * In a browser, also fetches the settings, which say whether to show desktop notifications.
 */
export function* onInit(): Workflow {
  yield* put(notificationsActions.onFetchUnreadNotifications());
  const { ACTION_BASED, ALL, CHAT } = NotificationCenterType;
  yield* put(
    notificationsActions.onFetchUserLatestNotificationCenterDisplays(
      isNativeApp() ? [ALL] : [CHAT, ACTION_BASED],
    ),
  );
  if (!isNativeApp()) yield* put(notificationsActions.onFetchNotificationSettings());
}
