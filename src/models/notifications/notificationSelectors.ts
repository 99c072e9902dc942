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

const selectField =
  <Name extends keyof Notification>(name: Name) =>
  (state: RootState, props: NotificationProps): Notification[Name] | null =>
    selectNotification(state, props)?.[name] ?? null;

const selectNotificationType = selectField("type");

const noData = NotificationExternalData.make();
const selectNotificationData = (state: RootState, { notificationId }: NotificationProps) =>
  selectNotificationsExternalData(state).get(notificationId, noData);

const selectLinkFromNotification = (state: RootState, props: NotificationProps) =>
  getLinkFromNotification({
    notificationType: selectNotificationType(state, props),
    notificationData: selectNotificationData(state, props),
  });

const selectNotificationActivityChanges = (state: RootState, props: NotificationProps) =>
  selectNotificationData(state, props).changedProps;

/** One notification: what each row of the notification center reads. */
export const notificationSelectors = {
  selectNotification,
  selectNotificationData,
  selectNotificationDataProperty: (
    state: RootState,
    props: NotificationProps & { readonly property: keyof NotificationExternalData },
  ) => selectNotificationData(state, props)[props.property],
  selectNotificationType,
  selectNotificationCreationTimestamp: selectField("creationTimestamp"),
  selectNotificationIsArchived: selectField("isArchived"),
  selectNotificationIsUnread: (state: RootState, props: NotificationProps) =>
    selectNotification(state, props)?.readAt === null,
  selectNotificationActorId: selectField("actorId"),
  selectNotificationContainerId: selectField("containerId"),
  /** Where it leads in a web client. */
  selectLinkFromNotification,
  selectNotificationActivityChanges,
  /** Without the changes of a card or list that nobody needs to hear of. */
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
