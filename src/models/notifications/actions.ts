import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { defineRecord, entitiesOf, field, listOf, oneOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import {
  getNotificationRecordFromRestResponse,
  type Notification,
  NotificationExternalData,
  NotificationsSettings,
} from "./Notification";
import {
  ChatNotificationSettingsType,
  NotificationCenterType,
  type NotificationMethod,
} from "./notificationEnums";
import type { UnreadChronology, UnreadNotifications } from "./parseUnreadNotifications";

/** Times when the user last opened each notification center of a workspace. */
export type NotificationCenterDisplays = Table<NotificationCenterType, number | null>;

interface ReadNotifications {
  readonly currentOrganizationId: string;
  /** The loaded notifications that were marked as read, with their new values. */
  readonly notificationsData: Table<string, Notification>;
}

interface ReadNotification {
  readonly currentOrganizationId: string;
  readonly notificationId: string;
  readonly containerId: string | null;
  readonly lastReadTime: number;
}

/** Notification setting of a space or conversation, from a response. */
const ChatLevel = defineRecord({
  projectId: field(text, ""),
  chatNotificationSettingsType: field(oneOf(ChatNotificationSettingsType)),
});

const ofCenter = (notificationCenterType: NotificationCenterType) => ({ notificationCenterType });

const chatLevel = (
  objectId: string,
  chatNotificationSettingsType: ChatNotificationSettingsType,
) => ({ objectId, chatNotificationSettingsType });

export const notificationsActions = defineActions("NotificationsModel", {
  onInit: () => undefined,

  onFetchNotifications: (
    limit?: number,
    isArchived: boolean = false,
    force: boolean = false,
    notificationCenterType?: NotificationCenterType,
  ) => ({ limit, isArchived, force, notificationCenterType }),
  onBatchNotificationsData: (items: unknown) => {
    const notifications = entitiesOf(items);
    return {
      notificationsData: getMapOfRecords(notifications, getNotificationRecordFromRestResponse),
      notificationsExternalData: getMapOfRecords(notifications, ({ data }) =>
        NotificationExternalData.from(data),
      ),
    };
  },
  onUpdateNotificationData: (notification: Notification, data: unknown) => ({
    notification,
    externalData: NotificationExternalData.from(data),
  }),
  onSetIsNotificationArchived: (notificationId: string, isArchived: boolean) => ({
    notificationId,
    isArchived,
  }),
  onSetIsNotificationArchivedSuccess: (
    result: ActionResult<{ readonly notificationId: string; readonly isArchived: boolean }>,
  ) => result,
  onArchiveUserInOrganizationNotifications: ofCenter,
  onArchiveUserInOrganizationNotificationsSuccess: (notificationIds: Ids) => ({ notificationIds }),

  // Unread notifications

  onFetchUnreadNotifications: (loadNextPage: object = {}) => ({ loadNextPage }),
  onFetchUnreadNotificationsSuccess: (result: ActionResult<UnreadNotifications>) => result,
  onReadNotification: (notificationId: string) => ({ notificationId }),
  onReadNotificationSuccess: (result: ActionResult<ReadNotification>) => result,
  /** Marks all notifications of a space, conversation or card as read. */
  onResetUnreadNotifications: (objectId: string) => ({ objectId }),
  onResetUnreadNotificationsSuccess: (
    result: ActionResult<
      ReadNotifications & { readonly objectId: string; readonly lastReadTime: number }
    >,
  ) => result,
  onMarkAllAsRead: ofCenter,
  onMarkAllAsReadSuccess: (
    result: ActionResult<
      ReadNotifications & {
        readonly currentOrganizationUnreadNotificationsChronology: UnreadChronology;
      }
    >,
  ) => result,

  // Times when the notification centers were last opened

  onSetUnreadNotificationsDisplay: ofCenter,
  onFetchUserLatestNotificationCenterDisplays: (
    notificationCenterTypes: readonly NotificationCenterType[] = [
      NotificationCenterType.ACTION_BASED,
      NotificationCenterType.CHAT,
    ],
  ) => ({ notificationCenterTypes }),
  onSetUserLatestNotificationCenterDisplay: (
    userLatestNotificationCenterDisplays: NotificationCenterDisplays,
    organizationId: string,
  ) => ({ userLatestNotificationCenterDisplays, organizationId }),
  onBatchUserLatestNotificationCenterDisplay: (
    userLatestNotificationCenterDisplays: Table<string, NotificationCenterDisplays>,
  ) => ({ userLatestNotificationCenterDisplays }),

  // Ways in which the user gets notifications

  onFetchNotificationSettings: () => undefined,
  onCreateNotificationsSettingsData: (settings: unknown) => NotificationsSettings.from(settings),
  onUpdateNotificationSettings: (notificationMethod: NotificationMethod, isEnabled: boolean) => ({
    notificationMethod,
    isEnabled,
  }),

  // Notification settings of spaces and conversations

  onFetchChatNotificationSettingsTypes: () => undefined,
  onFetchChatNotificationSettingsTypesSuccess: (items: unknown) =>
    (listOf(ChatLevel.read)(items) ?? []).map(ChatLevel.make),
  onSetChatNotificationSettingsType: chatLevel,
  onSetChatNotificationSettingsTypeSuccess: chatLevel,
  /**
   * An undefined type changes nothing. The service may send types that this app does not support.
   */
  onUpdateChatNotificationSettings: (
    objectId: string,
    chatNotificationSettingsType: ChatNotificationSettingsType | undefined,
  ) => ({ objectId, chatNotificationSettingsType }),

  // Registration of this device for push messages

  onMutePushNotifications: () => undefined,
  onUnmutePushNotifications: () => undefined,
  onGetCurrentDeviceId: () => undefined,
  /** Without an id, the stored id is deleted. */
  onSetCurrentDeviceId: (
    { deviceId }: { readonly deviceId: string | null } = { deviceId: null },
  ) => ({
    deviceId,
  }),
});

export type NotificationsAction<Name extends keyof typeof notificationsActions> = ReturnType<
  (typeof notificationsActions)[Name]
>;
