import { getDeviceType, getPlatformSpecificModule } from "@/platform/platformInfo";
import {
  pushMessages,
  type PushData,
  type PushMessage,
  type PushMessages,
} from "@/platform/pushMessages";

/** Interface for push messages, the same on iOS and Android. */
export interface PushNotificationsClient {
  /** Starts to listen for push messages, and asks the user for permission to show notifications. */
  readonly init: () => Promise<void>;
  readonly requestPermission: () => Promise<boolean>;
  /** Sets which messages appear while the app is in use. On iOS, all messages appear. */
  readonly setForegroundFilter: (filter: ForegroundFilter) => void;
  /** Stops push messages even if the service can't be reached. Also removes shown notifications. */
  readonly unregister: () => Promise<void>;
  readonly getDeviceInfo: () => Promise<{ deviceId: string; deviceType: string } | null>;
  readonly onTokenRefresh: (listener: (token: string) => void) => void;
  /** Returns the notification that the user opened before any view was ready to handle it. */
  readonly getInitialNotification: () => Promise<{ notification: { data: PushData } } | null>;
  /** Returns the handler for push messages in the background. It does not handle clicks. */
  readonly subscribeBackgroundNotificationClick: () => (message: PushMessage) => Promise<unknown>;
}

type ForegroundFilter = (message: PushMessage) => boolean;

interface PushSettings {
  readonly androidChannelId?: string;
  readonly androidChannelName?: string;
}

/** Functions of the app that the client calls. */
interface AppCallbacks {
  /** Called when the user opens a notification. Returns whether a view has handled it. */
  readonly onNotificationOpened: (data: PushData) => boolean;
  /**
   * Whether a user is signed in, according to the device's storage. A push message can start the
   * app in the background, where the store is still empty.
   */
  readonly isSignedIn: () => Promise<boolean>;
}

interface PushOptions extends PushSettings, AppCallbacks {}

/** Creates the client for this platform. It does nothing if push messages are not configured. */
export function createPushNotificationsClient(
  settings: PushSettings | undefined,
  hooks: AppCallbacks,
): PushNotificationsClient {
  if (!settings || !pushMessages) return disabledClient;
  const Client = getPlatformSpecificModule(
    IosPushNotificationsClient,
    AndroidPushNotificationsClient,
  );
  try {
    return new Client(pushMessages, { ...settings, ...hooks });
  } catch {
    return disabledClient;
  }
}

const disabledClient: PushNotificationsClient = {
  init: async () => {},
  requestPermission: async () => false,
  setForegroundFilter() {},
  unregister: async () => {},
  getDeviceInfo: async () => null,
  onTokenRefresh() {},
  getInitialNotification: async () => null,
  subscribeBackgroundNotificationClick: () => async () => {},
};

abstract class BasePushNotificationsClient implements PushNotificationsClient {
  protected canShowForegroundNotification: ForegroundFilter = () => true;
  private token: string | undefined;

  constructor(
    protected readonly messages: PushMessages,
    protected readonly options: PushOptions,
    protected readonly logger: Pick<Console, "info" | "error"> = console,
  ) {}

  readonly init = async () => {
    try {
      await this.start();
    } catch (error) {
      this.logger.error(error);
    }
  };

  abstract readonly unregister: () => Promise<void>;
  protected abstract start(): Promise<void>;
  protected abstract show(message: PushMessage): Promise<unknown>;

  protected readonly receive = async (message: PushMessage): Promise<unknown> =>
    (await this.options.isSignedIn()) ? this.show(message) : this.messages.dismiss(message);

  protected attachListeners(onMessage: (message: PushMessage) => Promise<unknown>) {
    this.messages.onMessage((message) => {
      onMessage(message).catch(this.logger.error);
    });
    this.messages.onOpened((data) => {
      // Remove a handled notification, so that `getInitialNotification` does not return it again.
      if (this.options.onNotificationOpened(data)) this.messages.takeLastOpened();
    });
    this.logger.info("Notification listeners attached");
  }

  readonly requestPermission = () => this.messages.requestPermission();

  readonly setForegroundFilter = (filter: ForegroundFilter) => {
    this.canShowForegroundNotification = filter;
  };

  readonly getDeviceInfo = async () => {
    this.token = await this.messages.getToken();
    return { deviceId: this.token, deviceType: getDeviceType() };
  };

  readonly onTokenRefresh = (listener: (token: string) => void) =>
    this.messages.onToken((token) => {
      // Ignore an unchanged token. Listeners request the token, which triggers this event again.
      if (token === this.token) return;
      this.token = token;
      listener(token);
    });

  readonly getInitialNotification = async () => {
    const data = this.messages.takeLastOpened();
    return data ? { notification: { data } } : null;
  };

  readonly subscribeBackgroundNotificationClick = () => this.receive;
}

export class AndroidPushNotificationsClient extends BasePushNotificationsClient {
  /** Removes notifications. Android can't stop new ones while offline: `receive` removes them. */
  readonly unregister = () => this.messages.dismissAll();

  protected async start() {
    await this.createChannel();
    this.attachListeners(async (message) => {
      if (this.canShowForegroundNotification(message)) await this.receive(message);
    });
    await this.requestPermissionIfNotPermitted();
  }

  readonly checkPermission = () => this.messages.hasPermission();

  readonly requestPermissionIfNotPermitted = async () =>
    (await this.checkPermission()) || (await this.requestPermission());

  private async createChannel() {
    const { androidChannelId: id, androidChannelName: name = "" } = this.options;
    if (!id) {
      this.logger.error(new Error("Option androidChannelId is missing"));
      return;
    }
    await this.messages.createChannel(id, name, "Main notifications channel");
    this.logger.info(`Channel created: ${id}`);
  }

  protected show({ data: { title: _title, body: _body, ...data }, ...message }: PushMessage) {
    return this.messages.show({ ...message, data }, this.options.androidChannelId);
  }
}

export class IosPushNotificationsClient extends BasePushNotificationsClient {
  readonly unregister = async () => {
    await this.messages.unregister();
    await this.messages.dismissAll();
  };

  protected async start() {
    await this.requestPermission();
    this.attachListeners(this.receive);
  }

  protected show(message: PushMessage) {
    return this.messages.show(message);
  }
}
