import { act, renderHook } from "@testing-library/react-native";
import { EntityType } from "@/client/entityEnums";
import { messagesActions } from "@/models/chat/messages/actions";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { paginationActions } from "@/store/pagination/actions";
import { requestActions } from "@/store/requests/actions";
import { StoreProvider } from "@/store/views";
import { annaSignedInActions } from "../../../../test/startActions";
import { useMessageFetch } from "./useMessageFetch";

const objectId = "website";
const fetchSucceededActions = [
  requestActions.onSetRequestStatus("initiallyFetchChatItems", objectId, "LOADING"),
  requestActions.onSetRequestStatus("initiallyFetchChatItems", objectId, "SUCCESS"),
  paginationActions.onSetPageLastNext("getMessageBoard", objectId, null),
];
const clearPagesAction = paginationActions.onClearState();

test("fetches a chat again each time its data is cleared, even twice in a row", () => {
  jest.useFakeTimers();
  let fetches = 0;
  const App: typeof domainReducers.App = (state, action) => {
    if (action.type === messagesActions.onFetchMessageBoardIfDidNotFetchAlready.type) fetches++;
    return domainReducers.App(state, action);
  };
  const store = createStore({ ...domainReducers, App }, function* () {});
  renderHook(() => useMessageFetch({ objectId, objectType: EntityType.PROJECT_DATA }, 20), {
    wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
  });
  const fetchesAfter = (...news: Parameters<typeof store.dispatch>[0][]) => {
    act(() => {
      news.forEach(store.dispatch);
      jest.advanceTimersByTime(200);
    });
    return fetches;
  };
  expect(fetchesAfter(...annaSignedInActions, ...fetchSucceededActions)).toBe(1);
  expect(fetchesAfter(clearPagesAction)).toBe(2);
  expect(fetchesAfter(...fetchSucceededActions, clearPagesAction)).toBe(3);
});
