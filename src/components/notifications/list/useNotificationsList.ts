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
import { asObject } from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";

const PAGE_SIZE = 20;

const getNotificationsRequest = (state: RootState) =>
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
  const isFetching = useFirstPageFetch();
  useRefetchOnReconnect({}, notificationsRefetchConfig);

  const onLoadMore = () => {
    // Read the store directly, because this view may not have received the latest changes yet.
    const state = store.getState();
    const page = paginationSelectors.selectPageLastNext(state, getNotificationsRequest(state));
    // Fetch only if there is a next page. An empty list always counts as scrolled to its end, so
    // the app would otherwise request a refused first page again and again.
    if (page != null && !selectIsLoading(state)) {
      dispatch(notificationsActions.onFetchNotifications(PAGE_SIZE));
    }
  };

  // Fetch more pages until the list is long enough, because the list hides some notifications.
  const loadMoreNow = useEffectEvent(onLoadMore);
  const nextPage = useSelector((state) =>
    paginationSelectors.selectPageLastNext(state, getNotificationsRequest(state)),
  );
  // Show a loader until the first page has arrived, even between two attempts to fetch it. If the
  // feed has already sent notifications, show those instead.
  const isFirstPageMissing =
    !useSelector(selectHasResponse) && nextPage === undefined && notificationIds.length === 0;
  const isShort = useSelector(selectIsListDataLoaded) && notificationIds.length < PAGE_SIZE;
  useEffect(() => {
    if (isShort) loadMoreNow();
  }, [isShort, nextPage]);

  return {
    notificationIds,
    hasMoreToLoad: nextPage !== null,
    isLoading: isFetching || isFirstPageMissing,
    isNextPageLoading: useSelector(selectIsNextPageLoading),
    onEndReached: onLoadMore,
  };
}

/**
 * Fetches the first page if the list may be outdated. Returns whether a page is being fetched. The
 * result is true from the first render, before the view receives the status of the new request.
 * Otherwise, outdated rows would be visible for a moment.
 */
function useFirstPageFetch(): boolean {
  const store = useStore();
  const organizationId = useSelector(organizationsSelectors.selectCurrentOrganizationId);
  useEffect(() => {
    if (organizationId && selectIsListOutdated(store.getState())) {
      store.dispatch(notificationsActions.onFetchNotifications(PAGE_SIZE, false, true));
    }
  }, [organizationId, store]);

  const [initialFetchCount] = useState(() => {
    const state = store.getState();
    return selectIsListOutdated(state) ? selectFetchCount(state) : null;
  });
  const isStarting = useSelector(selectFetchCount) === initialFetchCount;
  return useSelector(selectIsLoading) || isStarting;
}

const selectIsListOutdated = (state: RootState) =>
  requestSelectors.selectIsRequestRepeatable(state, getNotificationsRequest(state));
const selectFetchCount = (state: RootState) =>
  requestSelectors.selectRequestCount(state, getNotificationsRequest(state));
const selectHasResponse = (state: RootState) =>
  requestSelectors.selectRequestHasFinalResponse(state, getNotificationsRequest(state));
const selectIsLoading = (state: RootState) =>
  requestSelectors.selectRequestIsLoading(state, getNotificationsRequest(state));

const notificationsRefetchConfig = {
  action: notificationsActions.onFetchNotifications,
  paramsToInject: [
    { key: "limit", defaultValue: PAGE_SIZE },
    { key: "isArchived", defaultValue: false },
    { key: "force", defaultValue: true },
  ],
} as const;

const selectIsNextPageLoading = (state: RootState) =>
  selectIsLoading(state) &&
  asObject(requestSelectors.selectRequestData(state, getNotificationsRequest(state))).page !==
    undefined;

/**
 * Whether everything that determines the visible notifications is loaded, including the spaces and
 * conversations that the side menu fetches. Returns false after a failed request.
 */
const selectIsListDataLoaded = (state: RootState): boolean =>
  [
    "getUserNotifications" as const,
    organizationProjectsWithUnreadMessagesRequestType,
    fetchOrganizationProjectsRequestType,
  ].every((requestType) =>
    requestSelectors.selectRequestIsSuccess(state, {
      ...getNotificationsRequest(state),
      requestType,
    }),
  );
