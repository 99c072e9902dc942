import { registerRootComponent } from "expo";
import { PushNotificationsClient } from "./src/client/serviceContainer";
import { Root } from "./src/components/app/Root";
import { pushMessages } from "./src/platform/pushMessages";

registerRootComponent(Root);

// Here, because the phone also starts the app for a message alone, without any view.
pushMessages?.onBackgroundMessage(PushNotificationsClient.subscribeBackgroundNotificationClick());
