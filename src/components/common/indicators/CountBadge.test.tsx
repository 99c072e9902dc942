import { render } from "@testing-library/react-native";
import { CountBadge } from "./CountBadge";

test.each([
  { count: 9, text: "9", fontSize: 14 },
  { count: 10, text: "10", fontSize: 10 },
  { count: 100, text: "100", fontSize: 10 },
  { count: 101, text: "99+", fontSize: 10 },
])("a badge shows the count $count as $text", ({ count, text, fontSize }) => {
  const view = render(<CountBadge count={count} />);
  expect(view.getByText(text)).toHaveStyle({ fontSize });
});

test.each([0, -3])("renders no badge for the count %s", (count) => {
  expect(render(<CountBadge count={count} />).toJSON()).toBeNull();
});
