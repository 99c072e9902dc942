import { asOneWrite, promiseOf, tell } from "@/client/Callback";
import { VendaroClient } from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import type { Ids } from "@/store/lists";
import { ResponseCode } from "@/store/requests/requestEnums";
import { timestampNow } from "@/store/time";

const { restApiClient } = VendaroClient;

/** By space, conversation or card, the notifications that were seen there, and not told of yet. */
export const seenIds = new Map<string, Ids>();

/** A mark that goes out later than this has waited for the connection, in milliseconds. */
const LATE = 2000;

/** To name more of them would hold up what the person writes. */
const MOST_NAMED = 20;

/**
 * Tells the service that an object's notifications are read. It then marks all that it has, but what came
 * while this waited for the connection, nobody has seen: so a late mark names each that was.
 */
export const markSeen = asOneWrite<
  [organizationId: string, objectType: string, objectId: string, readAt: number],
  unknown
>(
  restApiClient.readObjectUserUnreadNotifications.requestOf,
  (organizationId, objectType, objectId, readAt, done) => {
    const ids = seenIds.get(objectId) ?? [];
    const isLate = timestampNow() - readAt > LATE;
    const marked =
      isLate && ids.length <= MOST_NAMED
        ? Promise.all(ids.map((id) => markOne(id, readAt)))
        : promiseOf(
            restApiClient.readObjectUserUnreadNotifications,
            organizationId,
            objectType,
            objectId,
            readAt,
          );
    const forget = () => {
      const others = seenIds.get(objectId)?.filter((id) => !ids.includes(id));
      seenIds.set(objectId, others ?? []);
    };
    tell(done, marked.then(forget));
  },
);

/** One that is gone by now is no loss. */
const markOne = (id: string, readAt: number) =>
  promiseOf(restApiClient.updateNotification, id, { readAt }).catch((error: unknown) => {
    if (!isRefusal(error, ResponseCode.RESOURCE_NOT_FOUND)) throw error;
  });
