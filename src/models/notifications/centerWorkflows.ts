import { Map as Table } from "immutable";
import { reportError } from "@/client/reportError";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { send, sendMarkAsRead } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { paginationActions } from "@/store/pagination/actions";
import { paginationSelectors } from "@/store/pagination/selectors";
import {
  defineRecord,
  field,
  asObject,
  listOf,
  number,
  oneOf,
  tableOf,
  text,
} from "@/store/records";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { timestampNow } from "@/store/time";
import { notificationsActions, type NotificationsAction } from "./actions";
import { notificationsDomainSelectors } from "./domainSelectors";
import { NotificationCenterType } from "./notificationEnums";
import { getNotificationTypesByNotificationCenterType } from "./notificationRules";
import { notificationsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;
const { selectNotificationsData, selectUnreadNotificationsCreationTimestamp } =
  notificationsDomainSelectors;

/** Fetches the next page of the notification center. With `force`, fetches the first page again. */
export function* onFetchNotifications({
  payload: { limit = 20, isArchived, force, notificationCenterType },
}: NotificationsAction<"onFetchNotifications">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const notificationType = getNotificationTypesByNotificationCenterType(notificationCenterType);
  const requestType = getRequestTypeWithParams("getUserNotifications", { notificationType });
  const request = { requestType, objectId: organizationId };
  const nextPage = yield* select(paginationSelectors.selectPageLastNext, request);
  const page = force ? undefined : nextPage;
  if (page === null) return;

  yield* trackFetch(
    requestType,
    organizationId,
    function* () {
      const response = yield* cps(restApiClient.getUserNotifications, organizationId, {
        limit,
        page,
        isArchived,
        ...(notificationCenterType && { notificationType }),
      });
      const { data, page: next } = asObject(response);
      if (data) yield* put(notificationsActions.onBatchNotificationsData(data));
      // Without a next page, store null, so that the list does not request the same page again.
      const lastPageNext = text(next) ?? number(next) ?? null;
      yield* put(paginationActions.onSetPageLastNext(requestType, organizationId, lastPageNext));
    },
    // Repeat a failed fetch only for the first page. Scrolling fetches the later pages again.
    { data: { limit, page }, isVital: nextPage === undefined },
  );
}

const CenterOpenTime = defineRecord({
  notificationCenterType: field(oneOf(NotificationCenterType)),
  displayedAt: field(number),
});

export function* onFetchUserLatestNotificationCenterDisplays({
  payload: { notificationCenterTypes },
}: NotificationsAction<"onFetchUserLatestNotificationCenterDisplays">): Workflow {
  yield* trackFetch(
    "getUserLatestAllNotificationCenterDisplays",
    null,
    function* () {
      const response = yield* cps(restApiClient.getUserLatestAllNotificationCenterDisplays, {
        notificationCenterType: notificationCenterTypes,
      });
      const displays = tableOf(listOf(CenterOpenTime.read))(response) ?? Table();
      yield* put(
        notificationsActions.onBatchUserLatestNotificationCenterDisplay(
          displays.map((ofWorkspace) =>
            Table(
              ofWorkspace.flatMap(({ notificationCenterType, displayedAt = null }) =>
                notificationCenterType ? [[notificationCenterType, displayedAt]] : [],
              ),
            ),
          ),
        ),
      );
    },
    { data: { notificationCenterTypes }, isVital: true },
  );
}

/** Stores when the user opens the notification center. Older notifications are no longer new. */
export function* onSetUnreadNotificationsDisplay({
  payload: { notificationCenterType },
}: NotificationsAction<"onSetUnreadNotificationsDisplay">): Workflow {
  try {
    const { organizationId } = yield* select(selectCurrentIds);
    const displayedAt = Math.max(timestampNow(), yield* select(selectNewestNotificationTime));
    yield* put(
      notificationsActions.onSetUserLatestNotificationCenterDisplay(
        Table([[notificationCenterType, displayedAt]]),
        organizationId,
      ),
    );
    yield* sendMarkAsRead(
      restApiClient.updateUserLatestNotificationCenterDisplayTime,
      organizationId,
      notificationCenterType,
      displayedAt,
    );
  } catch (error) {
    reportError(error, { notificationCenterType });
  }
}

/** Returns the newest notification's time. The service's clock may be ahead of the device's. */
function selectNewestNotificationTime(state: RootState): number {
  const times = selectNotificationsData(state).map(({ creationTimestamp }) => creationTimestamp);
  return selectUnreadNotificationsCreationTimestamp(state).merge(times).max() ?? 0;
}

export function* onSetIsNotificationArchived({
  payload: { notificationId, isArchived },
}: NotificationsAction<"onSetIsNotificationArchived">): Workflow {
  const data = { notificationId, isArchived };
  const isDone = yield* trackRequest(
    "updateNotification",
    notificationId,
    function* () {
      const readAt = isArchived ? timestampNow() : null;
      yield* send(restApiClient.updateNotification, notificationId, { isArchived, readAt });
      yield* put(
        notificationsActions.onSetIsNotificationArchivedSuccess(
          successResult("onSetIsNotificationArchivedSuccess", data),
        ),
      );
    },
    { data },
  );
  if (isDone && isArchived) {
    UserTracker.track(UserTrackerEvent.notificationItem, { action: "archived" });
  }
}

/** Archives all notifications of a notification center, including those on unloaded pages. */
export function* onArchiveUserInOrganizationNotifications({
  payload: { notificationCenterType },
}: NotificationsAction<"onArchiveUserInOrganizationNotifications">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest(
    "archiveUserInOrganizationNotifications",
    organizationId,
    function* () {
      const ids = yield* select(notificationsSelectors.selectNotificationIds, {
        notificationCenterType,
      });
      yield* put(notificationsActions.onArchiveUserInOrganizationNotificationsSuccess(ids));
      yield* send(
        restApiClient.archiveUserInOrganizationNotifications,
        organizationId,
        getNotificationTypesByNotificationCenterType(notificationCenterType),
      );
    },
    { data: { notificationCenterType } },
  );
}
