import { act, fireEvent, screen } from "@testing-library/react-native";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { metrics } from "@/components/common/tokens/metrics";
import { renderWithState } from "../../../../test/renderWithState";
import { WorkspaceManagementScreen } from "./WorkspaceManagementScreen";

test("enables the button for a new workspace only after a name is entered", () => {
  jest.useFakeTimers();
  renderWithState(
    <OverlayHost>
      <WorkspaceManagementScreen />
    </OverlayHost>,
  );
  const press = (name: string) => {
    fireEvent.press(screen.getByRole("button", { name }));
    act(() => jest.advanceTimersByTime(2 * metrics.modalTransitionDuration));
  };
  const type = (name: string) =>
    fireEvent.changeText(screen.getByLabelText("Workspace name:"), name);
  const submit = () => screen.getByRole("button", { name: "Create workspace" });

  press("Add a new workspace...");
  expect(submit()).toBeDisabled();
  type(" ");
  expect(submit()).toBeEnabled();
  type("");
  expect(submit()).toBeDisabled();

  type("Bakery");
  press("Close");
  press("Add a new workspace...");
  expect(submit()).toBeDisabled();
});
