import { fireEvent, screen } from "@testing-library/react-native";
import { NativeModules } from "react-native";
import { NavigationService } from "@/client/serviceContainer";
import { renderApp, runSteps } from "../../test/renderApp";
import { appStartedActions } from "../../test/startActions";

const setStatusBarStyle = jest.spyOn(NativeModules["StatusBarManager"], "setStyle");

test("the status bar's text is light on dark headers, and dark on white screens", async () => {
  const { tell } = await renderApp();
  await runSteps(() => NavigationService.navigate("project", { projectId: "website" }));
  const splash = setStatusBarStyle.mock.lastCall?.[0];
  await tell(...appStartedActions);
  const space = setStatusBarStyle.mock.lastCall?.[0];
  await runSteps(() => NavigationService.onToggleDrawer());
  await runSteps(() =>
    fireEvent.press(screen.getByText("SPACES", { includeHiddenElements: true })),
  );
  const modal = setStatusBarStyle.mock.lastCall?.[0];
  expect({ splash, space, modal }).toEqual({
    splash: "dark-content",
    space: "light-content",
    modal: "dark-content",
  });
});
