import { DeviceEventEmitter } from "react-native";
import { NavigationService } from "@/client/serviceContainer";
import { navigationSelectors } from "@/models/navigation/selectors";
import { renderApp, getOpenStack, runSteps } from "../../test/renderApp";

test("the navigation state counts as not loaded after the Back button closes a space", async () => {
  const { navigate } = NavigationService;
  const { store } = await renderApp();
  const isLoaded = () => navigationSelectors.selectIsNavigationStateLoaded(store.getState());
  const pressBack = () => runSteps(() => DeviceEventEmitter.emit("hardwareBackPress"));

  await runSteps(
    () => navigate("project", { projectId: "p1" }),
    () => navigate("support"),
  );
  await pressBack();
  expect(getOpenStack()).toBe("projectLoader project:p1");
  expect(isLoaded()).toBe(true);
  await pressBack();
  expect(getOpenStack()).toBe("projectLoader");
  expect(isLoaded()).toBe(false);
});
