import { setTimeout as wait } from "node:timers/promises";
import type { Context } from "node:vm";
import type { PhonePlatform } from "@/platform/phone";
import { copyToApp, copyToAppAsync, type Guard } from "./runtime";

/** Data that the service adds to a push message. */
export type Push = Readonly<Record<string, string>>;

export type Pushes = ReturnType<typeof simulatePushes>;

/** Registration for push messages. The system keeps it when the app ends. */
export interface PushRegistration {
  isActive: boolean;
}

type Listener = (event: unknown) => void;

interface Content {
  readonly title: string;
  readonly body: string;
}

interface Trigger {
  readonly channelId?: string;
}

/** Channel that Android uses if a notification names none. Has a sound unless the app mutes it. */
const FALLBACK_CHANNEL_ID = "expo_notifications_fallback_notification_channel";

const AUDIBLE_IMPORTANCE = 5;
const HIGH_IMPORTANCE = 6;

/** Simulates push messages and the notifications that the device shows. */
export function simulatePushes(
  phone: PhonePlatform,
  app: Context,
  registration: PushRegistration,
  guard: Guard,
  isInFront: () => boolean,
) {
  const listeners: (readonly [name: string, listener: Listener])[] = [];
  const shown = new Map<string, string>();
  const alerts: string[] = [];
  const importances = new Map<string | undefined, number>();
  let count = 0;
  let finishTask = () => {};
  let lastOpened: object | null = null;

  const events = {
    __expo_module_name__: "ExpoNotifications",
    addListener(name: string, listener: Listener) {
      listeners.push([name, guard(listener)]);
      return { remove: () => undefined };
    },
  };
  const tell = (event: string, value: object) => {
    for (const [name, listener] of listeners) if (name === event) listener(copyToApp(app, value));
  };
  const later = (value: unknown) => copyToAppAsync(app, value);
  /** Runs a library command after a delay: on Android, it first passes through some broadcasts. */
  const afterBroadcasts = async (count: number, carryOut: () => void) => {
    if (phone === "android") await wait(20 * count);
    carryOut();
  };
  const show = (id: string, text: string, channel?: string) => {
    shown.set(id, text);
    if ((importances.get(channel) ?? HIGH_IMPORTANCE) >= AUDIBLE_IMPORTANCE) alerts.push(text);
  };

  const modules = {
    ExpoNotificationsEmitter: {
      ...events,
      getLastNotificationResponse: () => copyToApp(app, lastOpened),
      clearLastNotificationResponse: () => void (lastOpened = null),
    },
    ExpoNotificationsHandlerModule: { ...events },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: () => later({ granted: true }),
      requestPermissionsAsync: () => later({ granted: true }),
    },
    ExpoPushTokenManager: {
      ...events,
      getDevicePushTokenAsync() {
        registration.isActive = true;
        return later("token");
      },
      unregisterForNotificationsAsync() {
        registration.isActive = false;
        return later(null);
      },
    },
    ExpoNotificationScheduler: {
      scheduleNotificationAsync(id: string, content: Content, trigger: Trigger | null) {
        const text = `${content.title}: ${content.body}`;
        void afterBroadcasts(3, () => show(id, text, trigger?.channelId));
        return later(id);
      },
    },
    ExpoNotificationChannelManager: {
      setNotificationChannelAsync(id: string, { importance }: { importance: number }) {
        importances.set(id, importance);
        return later(null);
      },
    },
    ExpoNotificationPresenter: {
      dismissNotificationAsync: (id: string) => afterBroadcasts(1, () => shown.delete(id)),
      dismissAllNotificationsAsync: () => afterBroadcasts(1, () => shown.clear()),
    },
    ExpoTaskManager: {
      ...events,
      EVENT_NAME: "TaskManager.executeTask",
      notifyTaskFinishedAsync() {
        finishTask();
        return later(null);
      },
    },
  };

  return {
    modules,
    /** Texts of the visible notifications, by the notification's ID. */
    shown,
    /** Texts of the notifications that have made a sound. */
    alerts,
    /** Simulates a push message that the app must show. Resolves when the app has handled it. */
    async receive(data: Push) {
      if (!registration.isActive) return;
      const isOver = new Promise<void>((done) => (finishTask = done));
      let isShown: Promise<void> | undefined;
      const messageId = `m${++count}`;
      if (phone === "android" && isInFront()) {
        const trigger = { type: "push", remoteMessage: { messageId, data } };
        const request = { identifier: messageId, content: { title: data["title"] }, trigger };
        tell("onDidReceiveNotification", { date: 1, request });
      } else if (phone === "android") {
        isShown = afterBroadcasts(2, () =>
          show(messageId, data["title"] ?? "", FALLBACK_CHANNEL_ID),
        );
      }
      const executionInfo = { eventId: messageId, taskName: "background-message" };
      const payload = { data, notification: null, ...(phone === "android" && { messageId }) };
      tell("TaskManager.executeTask", { data: payload, error: null, executionInfo });
      await isOver;
      await isShown;
    },
    /** Simulates a tap on a notification that the app has shown. */
    open(data: Push) {
      const request = { identifier: "m1", content: { title: "", data }, trigger: null };
      lastOpened = { actionIdentifier: "tap", notification: { date: 1, request } };
      tell("onDidReceiveNotificationResponse", lastOpened);
    },
  };
}
