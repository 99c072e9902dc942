import { fireEvent, screen } from "@testing-library/react-native";
import { NativeModules } from "react-native";
import { NavigationService } from "@/client/serviceContainer";
import { openApp, takeTurn } from "../../test/openApp";
import { appHasStarted } from "../../test/start";

const setStyle = jest.spyOn(NativeModules["StatusBarManager"], "setStyle");

test("the status bar's text is light on dark headers, and dark on white screens", async () => {
  const { tell } = await openApp();
  await takeTurn(() => NavigationService.navigate("project", { projectId: "website" }));
  const splash = setStyle.mock.lastCall?.[0];
  await tell(...appHasStarted);
  const space = setStyle.mock.lastCall?.[0];
  await takeTurn(() => NavigationService.onToggleDrawer());
  await takeTurn(() =>
    fireEvent.press(screen.getByText("SPACES", { includeHiddenElements: true })),
  );
  const modal = setStyle.mock.lastCall?.[0];
  expect({ splash, space, modal }).toEqual({
    splash: "dark-content",
    space: "light-content",
    modal: "dark-content",
  });
});
