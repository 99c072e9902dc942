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

// The native projects that Expo makes ask for "main", under which this registers the view as well.
AppRegistry.registerComponent(appRegistration.name, () => AppRoot);
registerRootComponent(AppRoot);

// Here, because the phone also starts the app for a message alone, without any view.
pushMessages?.onBackgroundMessage(PushNotificationsClient.subscribeBackgroundNotificationClick());
