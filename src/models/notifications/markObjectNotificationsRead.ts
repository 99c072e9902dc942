import { markAsSingleWrite, promiseOf, passToCallback } from "@/client/Callback";
import { VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import type { Ids } from "@/store/lists";
import { ResponseCode } from "@/store/requests/requestEnums";
import { timestampNow } from "@/store/time";

const { restApiClient } = VendaroClient;

/**
 * Ids of notifications that the user has seen, but that the service has not marked as read yet. The
 * key is the id of the space, conversation or card.
 */
export const unsentReadNotificationIds = new Map<string, Ids>();

/**
 * Maximum normal delay in milliseconds between reading the notifications and sending the request.
 * After a longer delay, the request has probably waited for the connection.
 */
const LATE_REQUEST_MS = 2000;

/** Maximum number of separate requests. More requests would delay the user's next edits. */
const MAX_SINGLE_REQUESTS = 20;

/**
 * Marks the notifications of an object as read. Normally, one request marks all of them. If this
 * request had to wait for the connection, it would also mark newer notifications, which the user
 * has not seen. In this case, only the notifications that the user has seen are marked, one by one.
 */
export const markObjectNotificationsRead = markAsSingleWrite<
  [organizationId: string, objectType: string, objectId: string, readAt: number],
  unknown
>(
  restApiClient.readObjectUserUnreadNotifications.buildRequest,
  (organizationId, objectType, objectId, readAt, done) => {
    const ids = unsentReadNotificationIds.get(objectId) ?? [];
    const isLate = timestampNow() - readAt > LATE_REQUEST_MS;
    const marked =
      isLate && ids.length <= MAX_SINGLE_REQUESTS
        ? Promise.all(ids.map((id) => markNotificationRead(id, readAt)))
        : promiseOf(
            restApiClient.readObjectUserUnreadNotifications,
            organizationId,
            objectType,
            objectId,
            readAt,
          );
    const removeSentIds = () => {
      const others = unsentReadNotificationIds.get(objectId)?.filter((id) => !ids.includes(id));
      unsentReadNotificationIds.set(objectId, others ?? []);
    };
    passToCallback(done, marked.then(removeSentIds));
  },
);

/**
 * Marks one notification as read. If the notification no longer exists, this counts as a success.
 */
const markNotificationRead = (id: string, readAt: number) =>
  promiseOf(restApiClient.updateNotification, id, { readAt }).catch((error: unknown) => {
    if (!hasErrorCode(error, ResponseCode.RESOURCE_NOT_FOUND)) throw error;
  });
