import { act, renderHook } from "@testing-library/react-native";
import { useProgressiveList } from "./useProgressiveList";

const list = (containerId: string, length: number) => ({
  containerId,
  items: Array.from({ length }, (_, place) => `${containerId}${place + 1}`),
});

// `lastItems` names the last item of each render. "+" means that the list has more items. A comma
// marks a change of the list.
test.each([
  { name: "an empty list", first: list("a", 0), lastItems: "-" },
  { name: "a long list", first: list("a", 25), lastItems: "a1+ a11+ a21+ a25" },
  {
    name: "a list after small changes",
    first: list("a", 2),
    changes: [list("a", 12), list("a", 11)],
    lastItems: "a1+ a2, a2+ a12, a12 a11",
  },
  {
    name: "a list after large changes",
    first: list("a", 2),
    changes: [list("a", 25), list("a", 3)],
    lastItems: "a1+ a2, a2+ a12+ a22+ a25, a25 a3",
  },
  {
    name: "the list of another workspace",
    first: list("a", 2),
    changes: [list("b", 25)],
    lastItems: "a1+ a2, a2+ b12+ b22+ b25",
  },
])("renders the items of a list in several steps: $name", ({ first, changes = [], lastItems }) => {
  jest.useFakeTimers();
  let recorded = "";
  const useRecordedList = ({ items, containerId }: typeof first) => {
    const { slicedItemIds, hasMore } = useProgressiveList(items, containerId, 10);
    recorded += `${slicedItemIds.at(-1) ?? "-"}${hasMore ? "+" : ""} `;
  };
  const settle = () => {
    for (let turn = 0; turn < 5; turn++) act(() => jest.advanceTimersByTime(0));
  };
  const { rerender } = renderHook(useRecordedList, { initialProps: first });
  settle();
  for (const changed of changes) {
    recorded = `${recorded.trim()}, `;
    rerender(changed);
    settle();
  }
  expect(recorded.trim()).toBe(lastItems);
});
