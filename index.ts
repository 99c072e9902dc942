import { registerRootComponent } from "expo";
import { reportError } from "./src/client/reportError";
import { PushNotificationsClient } from "./src/client/serviceContainer";
import { Root } from "./src/components/app/Root";
import { loadFonts } from "./src/platform/fonts";
import { pushMessages } from "./src/platform/pushMessages";

loadFonts().catch(reportError);
registerRootComponent(Root);

// Here, because the phone also starts the app for a message alone, without any view.
pushMessages?.onBackgroundMessage(PushNotificationsClient.subscribeBackgroundNotificationClick());
