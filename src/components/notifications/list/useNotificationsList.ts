import { useEffect, useEffectEvent, useState } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationCenterType } from "@/models/notifications/notificationEnums";
import { notificationsSelectors } from "@/models/notifications/selectors";
import {
  fetchOrganizationProjectsRequestType,
  organizationProjectsWithUnreadMessagesRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { paginationSelectors } from "@/store/pagination/selectors";
import { fieldsOf } from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";

const PAGE_SIZE = 20;

const requestOf = (state: RootState) =>
  ({
    requestType: "getUserNotifications",
    objectId: organizationsSelectors.selectCurrentOrganizationId(state),
  }) as const;

export function useNotificationsList() {
  const store = useStore();
  const dispatch = useDispatch();
  const notificationIds = useSelector((state) =>
    notificationsSelectors.selectNotificationIds(state, {
      notificationCenterType: NotificationCenterType.ALL,
    }),
  );
  const isFetching = useFirstPage();
  useRefetchOnReconnect({}, refetch);

  const onLoadMore = () => {
    // At this very moment: views hear late of a page that is already on its way.
    const state = store.getState();
    const page = paginationSelectors.selectPageLastNext(state, requestOf(state));
    // An empty list is always at its end, and would ask again and again for a first page that is refused.
    if (page != null && !selectIsLoading(state)) {
      dispatch(notificationsActions.onFetchNotifications(PAGE_SIZE));
    }
  };

  // Some pages hold little that the list shows.
  const loadMoreNow = useEffectEvent(onLoadMore);
  const nextPage = useSelector((state) =>
    paginationSelectors.selectPageLastNext(state, requestOf(state)),
  );
  // The first page is asked for until it comes. What the feed has told of shows meanwhile.
  const isAwaited =
    !useSelector(selectIsAnswered) && nextPage === undefined && notificationIds.length === 0;
  const isShort = useSelector(selectIsUpToDate) && notificationIds.length < PAGE_SIZE;
  useEffect(() => {
    if (isShort) loadMoreNow();
  }, [isShort, nextPage]);

  return {
    notificationIds,
    hasMoreToLoad: nextPage !== null,
    isLoading: isFetching || isAwaited,
    isNextPageLoading: useSelector(selectIsNextPageLoading),
    onEndReached: onLoadMore,
  };
}

/**
 * Fetches what has come since the list was last up to date. Tells whether a page is on its way, also
 * before views hear of the first one: they would show old rows for a moment.
 */
function useFirstPage(): boolean {
  const store = useStore();
  const organizationId = useSelector(organizationsSelectors.selectCurrentOrganizationId);
  useEffect(() => {
    if (organizationId && selectIsOutdated(store.getState())) {
      store.dispatch(notificationsActions.onFetchNotifications(PAGE_SIZE, false, true));
    }
  }, [organizationId, store]);

  const [countBefore] = useState(() => {
    const state = store.getState();
    return selectIsOutdated(state) ? selectFetchCount(state) : null;
  });
  const isStarting = useSelector(selectFetchCount) === countBefore;
  return useSelector(selectIsLoading) || isStarting;
}

const selectIsOutdated = (state: RootState) =>
  requestSelectors.selectIsRequestRepeatable(state, requestOf(state));
const selectFetchCount = (state: RootState) =>
  requestSelectors.selectRequestCount(state, requestOf(state));
const selectIsAnswered = (state: RootState) =>
  requestSelectors.selectRequestIsAnswered(state, requestOf(state));
const selectIsLoading = (state: RootState) =>
  requestSelectors.selectRequestIsLoading(state, requestOf(state));

const refetch = {
  action: notificationsActions.onFetchNotifications,
  paramsToInject: [
    { key: "limit", defaultValue: PAGE_SIZE },
    { key: "isArchived", defaultValue: false },
    { key: "force", defaultValue: true },
  ],
} as const;

const selectIsNextPageLoading = (state: RootState) =>
  selectIsLoading(state) &&
  fieldsOf(requestSelectors.selectRequestData(state, requestOf(state))).page !== undefined;

/**
 * Whether all is known that the list needs to tell what it shows: also the spaces and conversations,
 * which the side menu fetches. After a failure it is not.
 */
const selectIsUpToDate = (state: RootState): boolean =>
  [
    "getUserNotifications" as const,
    organizationProjectsWithUnreadMessagesRequestType,
    fetchOrganizationProjectsRequestType,
  ].every((requestType) =>
    requestSelectors.selectRequestIsSuccess(state, { ...requestOf(state), requestType }),
  );
