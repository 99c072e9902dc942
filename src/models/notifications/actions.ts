/*
 * Defines the actions for notifications: loading and archiving them, marking them as read, the
 * times when the centers were opened, the settings and the push registration of the device.
 * Several creators take untyped data from the service and parse it into records, so reducers and
 * workflows receive typed payloads. Many operations come as a pair, where the first action asks
 * for the change and the one ending in "Success" carries its outcome.
 */
import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { defineRecord, parseEntities, field, listOf, oneOf, text } from "@/store/records";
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
import type { UnreadIdsByContainer, UnreadNotifications } from "./parseUnreadNotifications";

/** Times when the user last opened each notification center of a workspace. */
export type NotificationCenterOpenTimes = Table<NotificationCenterType, number | null>;

/**
 * The part that the results of both bulk operations share: marking one object's notifications and
 * marking all of them.
 */
interface MarkedNotifications {
  readonly currentOrganizationId: string;
  /** The loaded notifications that were marked as read, with their new values. */
  readonly notificationsData: Table<string, Notification>;
}

/**
 * The outcome of reading a single notification. The container is null if the notification counts
 * towards no space, conversation or card.
 */
interface MarkedNotification {
  readonly currentOrganizationId: string;
  readonly notificationId: string;
  readonly containerId: string | null;
  readonly lastReadTime: number;
}

/** Notification setting of a space or conversation, from a response. */
const ChatNotificationSetting = defineRecord({
  projectId: field(text, ""),
  chatNotificationSettingsType: field(oneOf(ChatNotificationSettingsType)),
});

/**
 * Shared by the actions that apply to a whole notification center.
 */
const createCenterPayload = (notificationCenterType: NotificationCenterType) => ({
  notificationCenterType,
});

/**
 * Shared by the request to change a setting and its success action, so that both have the same
 * payload.
 */
const createChatSettingPayload = (
  objectId: string,
  chatNotificationSettingsType: ChatNotificationSettingsType,
) => ({ objectId, chatNotificationSettingsType });

/**
 * Creators that return undefined define actions without a payload.
 */
export const notificationsActions = defineActions("NotificationsModel", {
  onInit: () => undefined,

  // The arguments go by position, so forcing a fetch means filling the earlier ones too:
  // `onFetchNotifications(undefined, false, true)`. Without arguments it asks for notifications
  // that are not archived, with no limit and no particular center.
  onFetchNotifications: (
    limit?: number,
    isArchived: boolean = false,
    force: boolean = false,
    notificationCenterType?: NotificationCenterType,
  ) => ({ limit, isArchived, force, notificationCenterType }),
  // Builds both maps from the same parsed entities, so that a notification and its external data
  // arrive together. The external data comes from the `data` field of each entity.
  onBatchNotificationsData: (items: unknown) => {
    const notifications = parseEntities(items);
    return {
      notificationsData: getMapOfRecords(notifications, getNotificationRecordFromRestResponse),
      notificationsExternalData: getMapOfRecords(notifications, ({ data }) =>
        NotificationExternalData.from(data),
      ),
    };
  },
  // The notification must already be a record here, while its external data is still raw and is
  // parsed by this creator.
  onUpdateNotificationData: (notification: Notification, data: unknown) => ({
    notification,
    externalData: NotificationExternalData.from(data),
  }),
  onSetIsNotificationArchived: (notificationId: string, isArchived: boolean) => ({
    notificationId,
    isArchived,
  }),
  // The result repeats the id and the new flag, so it can be applied without looking up the
  // request.
  onSetIsNotificationArchivedSuccess: (
    result: ActionResult<{ readonly notificationId: string; readonly isArchived: boolean }>,
  ) => result,
  onArchiveUserInOrganizationNotifications: createCenterPayload,
  // Names the notifications by id, while the request above names only a center.
  onArchiveUserInOrganizationNotificationsSuccess: (notificationIds: Ids) => ({ notificationIds }),

  // Unread notifications

  onFetchUnreadNotifications: (loadNextPage: object = {}) => ({ loadNextPage }),
  onFetchUnreadNotificationsSuccess: (result: ActionResult<UnreadNotifications>) => result,
  onReadNotification: (notificationId: string) => ({ notificationId }),
  // The request has just an id. The result adds the workspace, the container and the time of
  // reading.
  onReadNotificationSuccess: (result: ActionResult<MarkedNotification>) => result,
  /** Marks all notifications of a space, conversation or card as read. */
  onResetUnreadNotifications: (objectId: string) => ({ objectId }),
  // Adds the object and the time of reading to the shared part, as this operation covers one
  // object only.
  onResetUnreadNotificationsSuccess: (
    result: ActionResult<
      MarkedNotifications & { readonly objectId: string; readonly lastReadTime: number }
    >,
  ) => result,
  onMarkAllAsRead: createCenterPayload,
  onMarkAllAsReadSuccess: (
    result: ActionResult<
      MarkedNotifications & {
        /**
         * Comes in place of an object id and a time, because marking a center as read can touch
         * many containers.
         */
        readonly currentOrganizationUnreadNotificationsChronology: UnreadIdsByContainer;
      }
    >,
  ) => result,

  // Times when the notification centers were last opened

  onSetUnreadNotificationsDisplay: createCenterPayload,
  // Asks for both of these centers if the argument is left out. An empty list is kept as it is.
  onFetchUserLatestNotificationCenterDisplays: (
    notificationCenterTypes: readonly NotificationCenterType[] = [
      NotificationCenterType.ACTION_BASED,
      NotificationCenterType.CHAT,
    ],
  ) => ({ notificationCenterTypes }),
  // Carries the times for one workspace, which the second argument names. The batch action below
  // carries a table of such tables instead.
  onSetUserLatestNotificationCenterDisplay: (
    userLatestNotificationCenterDisplays: NotificationCenterOpenTimes,
    organizationId: string,
  ) => ({ userLatestNotificationCenterDisplays, organizationId }),
  onBatchUserLatestNotificationCenterDisplay: (
    userLatestNotificationCenterDisplays: Table<string, NotificationCenterOpenTimes>,
  ) => ({ userLatestNotificationCenterDisplays }),

  // The user's notification settings in the workspace

  onFetchNotificationSettings: () => undefined,
  // The parsed record itself is the payload. A method that the response leaves out counts as
  // disabled, since the fields default to false.
  onCreateNotificationsSettingsData: (settings: unknown) => NotificationsSettings.from(settings),
  // Changes one method, whereas the action above carries the settings of all four.
  onUpdateNotificationSettings: (notificationMethod: NotificationMethod, isEnabled: boolean) => ({
    notificationMethod,
    isEnabled,
  }),

  // Notification settings of spaces and conversations

  onFetchChatNotificationSettingsTypes: () => undefined,
  // A response that is not a list gives an empty payload. The type in an entry has no default
  // value, so handlers must expect that it may be undefined.
  onFetchChatNotificationSettingsTypesSuccess: (items: unknown) =>
    (listOf(ChatNotificationSetting.read)(items) ?? []).map(ChatNotificationSetting.make),
  onSetChatNotificationSettingsType: createChatSettingPayload,
  onSetChatNotificationSettingsTypeSuccess: createChatSettingPayload,
  /** If the type is undefined, the stored setting stays. The service may send unsupported types. */
  onUpdateChatNotificationSettings: (
    objectId: string,
    chatNotificationSettingsType: ChatNotificationSettingsType | undefined,
  ) => ({ objectId, chatNotificationSettingsType }),

  // Registration of this device for push messages

  onMutePushNotifications: () => undefined,
  onUnmutePushNotifications: () => undefined,
  onGetCurrentDeviceId: () => undefined,
  /** Stores the push id of this device. Without an id, deletes the stored one. */
  onSetCurrentDeviceId: (
    { deviceId }: { readonly deviceId: string | null } = { deviceId: null },
  ) => ({
    deviceId,
  }),
});

/**
 * The type of an action, found by the name of its creator. For example,
 * `NotificationsAction<"onReadNotification">` is the action whose payload holds a
 * `notificationId`.
 */
export type NotificationsAction<Name extends keyof typeof notificationsActions> = ReturnType<
  (typeof notificationsActions)[Name]
>;
