import { act, renderHook } from "@testing-library/react-native";
import { doNothing } from "@/components/common/doNothing";
import { ChatItemType } from "@/models/chat/messages/chatItems";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { useListPosition } from "./useListPosition";

const items = Array.from({ length: 100 }, (_item, timestamp) => ({
  id: `Line ${timestamp}`,
  type: ChatItemType.MESSAGE,
  timestamp,
}));
const options = {
  objectId: "website",
  items,
  showsNewest: true,
  isLoaded: true,
  hold: undefined,
  onRelease: doNothing,
  onNearOldest: doNothing,
  onNearNewest: doNothing,
};

test("a phone that is folded goes on drawing the messages that one reads", () => {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  const { result } = renderHook(() => useListPosition(options), {
    wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
  });
  const drawn = () =>
    result.current.shown.rows.flatMap(({ item, emptyHeight }) => (emptyHeight ? [] : item.id));
  /** The phone tells of all heights, and then at once how far up its list now stands. */
  const layOut = (rowHeight: number, offset: number) =>
    act(() => {
      drawn().forEach((id) => result.current.onRowLayout(id, rowHeight));
      result.current.onScroll(offset);
      jest.runAllTimers();
    });
  act(() => result.current.onHeight(800));
  layOut(50, 0);
  layOut(50, 2500);
  layOut(100, 4150); // of the rows below, 33 are drawn, and each has grown by 50
  expect(drawn()).toContain("Line 49");
});
