import { DeviceEventEmitter } from "react-native";
import { NavigationService } from "@/client/serviceContainer";
import { navigationSelectors } from "@/models/navigation/selectors";
import { openApp, openStack, takeTurn } from "../../test/openApp";

test("Android's Back button goes back, and the store records when it leaves a space", async () => {
  const { navigate } = NavigationService;
  const { store } = await openApp();
  const isLoaded = () => navigationSelectors.selectIsNavigationStateLoaded(store.getState());
  const pressBack = () => takeTurn(() => DeviceEventEmitter.emit("hardwareBackPress"));

  await takeTurn(
    () => navigate("project", { projectId: "p1" }),
    () => navigate("support"),
  );
  await pressBack();
  expect(openStack()).toBe("projectLoader project:p1");
  expect(isLoaded()).toBe(true);
  await pressBack();
  expect(openStack()).toBe("projectLoader");
  expect(isLoaded()).toBe(false);
});
