import * as library from "@react-navigation/native";

export {
  createDrawerNavigator,
  useDrawerStatus,
  type DrawerNavigationOptions,
} from "@react-navigation/drawer";
export {
  createNavigatorFactory,
  getFocusedRouteNameFromRoute,
  NavigationContainer,
  useIsFocused,
  useNavigation,
  useNavigationBuilder,
  useRoute,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Router,
  type TabNavigationState,
} from "@react-navigation/native";
export {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from "@react-navigation/native-stack";

type RouterFactoryForAnyAction<Create> = Create extends (options: infer Options) => {
  getInitialState(config: library.RouterConfigOptions): infer State extends library.NavigationState;
}
  ? (options: Options) => library.Router<State, library.NavigationAction>
  : never;

// With `exactOptionalPropertyTypes`, the library's routers don't match its own types.
export const DrawerRouter = library.DrawerRouter as RouterFactoryForAnyAction<
  typeof library.DrawerRouter
>;
export const StackRouter = library.StackRouter as RouterFactoryForAnyAction<
  typeof library.StackRouter
>;
export const TabRouter = library.TabRouter as RouterFactoryForAnyAction<typeof library.TabRouter>;
