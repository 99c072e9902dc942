import type { NotificationExternalData } from "@/models/notifications/Notification";
import type { NotificationType } from "@/models/notifications/notificationEnums";
import { getPagePath, getPageQuery } from "@/platform/page";
import { getLinkFromNotification } from "./getLinkFromNotification";

interface WebNotification {
  readonly notificationType?: NotificationType | undefined;
  readonly data: NotificationExternalData | null;
}

/** Returns false if the open page already shows what the notification is about. */
export function canShowForegroundWebNotification({
  notificationType,
  data,
}: WebNotification): boolean {
  if (!data) return true;
  const { taskId } = getPageQuery();
  if (taskId && taskId !== data.taskId) return true;
  const link = getLinkFromNotification({ notificationType, notificationData: data });
  if (!link) return true;

  const pagePath = getPagePath();
  const [, , shownId, shownPanel] = pagePath.split("/");
  const [, , id, panel] = link.split("/");
  const areChats = shownPanel === "chat" && panel === "chat";
  return areChats ? shownId !== id : pagePath !== link;
}
