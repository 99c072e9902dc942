import { getLinkFromNotification } from "@/models/live/web/getLinkFromNotification";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { notificationsDomainSelectors } from "./domainSelectors";
import { NotificationExternalData, type Notification } from "./Notification";
import { NotificationType } from "./notificationEnums";
import { excludedTaskChangeProperties } from "./notificationRules";

interface NotificationProps {
  readonly notificationId: string;
}

const { selectNotificationsData, selectNotificationsExternalData } = notificationsDomainSelectors;

const selectNotification = (state: RootState, { notificationId }: NotificationProps) =>
  selectNotificationsData(state).get(notificationId);

const createFieldSelector =
  <Name extends keyof Notification>(name: Name) =>
  (state: RootState, props: NotificationProps): Notification[Name] | null =>
    selectNotification(state, props)?.[name] ?? null;

const selectNotificationType = createFieldSelector("type");

const noExternalData = NotificationExternalData.make();
const selectNotificationData = (state: RootState, { notificationId }: NotificationProps) =>
  selectNotificationsExternalData(state).get(notificationId, noExternalData);

const selectLinkFromNotification = (state: RootState, props: NotificationProps) =>
  getLinkFromNotification({
    notificationType: selectNotificationType(state, props),
    notificationData: selectNotificationData(state, props),
  });

const selectNotificationActivityChanges = (state: RootState, props: NotificationProps) =>
  selectNotificationData(state, props).changedProps;

/** Selectors for a single notification, which the rows of the notification center use. */
export const singleNotificationSelectors = {
  selectNotification,
  selectNotificationData,
  selectNotificationDataProperty: (
    state: RootState,
    props: NotificationProps & { readonly property: keyof NotificationExternalData },
  ) => selectNotificationData(state, props)[props.property],
  selectNotificationType,
  selectNotificationCreationTimestamp: createFieldSelector("creationTimestamp"),
  selectNotificationIsArchived: createFieldSelector("isArchived"),
  selectNotificationIsUnread: (state: RootState, props: NotificationProps) =>
    selectNotification(state, props)?.readAt === null,
  selectNotificationActorId: createFieldSelector("actorId"),
  selectNotificationContainerId: createFieldSelector("containerId"),
  /** URL that the notification opens in the web client. */
  selectLinkFromNotification,
  selectNotificationActivityChanges,
  /** Leaves out changes of cards and lists that are not worth a notification. */
  selectFilteredNotificationActivityChanges: createKeyedSelector(
    ["notificationId"],
    [selectNotificationActivityChanges, selectNotificationType],
    (changes, type) =>
      type === NotificationType.TASK_UPDATED || type === NotificationType.TASK_LIST_UPDATED
        ? (changes?.filter((one) => !excludedTaskChangeProperties.includes(one.propertyName)) ??
          null)
        : changes,
  ),
};
