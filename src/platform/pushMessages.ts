import * as library from "expo-notifications";
import { defineTask } from "expo-task-manager";
import { AppState } from "react-native";
import { isIOS } from "./platformInfo";

/** Data that the service has added to a push message. */
export type PushData = Readonly<Record<string, unknown>>;

export interface PushMessage {
  readonly id: string | undefined;
  readonly title: string | undefined;
  readonly body: string | undefined;
  readonly data: PushData;
}

export interface PushMessages {
  readonly hasPermission: () => Promise<boolean>;
  readonly requestPermission: () => Promise<boolean>;
  readonly getToken: () => Promise<string>;
  /** Stops all push messages until `getToken` is called again. */
  readonly unregister: () => Promise<void>;
  /** Calls the listener when the device has a new token, and also after each `getToken`. */
  readonly onToken: (listener: (token: string) => void) => void;
  /** Calls the listener for messages that arrive in the foreground. Only the app can show them. */
  readonly onMessage: (listener: (message: PushMessage) => void) => void;
  /**
   * Calls the listener for each message that arrives in the background, even if the message starts
   * the app. On iOS, messages without an alert arrive here in the foreground, too.
   */
  readonly onBackgroundMessage: (listener: (message: PushMessage) => Promise<unknown>) => void;
  readonly onOpened: (listener: (data: PushData) => void) => void;
  /** Returns the data of the notification that the user opened last, but only once. */
  readonly takeLastOpened: () => PushData | undefined;
  /** Creates a channel for notifications on Android. Users can mute each channel. */
  readonly createChannel: (id: string, name: string, description: string) => Promise<unknown>;
  readonly show: (message: PushMessage, channelId?: string) => Promise<unknown>;
  /** Removes the notification that Android has already shown for this message. */
  readonly dismiss: (message: PushMessage) => Promise<void>;
  /** Removes all notifications of this app. */
  readonly dismissAll: () => Promise<void>;
}

const BACKGROUND_TASK_NAME = "background-message";

/** Android channel on which the library shows background messages, but without their text. */
const FALLBACK_CHANNEL_ID = "expo_notifications_fallback_notification_channel";

/** Push messages of the device. Null in a browser, which has none. */
export const pushMessages: PushMessages | null = {
  hasPermission: async () => (await library.getPermissionsAsync()).granted,
  requestPermission: async () => (await library.requestPermissionsAsync()).granted,
  getToken: async () => String((await library.getDevicePushTokenAsync()).data),
  unregister: () => library.unregisterForNotificationsAsync(),
  onToken: (listener) =>
    void library.addPushTokenListener(({ data }: { data: string }) => listener(data)),

  onMessage(listener) {
    library.setNotificationHandler({
      handleNotification: async (notification) => {
        const isFromApp = !getPushTrigger(notification);
        return {
          shouldShowBanner: isFromApp,
          shouldShowList: isFromApp,
          shouldPlaySound: isFromApp,
          shouldSetBadge: false,
        };
      },
    });
    library.addNotificationReceivedListener((notification) => {
      if (!getPushTrigger(notification)) return; // a notification that the app itself has shown
      const { identifier, content } = notification.request;
      const data = getNotificationData(notification);
      listener({
        id: identifier,
        title: stringOrUndefined(content.title),
        body: stringOrUndefined(content.body) ?? stringOrUndefined(data["body"]),
        data,
      });
    });
  },

  onBackgroundMessage(listener) {
    defineTask<library.NotificationTaskPayload>(BACKGROUND_TASK_NAME, async ({ data: payload }) => {
      // On Android, `onMessage` already receives the messages that arrive in the foreground.
      if (!isIOS && AppState.currentState === "active") return;
      // Skip messages that the system has already shown. This task runs for them, too.
      if (!("data" in payload) || payload.notification) return;
      const data = omitProperty("dataString", payload.data);
      await listener({
        // Replace Android's own notification, which has the same ID but lacks the text.
        id: stringOrUndefined((payload as { messageId?: unknown }).messageId),
        title: stringOrUndefined(data["title"]),
        body: stringOrUndefined(data["body"]),
        data,
      });
    });
    library.registerTaskAsync(BACKGROUND_TASK_NAME).catch(console.error);
  },

  onOpened: (listener) =>
    void library.addNotificationResponseReceivedListener(({ notification }) =>
      listener(getNotificationData(notification)),
    ),
  takeLastOpened() {
    const opened = library.getLastNotificationResponse();
    library.clearLastNotificationResponse();
    return opened ? getNotificationData(opened.notification) : undefined;
  },

  async createChannel(id, name, description) {
    const { MAX, MIN } = library.AndroidImportance;
    await library.setNotificationChannelAsync(id, { name, description, importance: MAX });
    // Mute the library's notification, because the app soon replaces it by one with a sound.
    await library.setNotificationChannelAsync(FALLBACK_CHANNEL_ID, {
      name: "Miscellaneous",
      importance: MIN,
    });
  },
  show: ({ id, title = "", body = "", data }, channelId) =>
    library.scheduleNotificationAsync({
      ...(id !== undefined && { identifier: id }),
      content: {
        title,
        body,
        data,
        sound: "default",
        priority: library.AndroidNotificationPriority.MAX,
      },
      trigger: channelId ? { channelId } : null,
    }),
  async dismiss({ id }) {
    if (id === undefined) return;
    await waitOneSecond();
    await library.dismissNotificationAsync(id);
  },
  async dismissAll() {
    await library.dismissAllNotificationsAsync();
    await waitOneSecond();
    await library.dismissAllNotificationsAsync();
  },
};

/** Waits, because Android may show a message shortly after the app has received it. */
const waitOneSecond = () => new Promise((goOn) => setTimeout(goOn, 1000));

const stringOrUndefined = (value: unknown) => (typeof value === "string" ? value : undefined);

function getPushTrigger({ request: { trigger } }: library.Notification) {
  return trigger && "type" in trigger && trigger.type === "push" ? trigger : undefined;
}

/** Returns the service's data. In push messages, the platform determines which property has it. */
function getNotificationData(notification: library.Notification): PushData {
  const push = getPushTrigger(notification);
  if (push?.remoteMessage) return omitProperty("dataString", push.remoteMessage.data);
  if (push?.payload) return omitProperty("aps", push.payload);
  return notification.request.content.data ?? {};
}

/** Removes a property that the library or the system has added to the service's data. */
const omitProperty = (propertyName: string, data: PushData): PushData =>
  Object.fromEntries(Object.entries(data).filter(([name]) => name !== propertyName));
