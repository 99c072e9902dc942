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

/** Data of a push message. Fields that this app does not support are left out. */
const PushNotificationPayload = defineRecord({
  title: field(text),
  body: field(text),
  notificationType: field(notificationType),
  organizationId: field(text),
  /** The objects that the notification is about. */
  data: field(notificationData, null),
});
export type PushNotificationPayload = RecordOf<typeof PushNotificationPayload>;

export function getPushNotificationFromRawMessage({
  data: fields,
}: Pick<PushMessage, "data">): PushNotificationPayload {
  const data = parseObject(fields["data"]);
  // The type may be in the message or in its `data`. If it is in both, the one in `data` counts.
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

/** Returns the id of a route's object. Card routes also have a space id, so check cards first. */
const getShownObjectId = ({
  taskId,
  conversationId,
  projectId,
}: Readonly<Record<string, unknown>>) => taskId ?? conversationId ?? projectId;

/**
 * Whether to show a push message while the app is in the foreground. A message is not shown if the
 * screen that it would open is already open. This works only if that screen was opened from a
 * notification, because only then do its parameters contain `routeName`.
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
    getShownObjectId(routeFromNotification) !== getShownObjectId(shown)
  );
}
