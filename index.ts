import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { PushNotificationsClient } from "@/client/serviceContainer";
import { appRegistration } from "@/components/app/appRegistration";
import { AppRoot } from "@/components/app/AppRoot";
import { pushMessages } from "@/platform/pushMessages";
import { keepListsDrawn } from "@/platform/scrollingLists";
import { pressBySpaceBar } from "@/platform/spaceBar";
import { keepSplashScreen } from "@/platform/splashScreen";

keepSplashScreen();
keepListsDrawn();
pressBySpaceBar();

// Register the view under two names: the native projects from Expo start a view called "main".
AppRegistry.registerComponent(appRegistration.name, () => AppRoot);
registerRootComponent(AppRoot);

// Subscribe here, outside of the views: a push message may start the app without rendering a view.
pushMessages?.onBackgroundMessage(PushNotificationsClient.subscribeBackgroundNotificationClick());
