import { Map as Table } from "immutable";
import { EntityType } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { sendMarkAsRead } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { timestampNow } from "@/store/time";
import { notificationsActions, type NotificationsAction } from "./actions";
import { notificationsDomainSelectors } from "./domainSelectors";
import {
  markObjectNotificationsRead,
  unsentReadNotificationIds,
} from "./markObjectNotificationsRead";
import type { NotificationType } from "./notificationEnums";
import { getNotificationTypesByNotificationCenterType } from "./notificationRules";
import { parseUnreadNotifications } from "./parseUnreadNotifications";
import { notificationsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

/** Fetches the unread notifications of all workspaces. */
export function* onFetchUnreadNotifications(): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  yield* trackFetch(
    "getUserAllUnreadNotifications",
    userId,
    function* () {
      const data = parseUnreadNotifications(
        yield* cps(restApiClient.getUserAllUnreadNotifications),
      );
      yield* put(
        notificationsActions.onFetchUnreadNotificationsSuccess(
          successResult("onFetchUnreadNotificationsSuccess", data),
        ),
      );
    },
    { isVital: true },
  );
}

// The functions below mark notifications as read in the store immediately. The notifications stay
// read even if the service refuses the request, because the user has seen them.

export function* onReadNotification({
  payload: { notificationId },
}: NotificationsAction<"onReadNotification">): Workflow {
  const lastReadTime = timestampNow();
  yield* trackRequest(
    "updateNotification",
    notificationId,
    function* () {
      const { organizationId: currentOrganizationId } = yield* select(selectCurrentIds);
      const containerId = yield* select(notificationsSelectors.selectNotificationContainerId, {
        notificationId,
      });
      const data = { currentOrganizationId, notificationId, containerId, lastReadTime };
      yield* put(
        notificationsActions.onReadNotificationSuccess(
          successResult("onReadNotificationSuccess", data),
        ),
      );
      yield* sendMarkAsRead(restApiClient.updateNotification, notificationId, {
        readAt: lastReadTime,
      });
    },
    { data: { notificationId } },
  );
}

/** Marks all notifications of a space, conversation or card as read. */
export function* onResetUnreadNotifications({
  payload: { objectId },
}: NotificationsAction<"onResetUnreadNotifications">): Workflow {
  const lastReadTime = timestampNow();
  const { organizationId: currentOrganizationId } = yield* select(selectCurrentIds);
  yield* trackRequest(
    "readObjectUserUnreadNotifications",
    objectId,
    function* () {
      // Only loaded cards have a type in the store. Other objects are spaces or conversations.
      const objectType =
        (yield* select(entitySelectors.selectEntityType, { entityId: objectId })) ??
        EntityType.PROJECT_DATA;
      const ids = yield* select(notificationsSelectors.selectObjectChronology, { objectId });
      const unread = yield* select(notificationsSelectors.selectUnreadNotifications);
      const notificationsData = unread
        .filter(({ id }) => ids?.includes(id))
        .map((notification) => ({ ...notification, readAt: lastReadTime }));
      const data = { objectId, lastReadTime, currentOrganizationId, notificationsData };
      yield* put(
        notificationsActions.onResetUnreadNotificationsSuccess(
          successResult("onResetUnreadNotificationsSuccess", data),
        ),
      );
      unsentReadNotificationIds.set(objectId, [
        ...(unsentReadNotificationIds.get(objectId) ?? []),
        ...(ids ?? []),
      ]);
      yield* sendMarkAsRead(
        markObjectNotificationsRead,
        currentOrganizationId,
        objectType,
        objectId,
        lastReadTime,
      );
    },
    { data: { objectId } },
  );
}

/** Marks the workspace's notifications as read: those of the given center, or else all of them. */
export function* onMarkAllAsRead({
  payload: { notificationCenterType },
}: NotificationsAction<"onMarkAllAsRead">): Workflow {
  const { organizationId: currentOrganizationId } = yield* select(selectCurrentIds);
  const readAt = timestampNow();
  yield* trackRequest("readAllUserUnreadNotifications", currentOrganizationId, function* () {
    const types = getNotificationTypesByNotificationCenterType(notificationCenterType);
    const isIncluded = (type: NotificationType | undefined) =>
      types.length === 0 || (type !== undefined && types.includes(type));
    const notifications = yield* select(notificationsSelectors.selectOrganizationNotifications);
    const unreadTypes = yield* select(notificationsDomainSelectors.selectUnreadNotificationsTypes);
    const unreadIds =
      (yield* select(notificationsSelectors.selectUnreadNotificationsChronology)) ?? Table();
    const data = {
      currentOrganizationId,
      notificationsData: notifications
        .filter((notification) => notification.readAt === null && isIncluded(notification.type))
        .map((notification) => ({ ...notification, readAt })),
      currentOrganizationUnreadNotificationsChronology: unreadIds.map((ids) =>
        ids.filter((id) => !isIncluded(unreadTypes.get(id))),
      ),
    };
    yield* put(
      notificationsActions.onMarkAllAsReadSuccess(successResult("onMarkAllAsReadSuccess", data)),
    );
    yield* sendMarkAsRead(
      restApiClient.readAllUserUnreadNotifications,
      currentOrganizationId,
      readAt,
      types,
    );
  });
}
