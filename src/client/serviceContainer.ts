import { getDeviceType } from "@/platform/platformInfo";
import { ActivityFeed as ActivityFeedClass } from "./ActivityFeed";
import { AppEventType } from "./appEnums";
import { AppEventEmitter as AppEventEmitterClass } from "./AppEventEmitter";
import { promiseOf } from "./Callback";
import { chooseConfig } from "./Config";
import { FileUpload as FileUploadClass } from "./FileUpload";
import { createGoogleApiClient } from "./GoogleApiClient";
import { HttpAgent } from "./HttpAgent";
import { isDevelopment } from "./isDevelopment";
import { createLocalStorage, CURRENT_ORGANIZATION_KEY } from "./localStorage";
import { LocalStorageQueue } from "./LocalStorageQueue";
import { NavigationService as NavigationServiceClass } from "./NavigationService";
import { createPushNotificationsClient } from "./PushNotificationsClient";
import { ReconnectHandler as ReconnectHandlerClass } from "./ReconnectHandler";
import { setReportContext, reportError } from "./reportError";
import { createSentryClient } from "./SentryClient";
import { SignOut as SignOutClass } from "./SignOut";
import { UserComClient } from "./UserComClient";
import { UserContext } from "./UserContext";
import { UserTracker as UserTrackerClass, type UsageEvent } from "./UserTracker";
import { VendaroClient as VendaroClientClass } from "./VendaroClient";

// Creates the objects that the whole app shares, such as the client for the service. Always import
// them from here. The order matters, because some objects need the ones above them.

export const Config = chooseConfig();

const httpAgent = new HttpAgent({ baseUrl: Config.restApiUri });

export const localStorage = createLocalStorage();

const usageQueue = new LocalStorageQueue<UsageEvent>(localStorage);

export const GoogleApiClient = createGoogleApiClient(Config);
GoogleApiClient.init().catch(reportError);

export const SentryClient = createSentryClient(Config);
if (!isDevelopment) SentryClient.init();
setReportContext({ client: SentryClient });

export const VendaroClient = new VendaroClientClass(
  { restApi: { endpoint: Config.restApiUri } },
  new UserContext(),
);

export const FileUpload = new FileUploadClass(VendaroClient);

export const ActivityFeed = new ActivityFeedClass({
  url: Config.activityFeedUri,
  deviceType: getDeviceType(),
});

export const PushNotificationsClient = createPushNotificationsClient(Config.fcm, {
  onNotificationOpened: (data) =>
    AppEventEmitter.emit(AppEventType.PUSH_NOTIFICATION_CLICKED, data),
  isSignedIn: async () => Boolean(await promiseOf(localStorage.getItem, CURRENT_ORGANIZATION_KEY)),
});
void PushNotificationsClient.init();

export const AppEventEmitter = new AppEventEmitterClass();

export const ReconnectHandler = new ReconnectHandlerClass(AppEventEmitter);

export const UserTracker = new UserTrackerClass(httpAgent, usageQueue, {
  isUserTrackerEnabled: Config.isTrackingEnabled,
  platform: getDeviceType(),
});

// Add the ids of the current user and workspace to all usage events.
const { userContext, clientErrorEmitter } = VendaroClient;
userContext.getEventEmitter().on("user-changed", UserTracker.setUserId);
userContext.getEventEmitter().on("organization-changed", UserTracker.setOrganizationId);
clientErrorEmitter.on("clientError", (error) => reportError(error));

export const NavigationService = new NavigationServiceClass();

export const CustomerMessagingPlatform = new UserComClient(
  Config.customerMessagingPlatformApiKey,
  Config.isTrackingEnabled,
);

export const SignOut = new SignOutClass(
  localStorage,
  VendaroClient.restApiClient.deauthenticate,
  httpAgent.dropCookies,
);
