import { Routes } from "@/client/routes";
import { colors } from "@/components/common/tokens/colors";
import { LeftMenu } from "@/components/leftMenu/LeftMenu";
import { CoverableView } from "@/platform/coverableView";
import { useIsDrawerVisible } from "@/platform/drawerSight";
import {
  createDrawerNavigator,
  getFocusedRouteNameFromRoute,
  useDrawerStatus,
  type DrawerNavigationOptions,
} from "@/platform/navigators";
import { PauseWhileHidden } from "@/store/views";
import { mainRoutes } from "./routeTable";
import { renderStackScreens, Stack, stackOptions } from "./stack";

const Drawer = createDrawerNavigator();
const screens = renderStackScreens(mainRoutes);

const MainFlowStack = () => (
  <Stack.Navigator
    screenOptions={stackOptions}
    // Make a reset count as a change of screens, so that it also closes the side menu.
    UNSTABLE_router={(router) => ({
      shouldActionChangeFocus: (action) =>
        action.type === "RESET" || router.shouldActionChangeFocus(action),
    })}
  >
    {screens}
  </Stack.Navigator>
);

/** Keeps the closed side menu mounted, but out of reach of keyboards and screen readers. */
const DrawerContent = () => (
  <CoverableView isOnTop={useDrawerStatus() === "open"} style={{ flex: 1 }}>
    <PauseWhileHidden isHidden={!useIsDrawerVisible()}>
      <LeftMenu />
    </PauseWhileHidden>
  </CoverableView>
);

const menuWidth = "85%";

const drawerOptions: DrawerNavigationOptions = {
  headerShown: false,
  drawerType: "front",
  drawerStyle: { width: menuWidth, backgroundColor: colors.darkTwoColor },
  // On iOS, the screen reader taps the center of the overlay to close the menu. Without this
  // padding, the menu would cover the center, and would receive the tap.
  overlayStyle: { paddingLeft: menuWidth },
};

const routesWithMenu = Object.entries(mainRoutes).flatMap(([name, { left }]) => (left ? name : []));

export const MainFlowDrawer = () => (
  <Drawer.Navigator
    screenOptions={({ route }) => ({
      ...drawerOptions,
      // On screens without a menu button, a swipe from the edge goes back instead.
      swipeEnabled: routesWithMenu.includes(getFocusedRouteNameFromRoute(route) ?? ""),
    })}
    drawerContent={() => <DrawerContent />}
  >
    <Drawer.Screen name={Routes.MAIN_FLOW_STACK} component={MainFlowStack} />
  </Drawer.Navigator>
);
