import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { PushNotificationsClient } from "@/client/serviceContainer";
import { appRegistration } from "@/components/app/appRegistration";
import { AppRoot } from "@/components/app/AppRoot";
import { pushMessages } from "@/platform/pushMessages";
import { renderListsWhileScrolling } from "@/platform/scrollingLists";
import { enableSpaceBarPresses } from "@/platform/spaceBar";
import { keepSplashScreen } from "@/platform/splashScreen";

keepSplashScreen();
renderListsWhileScrolling();
enableSpaceBarPresses();

// Register the view under two names: the native projects from Expo start a view called "main".
AppRegistry.registerComponent(appRegistration.name, () => AppRoot);
registerRootComponent(AppRoot);

// Subscribe here, outside of the views: a push message may start the app without rendering a view.
pushMessages?.onBackgroundMessage(PushNotificationsClient.subscribeBackgroundNotificationClick());
