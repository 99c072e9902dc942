import { screen } from "@testing-library/react-native";
import { setReportContext } from "@/client/reportError";
import { Text } from "@/components/common/Text";
import { loadNavigationState, saveNavigationState } from "@/navigation/savedNavigationState";
import { appActions } from "@/store/app/actions";
import { createActionResult } from "@/store/results/createActionResult";
import { renderWithState } from "../../../test/renderWithState";
import { until } from "../../../test/until";
import { ErrorBoundary } from "./ErrorBoundary";

const captureException = jest.fn();
setReportContext({ client: { init() {}, captureException } });

const page = "Houston, we have a problem!";

test("reports the error of a view, and does not reopen the view after a restart", async () => {
  jest.spyOn(console, "error").mockImplementation();
  await saveNavigationState({ routes: [{ name: "support" }] });
  const Broken = () => {
    throw new Error("Broken");
  };
  renderWithState(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  );
  screen.getByText(page);
  await until(() => captureException.mock.calls.length > 0);
  expect(captureException.mock.calls).toEqual([
    [
      new Error("Broken"),
      expect.anything(),
      expect.objectContaining({ extra: { componentStack: expect.stringContaining("Broken") } }),
    ],
  ]);
  expect(await loadNavigationState()).toBeNull();
});

test("shows the error page when the app fails to start", () => {
  const failure = createActionResult({ isOk: false, code: "onInitFailure" });
  renderWithState(
    <ErrorBoundary>
      <Text>Space</Text>
    </ErrorBoundary>,
    [appActions.onInitFailure(failure)],
  );
  screen.getByText(page);
  expect(screen.queryByText("Space")).toBeNull();
});
