import { randomUUID } from "node:crypto";
import { getVisible } from "../access";
import { createLinkId, type Notification } from "../entities";
import {
  flag,
  listOf,
  number,
  oneOf,
  nullable,
  parseFields,
  parsePartialFields,
  time,
} from "../fields";
import { recordFinishedJob } from "../jobs";
import { formatUnreadNotifications, getUnreadNotifications } from "../notifications";
import { routes, type Call } from "../routing";

const PAGE_SIZE = 20;

export const notificationRoutes = routes({
  // Returns the newest notifications first. `page` is the id of the page's first notification.
  "GET users/self/{organizationId}/notifications": (call) => {
    const { query } = call;
    const types = query.get("notificationType")?.split(",").map(Number) ?? [];
    const notifications = getWorkspaceNotifications(call, types).sort(
      (a, b) => b.createdAt - a.createdAt,
    );
    const start = notifications.findIndex(({ id }) => id === query.get("page"));
    // Filter after finding the page: its first notification may have been archived since then.
    const page = notifications
      .slice(Math.max(start, 0))
      .filter(({ isArchived }) => String(isArchived) === (query.get("isArchived") ?? "false"));
    const limit = Number(query.get("limit") ?? PAGE_SIZE);
    return { data: page.slice(0, limit), page: page[limit]?.id ?? null };
  },

  "PATCH notifications/{notificationId}": (call) => {
    const { id } = getVisible(call, "notification", call.params.notificationId);
    const fields = parsePartialFields(call.body, { readAt: nullable(time), isArchived: flag });
    return call.data.update("notification", id, fields);
  },

  "PATCH users/self/{organizationId}/notifications/archive": (call) => {
    const { notificationTypesToArchive: types } = parseFields(call.body, {
      notificationTypesToArchive: listOf(number),
    });
    const notifications = getWorkspaceNotifications(call, types);
    updateNotifications(call, notifications, { isArchived: true });
    recordFinishedJob(call, "archive_notifications", notifications.length);
  },

  "GET users/self/unreadNotifications": ({ data, person }) =>
    formatUnreadNotifications(data, person.id),

  "PATCH users/self/{organizationId}/unreadNotifications": (call) => {
    const { readAt, notificationTypes } = parseFields(call.body, {
      readAt: time,
      notificationTypes: listOf(number),
    });
    const unread = getWorkspaceNotifications(call, notificationTypes).filter(
      (one) => one.readAt === null,
    );
    updateNotifications(call, unread, { readAt });
  },

  "PATCH users/self/{organizationId}/{objectType}/{objectId}/unreadNotifications": (call) => {
    const { data, person, params, body } = call;
    const unread = getUnreadNotifications(data, person.id);
    updateNotifications(
      call,
      unread.filter(({ containerId }) => containerId === params.objectId),
      parseFields(body, { readAt: time }),
    );
  },

  // Returns the times when the user last opened the notification centers.
  "GET users/self/latestNotificationDisplays": ({ data, person, query }) => {
    const wanted = query.get("notificationCenterType")?.split(",");
    const displays = data
      .filter("notificationDisplay", { userId: person.id })
      .filter((display) => !wanted || wanted.includes(display.notificationCenterType));
    return Object.fromEntries(
      displays.map(({ organizationId }) => [
        organizationId,
        displays.filter((display) => display.organizationId === organizationId),
      ]),
    );
  },

  "PUT users/self/{organizationId}/latestNotificationDisplays": ({
    data,
    person,
    params,
    body,
  }) => {
    const { notificationCenterType, lastDisplayTime } = parseFields(body, {
      notificationCenterType: oneOf("ALL", "CHAT", "ACTION_BASED"),
      lastDisplayTime: time,
    });
    const center = {
      userId: person.id,
      organizationId: params.organizationId,
      notificationCenterType,
    };
    return data.put("notificationDisplay", {
      ...center,
      id: data.find("notificationDisplay", center)?.id ?? randomUUID(),
      displayedAt: lastDisplayTime,
    });
  },

  "GET users/self/{organizationId}/notificationsDeliverySettings": getDeliverySettings,

  "PUT users/self/{organizationId}/notificationsDeliverySettings": (call) =>
    call.data.put("notificationsDeliverySettings", {
      ...getDeliverySettings(call),
      ...parsePartialFields(call.body, {
        emailNotifications: flag,
        mobileNotifications: flag,
        pushNotifications: flag,
        soundNotifications: flag,
      }),
    }),

  "GET users/self/chatNotificationSettings": ({ data, person }) =>
    data
      .filter("chatNotificationSettings", { userId: person.id })
      .map(({ objectId: projectId, chatNotificationSettingsType }) => ({
        projectId,
        chatNotificationSettingsType,
      })),

  "PUT users/self/{projectId}/chatNotificationSettings": (call) => {
    const { data, person, params, body } = call;
    const { id: objectId } = getVisible(call, "project", params.projectId);
    return data.put("chatNotificationSettings", {
      id: createLinkId(objectId, person.id),
      userId: person.id,
      objectId,
      ...parseFields(body, {
        chatNotificationSettingsType: oneOf("all", "onlyMentions", "nothing"),
      }),
    });
  },
});

type WorkspaceCall = Call<"organizationId">;

/** Returns the user's notifications in a workspace. An empty list of types selects all types. */
const getWorkspaceNotifications = (
  { data, person, params }: WorkspaceCall,
  types: readonly number[],
) =>
  data
    .filter("notification", { userId: person.id, organizationId: params.organizationId })
    .filter(({ notificationType }) => types.length === 0 || types.includes(notificationType));

const updateNotifications = (
  { data }: WorkspaceCall,
  notifications: readonly Notification[],
  fields: Partial<Notification>,
) => notifications.forEach(({ id }) => data.update("notification", id, fields));

/** Returns the channels for the user's notifications. By default, all channels are enabled. */
function getDeliverySettings({ data, person, params }: WorkspaceCall) {
  const id = createLinkId(params.organizationId, person.id);
  return (
    data.get("notificationsDeliverySettings", id) ?? {
      id,
      userId: person.id,
      organizationId: params.organizationId,
      emailNotifications: true,
      mobileNotifications: true,
      pushNotifications: true,
      soundNotifications: true,
    }
  );
}
