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

/** When the person last opened each notification center, in one workspace. */
export type NotificationCenterDisplays = Table<NotificationCenterType, number | null>;

interface ReadNotifications {
  readonly currentOrganizationId: string;
  /** The notifications that the phone knows, as they are after reading. */
  readonly notificationsData: Table<string, Notification>;
}

interface ReadNotification {
  readonly currentOrganizationId: string;
  readonly notificationId: string;
  readonly containerId: string | null;
  readonly lastReadTime: number;
}

/** Tells what the person wants to be notified of in a space or conversation. */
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

  // Notifications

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

  // What is unread

  onFetchUnreadNotifications: (loadNextPage: object = {}) => ({ loadNextPage }),
  onFetchUnreadNotificationsSuccess: (result: ActionResult<UnreadNotifications>) => result,
  onReadNotification: (notificationId: string) => ({ notificationId }),
  onReadNotificationSuccess: (result: ActionResult<ReadNotification>) => result,
  /** Reads all notifications of a space, conversation or card. */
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

  // When the notification centers were last opened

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

  // How notifications reach the person

  onFetchNotificationSettings: () => undefined,
  onCreateNotificationsSettingsData: (settings: unknown) => NotificationsSettings.from(settings),
  onUpdateNotificationSettings: (notificationMethod: NotificationMethod, isEnabled: boolean) => ({
    notificationMethod,
    isEnabled,
  }),

  // What the person is notified of in each space and conversation

  onFetchChatNotificationSettingsTypes: () => undefined,
  onFetchChatNotificationSettingsTypesSuccess: (items: unknown) =>
    (listOf(ChatLevel.read)(items) ?? []).map(ChatLevel.make),
  onSetChatNotificationSettingsType: chatLevel,
  onSetChatNotificationSettingsTypeSuccess: chatLevel,
  /** Without a level that this client knows, nothing changes. */
  onUpdateChatNotificationSettings: (
    objectId: string,
    chatNotificationSettingsType: ChatNotificationSettingsType | undefined,
  ) => ({ objectId, chatNotificationSettingsType }),

  // This phone as a receiver of push messages

  onMutePushNotifications: () => undefined,
  onUnmutePushNotifications: () => undefined,
  onGetCurrentDeviceId: () => undefined,
  /** Without a device, the stored id is forgotten. */
  onSetCurrentDeviceId: (
    { deviceId }: { readonly deviceId: string | null } = { deviceId: null },
  ) => ({
    deviceId,
  }),
});

export type NotificationsAction<Name extends keyof typeof notificationsActions> = ReturnType<
  (typeof notificationsActions)[Name]
>;
