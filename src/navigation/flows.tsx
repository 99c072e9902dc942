import { Dimensions } from "react-native";
import { Routes } from "@/client/routes";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { LeftMenu } from "@/components/leftMenu/LeftMenu";
import { i18n } from "@/i18n/i18nSetup";
import { useIsDrawerInSight } from "@/platform/drawerSight";
import {
  createDrawerNavigator,
  createNativeStackNavigator,
  useDrawerStatus,
  type DrawerNavigationOptions,
  type NativeStackNavigationOptions,
} from "@/platform/navigators";
import { Pane } from "@/platform/pane";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { RestWhileHidden } from "@/store/views";
import { RouteView } from "./RouteView";
import { authRoutes, mainRoutes, type RouteRow } from "./routeTable";
import { ScreenStatusBar } from "./ScreenStatusBar";

const Stack = createNativeStackNavigator();
const Drawer = createDrawerNavigator();

const stackOptions: NativeStackNavigationOptions = {
  animation: "none",
  contentStyle: { backgroundColor: colors.whiteTwoColor },
  headerStyle: { backgroundColor: colors.darkTwoColor },
  headerTintColor: colors.whiteTwoColor,
  headerTitleStyle: {
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.largeFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  headerTitleAlign: getPlatformSpecificModule("center", "left"),
  headerBackTitle: i18n.t("Back"),
  headerBackButtonDisplayMode: "minimal",
  headerBackButtonMenuEnabled: false,
};

const headerOptions = (
  { title, left, right }: RouteRow,
  params: object | undefined,
): NativeStackNavigationOptions => ({
  headerShown: title !== undefined,
  ...(title && {
    headerTitle:
      typeof title === "string" ? i18n.t(title) : () => <RouteView view={title} params={params} />,
  }),
  ...(left && { headerLeft: () => <RouteView view={left} /> }),
  ...(right && { headerRight: () => <RouteView view={right} params={params} /> }),
});

const drawScreens = (rows: object) =>
  // Each row has its own params. The navigation service takes no others for it.
  Object.entries(rows as Readonly<Record<string, RouteRow>>).map(([name, row]) => (
    <Stack.Screen key={name} name={name} options={({ route }) => headerOptions(row, route.params)}>
      {({ route }) => (
        <>
          <ScreenStatusBar hasHeader={row.title !== undefined} />
          <RouteView view={row.screen} params={route.params} />
        </>
      )}
    </Stack.Screen>
  ));

const authScreens = drawScreens(authRoutes);
const mainScreens = drawScreens(mainRoutes);

export const AuthFlow = () => (
  <Stack.Navigator screenOptions={stackOptions}>{authScreens}</Stack.Navigator>
);

const MainFlowStack = () => (
  <Stack.Navigator
    screenOptions={stackOptions}
    // What changes the focus also closes the drawer around the stack.
    UNSTABLE_router={(router) => ({
      shouldActionChangeFocus: (action) =>
        action.type === "RESET" || router.shouldActionChangeFocus(action),
    })}
  >
    {mainScreens}
  </Stack.Navigator>
);

/** Stays mounted while it is closed, but out of reach for a keyboard or screen reader. */
const DrawerContent = () => (
  <Pane isOnTop={useDrawerStatus() === "open"} style={{ flex: 1 }}>
    <RestWhileHidden isHidden={!useIsDrawerInSight()}>
      <LeftMenu />
    </RestWhileHidden>
  </Pane>
);

const drawerOptions: DrawerNavigationOptions = {
  headerShown: false,
  drawerType: "front",
  drawerStyle: {
    // Measured once: it stays the same when the phone is turned.
    width: Math.round(0.85 * Dimensions.get("window").width),
    backgroundColor: colors.darkTwoColor,
  },
};

export const MainFlowDrawer = () => (
  <Drawer.Navigator screenOptions={drawerOptions} drawerContent={() => <DrawerContent />}>
    <Drawer.Screen name={Routes.MAIN_FLOW_STACK} component={MainFlowStack} />
  </Drawer.Navigator>
);
