import { selectCurrentUserAccessibleProjectIds } from "@/models/spaces/people/accessibleProjects";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector, createValueEqualSelector } from "@/store/selectors";
import { notificationsDomainSelectors } from "./domainSelectors";
import { NotificationExternalData } from "./Notification";
import type { NotificationCenterType, NotificationType } from "./notificationEnums";
import { hasAccessToNotification, isNotificationVisible } from "./notificationRules";

interface CenterProps {
  readonly notificationCenterType?: NotificationCenterType | undefined;
}
interface TypesProps {
  readonly notificationTypes: readonly NotificationType[];
}

const { selectNotificationsData, selectNotificationsExternalData } = notificationsDomainSelectors;

const selectUnreadNotifications = createSelector([selectNotificationsData], (notifications) =>
  notifications.filter(({ readAt }) => readAt === null),
);

const selectOrganizationNotifications = createSelector(
  [selectNotificationsData, organizationsSelectors.selectCurrentOrganizationId],
  (notifications, currentOrganizationId) =>
    notifications.filter(
      ({ organizationId }) => organizationId === null || organizationId === currentOrganizationId,
    ),
);

const noExternalData = NotificationExternalData.make();

const selectFilteredNotifications = createKeyedSelector(
  ["notificationCenterType"],
  [
    selectOrganizationNotifications,
    selectNotificationsExternalData,
    selectCurrentUserAccessibleProjectIds,
    (_state: RootState, { notificationCenterType }: CenterProps) => notificationCenterType,
  ],
  (notifications, dataById, accessibleProjectIds, centerType) =>
    notifications.filter((notification, id) => {
      const data = dataById.get(id);
      return (
        isNotificationVisible(notification, data ?? noExternalData, centerType) &&
        hasAccessToNotification(accessibleProjectIds, data)
      );
    }),
);

/** Selectors for the loaded notifications, and for those that a notification center lists. */
export const notificationCenterSelectors = {
  selectUnreadNotifications,
  selectUnreadNotificationsFilteredByNotificationTypes: createKeyedSelector(
    ["notificationTypes"],
    [
      selectUnreadNotifications,
      (_state: RootState, { notificationTypes }: TypesProps) => notificationTypes,
    ],
    (notifications, types) =>
      notifications.filter(({ type }) => type !== undefined && types.includes(type)),
  ),
  selectHasCurrentUserUnreadNotifications: (state: RootState) =>
    !selectUnreadNotifications(state).isEmpty(),

  selectOrganizationNotifications,
  selectOrganizationNotificationIds: createValueEqualSelector(
    [selectOrganizationNotifications],
    (notifications): Ids => [...notifications.keys()],
  ),
  selectFilteredNotifications,
  /** Sorted by time, with the newest notification first. */
  selectNotificationIds: createKeyedSelector(
    ["notificationCenterType"],
    [selectFilteredNotifications],
    (notifications): Ids =>
      [...notifications.values()]
        .sort((a, b) => b.creationTimestamp - a.creationTimestamp)
        .map(({ id }) => id),
  ),
  selectAreThereUnarchivedNotifications: (state: RootState, props: CenterProps) =>
    !selectFilteredNotifications(state, props).isEmpty(),
};
