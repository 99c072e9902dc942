import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@/platform/navigators";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import type { RouteRow } from "./routeTable";
import { RouteView } from "./RouteView";
import { ScreenStatusBar } from "./ScreenStatusBar";

export const Stack = createNativeStackNavigator();

export const stackOptions: NativeStackNavigationOptions = {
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
  // Since iOS 26, header buttons have a glass background, and a swipe anywhere on a screen goes
  // back. Turn both off: the swipe would close a screen with the text that the user is typing.
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
  fullScreenGestureEnabled: false,
};

const headerOptions = (
  { title, left, right }: RouteRow,
  params: object | undefined,
): NativeStackNavigationOptions => ({
  headerShown: title !== undefined,
  // Don't let users swipe back to the loader screen, which is below screens with a menu button.
  gestureEnabled: !left,
  ...(title && {
    headerTitle:
      typeof title === "string" ? i18n.t(title) : () => <RouteView view={title} params={params} />,
  }),
  ...(left && { headerLeft: () => <RouteView view={left} /> }),
  ...(right && { headerRight: () => <RouteView view={right} params={params} /> }),
});

export const renderStackScreens = (rows: object) =>
  // `NavigationService` makes sure that each route gets the right parameters.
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
