import { reportError } from "@/client/reportError";
import type { PushMessage } from "@/platform/pushMessages";
import {
  defineRecord,
  field,
  isObject,
  oneOf,
  text,
  type Reader,
  type RecordOf,
} from "@/store/records";
import { NotificationExternalData } from "./Notification";
import { NotificationType } from "./notificationEnums";
import { getNotificationRoute } from "./notificationRoute";

const notificationType: Reader<NotificationType> = (value) =>
  oneOf(NotificationType)(Number.parseInt(String(value), 10));

const notificationData: Reader<NotificationExternalData> = (value) =>
  isObject(value) ? NotificationExternalData.from(value) : undefined;

/** What came with a push message, as far as this client understands it. */
const PushNotificationPayload = defineRecord({
  title: field(text),
  body: field(text),
  notificationType: field(notificationType),
  organizationId: field(text),
  /** What the notification is about. */
  data: field(notificationData, null),
});
export type PushNotificationPayload = RecordOf<typeof PushNotificationPayload>;

/** Reads the texts that came with a push message; the message itself stays as it is. */
export function getPushNotificationFromRawMessage({
  data: fields,
}: Pick<PushMessage, "data">): PushNotificationPayload {
  const data = parseObject(fields["data"]);
  // A type that stands there, too, is the one that counts.
  const notificationType = data?.["notificationType"] ?? fields["notificationType"];
  return PushNotificationPayload.from({ ...fields, notificationType, data });
}

function parseObject(json: unknown) {
  try {
    const value: unknown = JSON.parse(String(json));
    return isObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

interface ShownRoute {
  readonly params?: Readonly<Record<string, unknown>> | undefined;
}

/** The id of what a route shows; that of a card names the card's space, too. */
const targetOf = ({ taskId, conversationId, projectId }: Readonly<Record<string, unknown>>) =>
  taskId ?? conversationId ?? projectId;

/**
 * Whether a push message is news to somebody who looks at the app. It is none while the screen that
 * it leads to is open, if that was opened from a notification: no other screen knows its `routeName`.
 */
export function canShowForegroundMobileNotification(
  payload: PushNotificationPayload | null,
  shownRoute: ShownRoute | null,
): boolean {
  if (!payload?.data) return true;
  const routeFromNotification = getNotificationRoute({
    notificationType: payload.notificationType,
    notificationData: payload.data,
  });
  const shown = shownRoute?.params;
  if (!shown) {
    reportError(new Error("Cannot get current route in canShowForegroundMobileNotification"), {
      routeFromNotification,
    });
    return true;
  }
  return (
    !routeFromNotification ||
    routeFromNotification.routeName !== shown.routeName ||
    targetOf(routeFromNotification) !== targetOf(shown)
  );
}
