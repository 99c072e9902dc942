import { act, render, screen } from "@testing-library/react-native";
import { notificationsActions } from "@/models/notifications/actions";
import {
  fetchOrganizationProjectsRequestType,
  organizationProjectsWithUnreadMessagesRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { createStore } from "@/store/createStore";
import { paginationActions } from "@/store/pagination/actions";
import { requestActions } from "@/store/requests/actions";
import type { RequestStatus } from "@/store/requests/requestEnums";
import type { RequestType } from "@/store/requests/requestType";
import { StoreProvider } from "@/store/views";
import { NotificationsCenterScreen } from "./NotificationsCenterScreen";

const createStatusAction = (requestType: RequestType, status: RequestStatus, data?: object) =>
  requestActions.onSetRequestStatus(requestType, "acme", status, { data });
const createPageStatusAction = (status: RequestStatus, page?: string) =>
  createStatusAction("getUserNotifications", status, { page });
const createNextPageAction = (page: string) =>
  paginationActions.onSetPageLastNext("getUserNotifications", "acme", page);

test("fetches more notifications while the list is short, but not after a failure", () => {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  store.dispatch(organizationsActions.onSetCurrentOrganizationId("acme"));
  const dispatch = jest.spyOn(store, "dispatch");
  const fetchesAfter = (...news: readonly AnyAction[]) => {
    news.forEach(store.dispatch);
    act(() => jest.advanceTimersByTime(200));
    return dispatch.mock.calls
      .splice(0)
      .map(([action]) => action)
      .filter(({ type }) => type === notificationsActions.onFetchNotifications.type);
  };
  render(
    <StoreProvider store={store}>
      <NotificationsCenterScreen />
    </StoreProvider>,
  );

  expect(fetchesAfter()).toEqual([notificationsActions.onFetchNotifications(20, false, true)]);
  screen.getByRole("progressbar");
  expect(fetchesAfter(createPageStatusAction("LOADING"))).toEqual([]);
  expect(fetchesAfter(createPageStatusAction("FAILURE"))).toEqual([]);
  // The loader stays, because the first page will be fetched again.
  screen.getByRole("progressbar");
  expect(fetchesAfter(createNextPageAction("2"), createPageStatusAction("SUCCESS"))).toEqual([]);
  expect(
    fetchesAfter(
      createStatusAction(organizationProjectsWithUnreadMessagesRequestType, "SUCCESS"),
      createStatusAction(fetchOrganizationProjectsRequestType, "SUCCESS"),
    ),
  ).toEqual([notificationsActions.onFetchNotifications(20)]);
  expect(fetchesAfter(createPageStatusAction("LOADING", "2"))).toEqual([]);
  screen.getByText("Loading more notifications...");
  expect(fetchesAfter(createPageStatusAction("FAILURE", "2"))).toEqual([]);
});
