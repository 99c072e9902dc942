import { NavigationService } from "@/client/serviceContainer";
import { navigationSelectors } from "@/models/navigation/selectors";
import { appVersion } from "@/platform/appVersion";
import { deviceStorage } from "@/platform/deviceStorage";
import { isMenuOpen, openApp, openStack, takeTurn } from "../../test/openApp";

const KEY = `navigationState_appVersion_${appVersion}`;

test("a restart opens the same screens, with the side menu closed", async () => {
  const { navigate, onToggleDrawer } = NavigationService;
  const { close } = await openApp();
  await takeTurn(
    () => navigate("project", { projectId: "p1" }),
    () => navigate("cardDetails", { taskId: "t1", openCardComments: true }),
    onToggleDrawer,
  );
  expect(isMenuOpen()).toBe(true);
  close();

  await openApp();
  expect(openStack()).toBe("projectLoader project:p1 cardDetails:t1:true");
  expect(isMenuOpen()).toBe(false);
});

const inMainFlow = (stack: unknown) => {
  const drawer = { index: 0, routes: [{ name: "mainFlowStack", state: stack }] };
  return { index: 1, routes: [{ name: "authFlow" }, { name: "mainFlowDrawer", state: drawer }] };
};

test.each([
  { name: "invalid JSON", saved: "{", isRead: false },
  { name: "a state without routes", saved: {} },
  { name: "a state whose routes are not a list", saved: inMainFlow({ routes: {} }) },
  { name: "an empty list of routes", saved: inMainFlow({ routes: [] }) },
  { name: "an unknown route", saved: inMainFlow({ routes: [{ name: "constructor" }] }) },
  {
    name: "a route with invalid parameters",
    saved: inMainFlow({ routes: [{ name: "project", params: "p1" }] }),
  },
  {
    name: "a stack with screens for signed-in and signed-out users",
    saved: inMainFlow({ routes: [{ name: "support" }, { name: "signUp" }] }),
  },
])("opens the sign-in screen when the saved state is $name", async ({ saved, isRead = true }) => {
  await deviceStorage.setItem(KEY, typeof saved === "string" ? saved : JSON.stringify(saved));
  const { store } = await openApp();
  expect(openStack()).toBe("signIn");
  expect(navigationSelectors.selectIsNavigationStateLoaded(store.getState())).toBe(isRead);
});
