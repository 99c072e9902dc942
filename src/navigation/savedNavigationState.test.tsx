import { NavigationService } from "@/client/serviceContainer";
import { navigationSelectors } from "@/models/navigation/selectors";
import { appVersion } from "@/platform/appVersion";
import { deviceStorage } from "@/platform/deviceStorage";
import { isMenuOpen, renderApp, getOpenStack, runSteps } from "../../test/renderApp";

const NAVIGATION_STATE_STORAGE_KEY = `navigationState_appVersion_${appVersion}`;

test("a restart opens the same screens, with the side menu closed", async () => {
  const { navigate, onToggleDrawer } = NavigationService;
  const { close } = await renderApp();
  await runSteps(
    () => navigate("project", { projectId: "p1" }),
    () => navigate("cardDetails", { taskId: "t1", openCardComments: true }),
    onToggleDrawer,
  );
  expect(isMenuOpen()).toBe(true);
  close();

  await renderApp();
  expect(getOpenStack()).toBe("projectLoader project:p1 cardDetails:t1:true");
  expect(isMenuOpen()).toBe(false);
});

const createMainFlowState = (stack: unknown) => {
  const drawer = { index: 0, routes: [{ name: "mainFlowStack", state: stack }] };
  return { index: 1, routes: [{ name: "authFlow" }, { name: "mainFlowDrawer", state: drawer }] };
};

test.each([
  { name: "invalid JSON", saved: "{", isRead: false },
  { name: "a state without routes", saved: {} },
  { name: "a state whose routes are not a list", saved: createMainFlowState({ routes: {} }) },
  { name: "an empty list of routes", saved: createMainFlowState({ routes: [] }) },
  { name: "an unknown route", saved: createMainFlowState({ routes: [{ name: "constructor" }] }) },
  {
    name: "a route with invalid parameters",
    saved: createMainFlowState({ routes: [{ name: "project", params: "p1" }] }),
  },
  {
    name: "a stack with screens for signed-in and signed-out users",
    saved: createMainFlowState({ routes: [{ name: "support" }, { name: "signUp" }] }),
  },
])("opens the sign-in screen when the saved state is $name", async ({ saved, isRead = true }) => {
  await deviceStorage.setItem(
    NAVIGATION_STATE_STORAGE_KEY,
    typeof saved === "string" ? saved : JSON.stringify(saved),
  );
  const { store } = await renderApp();
  expect(getOpenStack()).toBe("signIn");
  expect(navigationSelectors.selectIsNavigationStateLoaded(store.getState())).toBe(isRead);
});
