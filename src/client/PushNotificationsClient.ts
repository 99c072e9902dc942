import { getDeviceType, getPlatformSpecificModule } from "@/platform/platformInfo";
import {
  pushMessages,
  type PushData,
  type PushMessage,
  type PushMessages,
} from "@/platform/pushMessages";

/** What the app asks of push messages, whichever phone it runs on. */
export interface PushNotificationsClient {
  /** Starts to listen, and asks the person for the permission to notify. */
  readonly init: () => Promise<void>;
  readonly requestPermission: () => Promise<boolean>;
  /** Takes the rule that tells which messages are news to somebody who looks at the app right now. */
  readonly setForegroundFilter: (filter: ForegroundFilter) => void;
  /**
   * Ends messages without the service, which may not hear that somebody signs out, and takes away those
   * that the phone shows.
   */
  readonly unregister: () => Promise<void>;
  readonly getDeviceInfo: () => Promise<{ deviceId: string; deviceType: string } | null>;
  readonly onTokenRefresh: (listener: (token: string) => void) => void;
  /** The notification that was opened before any view could hear of it, such as by starting the app. */
  readonly getInitialNotification: () => Promise<{ notification: { data: PushData } } | null>;
  /** Gives what is to be done with a message while no view is shown. */
  readonly subscribeBackgroundNotificationClick: () => (message: PushMessage) => Promise<unknown>;
}

type ForegroundFilter = (message: PushMessage) => boolean;

interface PushSettings {
  readonly androidChannelId?: string;
  readonly androidChannelName?: string;
}

/** What the client needs of the app around it. */
interface AppHooks {
  /** Told what came with each notification that a person opens; gives whether anybody has heard. */
  readonly onNotificationOpened: (data: PushData) => boolean;
  /** As far as the phone remembers: a message may have started it, and nothing is loaded. */
  readonly isSignedIn: () => Promise<boolean>;
}

interface PushOptions extends PushSettings, AppHooks {}

/** Gives a client that does nothing where push messages are not set up. */
export function createPushNotificationsClient(
  settings: PushSettings | undefined,
  hooks: AppHooks,
): PushNotificationsClient {
  if (!settings || !pushMessages) return silentClient;
  const Client = getPlatformSpecificModule(
    IosPushNotificationsClient,
    AndroidPushNotificationsClient,
  );
  try {
    return new Client(pushMessages, { ...settings, ...hooks });
  } catch {
    return silentClient;
  }
}

const silentClient: PushNotificationsClient = {
  init: async () => {},
  requestPermission: async () => false,
  setForegroundFilter() {},
  unregister: async () => {},
  getDeviceInfo: async () => null,
  onTokenRefresh() {},
  getInitialNotification: async () => null,
  subscribeBackgroundNotificationClick: () => async () => {},
};

abstract class PhoneClient implements PushNotificationsClient {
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
      // What nobody hears waits for the next view, which asks for it.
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
      // Asking for the token tells of it too, and whoever hears of a new one asks for it.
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

export class AndroidPushNotificationsClient extends PhoneClient {
  /** Android needs a network to end messages. It dismisses what still comes instead. */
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

export class IosPushNotificationsClient extends PhoneClient {
  readonly unregister = async () => {
    await this.messages.unregister();
    await this.messages.dismissAll();
  };

  /** An iPhone shows whatever comes, also about what the screen shows already. */
  protected async start() {
    await this.requestPermission();
    this.attachListeners(this.receive);
  }

  protected show(message: PushMessage) {
    return this.messages.show(message);
  }
}
