import { act, renderHook } from "@testing-library/react-native";
import { doNothing } from "@/components/common/doNothing";
import { ChatItemType, type ChatItem } from "@/models/chat/messages/chatItems";
import { domainReducers } from "@/rootReducer";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { useListPosition } from "./useListPosition";

const createItems = (length: number): readonly ChatItem[] =>
  Array.from({ length }, (_item, timestamp) => ({
    id: `Line ${timestamp}`,
    type: ChatItemType.MESSAGE,
    timestamp,
  }));
const options = {
  objectId: "website",
  showsNewest: true,
  isLoaded: true,
  hold: undefined,
  onRelease: doNothing,
  onNearOldest: doNothing,
  onNearNewest: doNothing,
};

/** Renders a list of 100 lines on a screen that is 800 points high. */
function startList() {
  jest.useFakeTimers();
  const store = createStore(domainReducers, function* () {});
  const { result, rerender } = renderHook(
    (items: readonly ChatItem[]) => useListPosition({ ...options, items }),
    {
      initialProps: createItems(100),
      wrapper: ({ children }) => <StoreProvider store={store}>{children}</StoreProvider>,
    },
  );
  const drawn = () =>
    result.current.shown.rows.flatMap(({ item, emptyHeight }) => (emptyHeight ? [] : item.id));
  /** The device reports the heights of all rendered rows, and then its new scroll offset. */
  const layOut = (rowHeight: number, offset: number) =>
    act(() => {
      drawn().forEach((id) => result.current.onRowLayout(id, rowHeight));
      result.current.onScroll(offset);
      jest.runAllTimers();
    });
  act(() => result.current.onHeight(800));
  layOut(50, 0);
  return { result, rerender, drawn, layOut };
}

test("keeps rendering the visible messages when the user folds the device", () => {
  const { drawn, layOut } = startList();
  layOut(50, 2500);
  layOut(100, 4150); // 33 rows below these messages are rendered, and each is now 50 points higher
  expect(drawn()).toContain("Line 49");
});

test("keeps rendering the visible messages when many new messages arrive during a scroll", () => {
  const { result, rerender, drawn, layOut } = startList();
  layOut(50, 1000);
  rerender(createItems(200));
  act(() => result.current.onScroll(990)); // measured before the new messages are rendered
  expect(drawn()).toContain("Line 79");
});
