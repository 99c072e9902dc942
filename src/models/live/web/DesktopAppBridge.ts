import type { FeedMessage } from "@/client/ActivityFeed";
import { NotificationExternalData } from "@/models/notifications/Notification";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { getDesktopShell, type DesktopListener } from "@/platform/page";
import { defineRecord, field, isObject, oneOf, text } from "@/store/records";
import { canShowForegroundWebNotification } from "./canShowForegroundWebNotification";
import { getLinkFromNotification } from "./getLinkFromNotification";

type TrayIcon = "unreadNotifications" | "unreadMessages" | "clear";

const PushActivity = defineRecord({
  pushNotification: field(defineRecord({ title: field(text), content: field(text) }).read),
  notificationType: field(oneOf(NotificationType)),
  organizationId: field(text),
  data: field((data) => (isObject(data) ? NotificationExternalData.from(data) : undefined), null),
});

const PUSH_CLICK_EVENT = "onPushNotificationClick";

let currentTray: TrayIcon | undefined;

/** Communicates with the desktop app that contains the web client. Does nothing in a browser. */
export const DesktopAppBridge = {
  isDesktopApp: () => getDesktopShell() !== null,

  /** Sets the tray icon. If messages and notifications are unread, each call switches the icon. */
  updateTray(hasUnreadNotifications = false, hasUnreadMessages = false): void {
    const shell = getDesktopShell();
    const fitting: TrayIcon[] = [];
    if (hasUnreadNotifications) fitting.push("unreadNotifications");
    if (hasUnreadMessages) fitting.push("unreadMessages");
    if (fitting.length === 0) fitting.push("clear");
    const next = fitting.find((tray) => tray !== currentTray);
    if (!shell || !next) return;
    shell.send("updateTray", next);
    currentTray = next;
  },

  sendPushNotification(activity: FeedMessage): void {
    const shell = getDesktopShell();
    if (!shell) return;
    const { pushNotification, notificationType, organizationId, data } =
      PushActivity.from(activity);
    shell.send(
      "sendPushNotification",
      { title: pushNotification?.title, body: pushNotification?.content, organizationId },
      data && getLinkFromNotification({ notificationType, notificationData: data }),
      canShowForegroundWebNotification({ notificationType, data }),
    );
  },

  addOnPushNotificationClickListener: (listener: DesktopListener) =>
    getDesktopShell()?.on(PUSH_CLICK_EVENT, listener),
  removeOnPushNotificationClickListener: (listener: DesktopListener) =>
    getDesktopShell()?.off(PUSH_CLICK_EVENT, listener),

  getJitsiUtils: () => getDesktopShell()?.jitsiUtils,
};
