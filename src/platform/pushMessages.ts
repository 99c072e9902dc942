import * as library from "expo-notifications";
import { defineTask } from "expo-task-manager";
import { AppState } from "react-native";
import { isIOS } from "./platformInfo";

/** What the service sent along; it is handed on as it came. */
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
  /** Ends all messages until somebody asks for the token again. */
  readonly unregister: () => Promise<void>;
  /** Also tells of the token whenever somebody asks for it. */
  readonly onToken: (listener: (token: string) => void) => void;
  /** Tells of what is pushed while the app is in front; the system then shows nothing by itself. */
  readonly onMessage: (listener: (message: PushMessage) => void) => void;
  /**
   * Tells of what is pushed at any other time, also when the app is started for it alone; on an iPhone
   * at all times of what comes without an alert of its own.
   */
  readonly onBackgroundMessage: (listener: (message: PushMessage) => Promise<unknown>) => void;
  readonly onOpened: (listener: (data: PushData) => void) => void;
  /** Gives once what came with the notification that was opened last. */
  readonly takeLastOpened: () => PushData | undefined;
  /** For Android, which shows each notification on a channel that people can mute. */
  readonly createChannel: (id: string, name: string, description: string) => Promise<unknown>;
  readonly show: (message: PushMessage, channelId?: string) => Promise<unknown>;
  /** Takes a message away that Android has shown by itself. */
  readonly dismiss: (message: PushMessage) => Promise<void>;
  /** Takes away all messages that the phone shows. */
  readonly dismissAll: () => Promise<void>;
}

const BACKGROUND_TASK = "background-message";

/** On this channel Android's library shows by itself what comes in the background, without its text. */
const FALLBACK_CHANNEL = "expo_notifications_fallback_notification_channel";

/** The push messages of the phone; null where there are none. */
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
        const isOurs = !pushOf(notification);
        return {
          shouldShowBanner: isOurs,
          shouldShowList: isOurs,
          shouldPlaySound: isOurs,
          shouldSetBadge: false,
        };
      },
    });
    library.addNotificationReceivedListener((notification) => {
      if (!pushOf(notification)) return; // shown by the app itself
      const { identifier, content } = notification.request;
      const data = dataOf(notification);
      listener({
        id: identifier,
        title: textOf(content.title),
        body: textOf(content.body) ?? textOf(data["body"]),
        data,
      });
    });
  },

  onBackgroundMessage(listener) {
    defineTask<library.NotificationTaskPayload>(BACKGROUND_TASK, async ({ data: payload }) => {
      // On Android, `onMessage` tells of this one.
      if (!isIOS && AppState.currentState === "active") return;
      // The task also runs for what the system shows by itself.
      if (!("data" in payload) || payload.notification) return;
      const data = without("dataString", payload.data);
      await listener({
        // Android has already shown a first version, without its text: the same id replaces it.
        id: textOf((payload as { messageId?: unknown }).messageId),
        title: textOf(data["title"]),
        body: textOf(data["body"]),
        data,
      });
    });
    library.registerTaskAsync(BACKGROUND_TASK).catch(console.error);
  },

  onOpened: (listener) =>
    void library.addNotificationResponseReceivedListener(({ notification }) =>
      listener(dataOf(notification)),
    ),
  takeLastOpened() {
    const opened = library.getLastNotificationResponse();
    library.clearLastNotificationResponse();
    return opened ? dataOf(opened.notification) : undefined;
  },

  async createChannel(id, name, description) {
    const { MAX, MIN } = library.AndroidImportance;
    await library.setNotificationChannelAsync(id, { name, description, importance: MAX });
    // The app shows the same message a moment later, and that is to be heard once.
    await library.setNotificationChannelAsync(FALLBACK_CHANNEL, {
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
    await timeToShow();
    await library.dismissNotificationAsync(id);
  },
  async dismissAll() {
    await library.dismissAllNotificationsAsync();
    await timeToShow();
    await library.dismissAllNotificationsAsync();
  },
};

/** The app may hear of a message while Android is still about to show it. */
const timeToShow = () => new Promise((goOn) => setTimeout(goOn, 1000));

const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

function pushOf({ request: { trigger } }: library.Notification) {
  return trigger && "type" in trigger && trigger.type === "push" ? trigger : undefined;
}

/** What came with a notification. Of a pushed one, each phone keeps it in a place of its own. */
function dataOf(notification: library.Notification): PushData {
  const push = pushOf(notification);
  if (push?.remoteMessage) return without("dataString", push.remoteMessage.data);
  if (push?.payload) return without("aps", push.payload);
  return notification.request.content.data ?? {};
}

/** Leaves out what the library or the system added to the service's own. */
const without = (added: string, data: PushData): PushData =>
  Object.fromEntries(Object.entries(data).filter(([name]) => name !== added));
