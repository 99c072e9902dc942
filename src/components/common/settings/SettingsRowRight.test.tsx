/*
 * Guards the case where a numeric zero must still appear as text.
 */
import { render } from "@testing-library/react-native";
import { SettingsRowRight } from "./SettingsRowRight";

test("shows the value 0 in a settings row", () => {
  const view = render(<SettingsRowRight title={0} />);
  expect(view.getByText("0")).toBeOnTheScreen();
});
