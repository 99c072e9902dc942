import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { changeRecord, keepStoredIfEqual, putEntries, putEntry } from "@/store/tables";
import { notificationsActions, type NotificationCenterOpenTimes } from "./actions";
import { NotificationsSettings, type Notification } from "./Notification";
import type { ChatNotificationSettingsType } from "./notificationEnums";
import type { UnreadNotifications } from "./parseUnreadNotifications";

export interface NotificationsState extends UnreadNotifications {
  readonly notificationsData: Table<string, Notification>;
  readonly notificationsSettings: NotificationsSettings;
  /** Notification settings that the user has changed, by space or conversation id. */
  readonly objectIdChatNotificationSettingsType: Table<string, ChatNotificationSettingsType>;
  /** Times when the user last opened the notification centers, by workspace id. */
  readonly userLatestNotificationCenterDisplays: Table<string, NotificationCenterOpenTimes>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly NotificationsModel: NotificationsState;
  }
}

/**
 * Data that is cleared when the user switches workspaces or signs out. The other tables contain
 * data of all workspaces, and are updated after the next sign-in.
 */
const clearedTables = {
  notificationsData: Table(),
  notificationsExternalData: Table(),
  notificationsSettings: NotificationsSettings.make(),
  objectIdChatNotificationSettingsType: Table(),
} satisfies Partial<NotificationsState>;

const initialState: NotificationsState = {
  ...clearedTables,
  unreadNotificationsChronology: Table(),
  unreadNotificationsTypes: Table(),
  unreadNotificationsCreationTimestamp: Table(),
  userLatestNotificationCenterDisplays: Table(),
};

export const notificationsReducer = createReducer(initialState, (on) => {
  on(notificationsActions.onUpdateNotificationData, (state, { payload }) => {
    const { notification, externalData } = payload;
    const { id, organizationId, containerId } = notification;
    const notificationsData = putEntry(state.notificationsData, id, notification);
    // No list shows archived notifications, so don't count them as unread.
    return notification.readAt === null && !notification.isArchived
      ? change(state, {
          ...updateUnreadIds(state, organizationId, containerId, updateListWithNewItem(id)),
          notificationsData,
          notificationsExternalData: putEntry(state.notificationsExternalData, id, externalData),
          unreadNotificationsTypes: putEntry(state.unreadNotificationsTypes, id, notification.type),
          unreadNotificationsCreationTimestamp: putEntry(
            state.unreadNotificationsCreationTimestamp,
            id,
            notification.creationTimestamp,
          ),
        })
      : change(state, {
          ...updateUnreadIds(state, organizationId, containerId, removeIdFromList(id)),
          notificationsData,
          unreadNotificationsTypes: state.unreadNotificationsTypes.delete(id),
        });
  });
  on(notificationsActions.onBatchNotificationsData, (state, { payload }) =>
    change(state, {
      notificationsData: putEntries(state.notificationsData, payload.notificationsData),
      notificationsExternalData: putEntries(
        state.notificationsExternalData,
        payload.notificationsExternalData,
      ),
    }),
  );
  on(notificationsActions.onSetIsNotificationArchivedSuccess, (state, { payload: { data } }) =>
    change(state, {
      notificationsData: changeRecord(state.notificationsData, data.notificationId, {
        isArchived: data.isArchived,
      }),
    }),
  );
  on(notificationsActions.onArchiveUserInOrganizationNotificationsSuccess, (state, { payload }) =>
    change(state, {
      notificationsData: state.notificationsData.withMutations((notifications) =>
        payload.notificationIds.forEach(
          (id) => void changeRecord(notifications, id, { isArchived: true }),
        ),
      ),
    }),
  );

  on(notificationsActions.onFetchUnreadNotificationsSuccess, (state, { payload: { data } }) =>
    change(state, {
      unreadNotificationsChronology: keepStoredIfEqual(
        state.unreadNotificationsChronology,
        data.unreadNotificationsChronology,
      ),
      unreadNotificationsTypes: putEntries(
        state.unreadNotificationsTypes,
        data.unreadNotificationsTypes,
      ),
      unreadNotificationsCreationTimestamp: putEntries(
        state.unreadNotificationsCreationTimestamp,
        data.unreadNotificationsCreationTimestamp,
      ),
      notificationsExternalData: putEntries(
        state.notificationsExternalData,
        data.notificationsExternalData,
      ),
    }),
  );
  on(notificationsActions.onReadNotificationSuccess, (state, { payload: { data } }) =>
    change(state, {
      ...updateUnreadIds(
        state,
        data.currentOrganizationId,
        data.containerId,
        removeIdFromList(data.notificationId),
      ),
      notificationsData: changeRecord(state.notificationsData, data.notificationId, {
        readAt: data.lastReadTime,
      }),
    }),
  );
  on(notificationsActions.onResetUnreadNotificationsSuccess, (state, { payload: { data } }) =>
    change(state, {
      ...updateUnreadIds(state, data.currentOrganizationId, data.objectId, () => noIds),
      notificationsData: putEntries(state.notificationsData, data.notificationsData),
    }),
  );
  on(notificationsActions.onMarkAllAsReadSuccess, (state, { payload: { data } }) =>
    change(state, {
      unreadNotificationsChronology: state.unreadNotificationsChronology.set(
        data.currentOrganizationId,
        data.currentOrganizationUnreadNotificationsChronology,
      ),
      notificationsData: putEntries(state.notificationsData, data.notificationsData),
    }),
  );

  on(notificationsActions.onCreateNotificationsSettingsData, (state, { payload }) =>
    change(state, { notificationsSettings: change(state.notificationsSettings, payload) }),
  );
  on(notificationsActions.onUpdateNotificationSettings, (state, { payload }) =>
    change(state, {
      notificationsSettings: change(state.notificationsSettings, {
        [payload.notificationMethod]: payload.isEnabled,
      }),
    }),
  );

  for (const action of [
    notificationsActions.onUpdateChatNotificationSettings,
    notificationsActions.onSetChatNotificationSettingsTypeSuccess,
  ]) {
    on(action, (state, { payload: { objectId, chatNotificationSettingsType } }) =>
      change(state, {
        objectIdChatNotificationSettingsType: putEntry(
          state.objectIdChatNotificationSettingsType,
          objectId,
          chatNotificationSettingsType,
        ),
      }),
    );
  }
  on(notificationsActions.onFetchChatNotificationSettingsTypesSuccess, (state, { payload }) =>
    change(state, {
      objectIdChatNotificationSettingsType:
        state.objectIdChatNotificationSettingsType.withMutations((levels) =>
          payload.forEach(
            ({ projectId, chatNotificationSettingsType }) =>
              void putEntry(levels, projectId, chatNotificationSettingsType),
          ),
        ),
    }),
  );

  on(notificationsActions.onSetUserLatestNotificationCenterDisplay, (state, { payload }) =>
    change(state, {
      userLatestNotificationCenterDisplays: state.userLatestNotificationCenterDisplays.update(
        payload.organizationId,
        (displays = Table()) => displays.merge(payload.userLatestNotificationCenterDisplays),
      ),
    }),
  );
  on(notificationsActions.onBatchUserLatestNotificationCenterDisplay, (state, { payload }) =>
    change(state, {
      userLatestNotificationCenterDisplays: keepStoredIfEqual(
        state.userLatestNotificationCenterDisplays,
        payload.userLatestNotificationCenterDisplays,
      ),
    }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) {
    on(reset, (state) => change(state, clearedTables));
  }
});

const noIds: Ids = [];

/** Changes the unread list of a space, conversation or card, and returns the changed table. */
const updateUnreadIds = (
  { unreadNotificationsChronology }: NotificationsState,
  organizationId: string | null,
  containerId: string | null,
  changeList: (ids: Ids | undefined) => Ids,
) => ({
  unreadNotificationsChronology: unreadNotificationsChronology.update(
    organizationId,
    (containers = Table()) => containers.update(containerId, changeList),
  ),
});
