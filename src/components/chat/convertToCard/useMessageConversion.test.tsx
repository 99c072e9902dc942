import { act, renderHook } from "@testing-library/react-native";
import { listsActions } from "@/models/cards/lists/actions";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { appStartedActions, websiteBoardAction } from "../../../../test/startActions";
import { useMessageConversion } from "./useMessageConversion";

test("keeps the selected list when another user adds a list before it", () => {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  appStartedActions.forEach(store.dispatch);
  const { result } = renderHook(() => useMessageConversion({ projectId: "website" }), {
    wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
  });
  const offeredAfter = (news: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(news);
    act(() => jest.advanceTimersByTime(200));
    return { first: result.current.lists[0]?.value, offered: result.current.listId };
  };
  expect(offeredAfter(websiteBoardAction)).toEqual({ first: "todo", offered: "todo" });
  const ideas = { id: "ideas", projectId: "website", order: -1 };
  expect(offeredAfter(listsActions.onCreateListData(ideas))).toEqual({
    first: "ideas",
    offered: "todo",
  });
  const archived = { id: "todo", isArchived: true };
  expect(offeredAfter(listsActions.onUpdateListData(archived))).toEqual({
    first: "ideas",
    offered: "ideas",
  });
});
