import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { PushNotificationsClient } from "./src/client/serviceContainer";
import { appRegistration } from "./src/components/app/appRegistration";
import { AppRoot } from "./src/components/app/AppRoot";
import { pushMessages } from "./src/platform/pushMessages";
import { keepSplashScreen } from "./src/platform/splashScreen";

keepSplashScreen();

// The native projects that Expo makes ask for "main", under which this registers the view as well.
AppRegistry.registerComponent(appRegistration.name, () => AppRoot);
registerRootComponent(AppRoot);

// Here, because the phone also starts the app for a message alone, without any view.
pushMessages?.onBackgroundMessage(PushNotificationsClient.subscribeBackgroundNotificationClick());
