import { act, render } from "@testing-library/react-native";
import type { Ids } from "@/store/lists";
import { withDynamicItems } from "./withDynamicItems";

test("renders the first card before the others after a switch to another list", () => {
  jest.useFakeTimers();
  const rendered: string[] = [];
  const List = withDynamicItems({ itemIdsKey: "taskIds", containerKey: "listId", stepSize: 2 })(({
    taskIds,
  }: {
    readonly listId: string;
    readonly taskIds: Ids;
  }) => {
    rendered.push(taskIds.join(""));
    return null;
  });
  const settle = () => {
    for (let turn = 0; turn < 3; turn++) act(() => jest.advanceTimersByTime(0));
  };
  const view = render(<List listId="first" taskIds={["a", "b", "c", "d"]} />);
  settle();
  view.rerender(<List listId="second" taskIds={["e", "f"]} />);
  settle();
  expect(rendered).toEqual(["a", "abc", "abcd", "e", "ef"]);
});
