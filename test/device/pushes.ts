import type { Context } from "node:vm";
import type { Phone } from "@/platform/phone";
import { toApp, toAppLater, type Guard } from "./runtime";

/** What the service sends along with a push message. */
export type Push = Readonly<Record<string, string>>;

export type Pushes = ReturnType<typeof createPushes>;

type Listener = (event: unknown) => void;

/** What the phone tells the app of push messages, and what it shows. */
export function createPushes(phone: Phone, app: Context, guard: Guard) {
  const listeners: (readonly [name: string, listener: Listener])[] = [];
  const shown = new Map<string, string>();
  let isRegistered = false;
  let lastOpened: object | null = null;

  const events = {
    __expo_module_name__: "ExpoNotifications",
    addListener(name: string, listener: Listener) {
      listeners.push([name, guard(listener)]);
      return { remove: () => undefined };
    },
  };
  const tell = (event: string, value: object) => {
    for (const [name, listener] of listeners) if (name === event) listener(toApp(app, value));
  };
  const later = (value: unknown) => toAppLater(app, value);

  const modules = {
    ExpoNotificationsEmitter: {
      ...events,
      getLastNotificationResponse: () => toApp(app, lastOpened),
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
        isRegistered = true;
        return later("token");
      },
      unregisterForNotificationsAsync() {
        isRegistered = false;
        return later(null);
      },
    },
    ExpoNotificationScheduler: {
      scheduleNotificationAsync(id: string, { title }: { title: string }) {
        shown.set(id, title);
        return later(id);
      },
    },
    ExpoNotificationPresenter: {
      dismissNotificationAsync(id: string) {
        shown.delete(id);
        return later(null);
      },
    },
    ExpoTaskManager: { ...events, EVENT_NAME: "TaskManager.executeTask" },
  };

  return {
    modules,
    shown,
    /** A message without an alert of its own comes, which the app has to show. */
    receive(data: Push) {
      if (!isRegistered) return;
      const messageId = "m1";
      if (phone === "android") {
        const trigger = { type: "push", remoteMessage: { messageId, data } };
        const request = { identifier: messageId, content: { title: data["title"] }, trigger };
        tell("onDidReceiveNotification", { date: 1, request });
      }
      const executionInfo = { eventId: "e1", taskName: "background-message" };
      const payload = { data, notification: null, ...(phone === "android" && { messageId }) };
      tell("TaskManager.executeTask", { data: payload, error: null, executionInfo });
    },
    /** The person taps what the app has shown. */
    open(data: Push) {
      const request = { identifier: "m1", content: { title: "", data }, trigger: null };
      lastOpened = { actionIdentifier: "tap", notification: { date: 1, request } };
      tell("onDidReceiveNotificationResponse", lastOpened);
    },
  };
}
