import { NavigationService } from "@/client/serviceContainer";
import { navigationSelectors } from "@/models/navigation/selectors";
import { appVersion } from "@/platform/appVersion";
import { deviceStorage } from "@/platform/deviceStorage";
import { isMenuOpen, openApp, openStack, takeTurn } from "../../test/openApp";

const KEY = `navigationState_appVersion_${appVersion}`;

test("the next start opens the same screens, with the side menu closed", async () => {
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
  { name: "no text of a state", saved: "{", isRead: false },
  { name: "a state without routes", saved: {} },
  { name: "routes that are no list", saved: inMainFlow({ routes: {} }) },
  { name: "no routes", saved: inMainFlow({ routes: [] }) },
  { name: "an unknown route", saved: inMainFlow({ routes: [{ name: "constructor" }] }) },
  {
    name: "params that are none",
    saved: inMainFlow({ routes: [{ name: "project", params: "p1" }] }),
  },
  {
    name: "routes of both flows",
    saved: inMainFlow({ routes: [{ name: "support" }, { name: "signUp" }] }),
  },
])("$name counts as nothing saved", async ({ saved, isRead = true }) => {
  await deviceStorage.setItem(KEY, typeof saved === "string" ? saved : JSON.stringify(saved));
  const { store } = await openApp();
  expect(openStack()).toBe("signIn");
  expect(navigationSelectors.selectIsNavigationStateLoaded(store.getState())).toBe(isRead);
});
