import { render } from "@testing-library/react-native";
import { SettingsRowRight } from "./SettingsRowRight";

test("a row shows a count of 0", () => {
  const view = render(<SettingsRowRight title={0} />);
  expect(view.getByText("0")).toBeOnTheScreen();
});
