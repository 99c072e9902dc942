import { NotificationType } from "./notificationEnums";
import { getNotificationRoute } from "./notificationRoute";
import {
  canShowForegroundMobileNotification,
  getPushNotificationFromRawMessage,
} from "./pushNotification";

const { DUE_DATE_REMINDER, GLOBAL, TASK_LIST_CREATED, USER_MENTIONED } = NotificationType;

const push = (notificationType: number, data: object | string) =>
  getPushNotificationFromRawMessage({
    data: {
      notificationType: String(notificationType),
      data: typeof data === "string" ? data : JSON.stringify(data),
    },
  });

const card = { taskId: "c", projectId: "s", projectType: "project" };
const space = { projectId: "s", projectType: "project" };
const chat = { projectId: "p", conversationId: "h", projectType: "direct-chat" };

const cardRoute = { routeName: "cardDetails", taskId: "c", projectId: "s" };
const spaceRoute = { routeName: "project", projectId: "s" };
const chatRoute = { routeName: "conversation", conversationId: "h", selectedTab: "Chat" };

test.each([
  [
    "the card's comments",
    "a mention on a card",
    USER_MENTIONED,
    card,
    { ...cardRoute, openCardComments: true },
  ],
  [
    "the space's chat",
    "a mention in a space",
    USER_MENTIONED,
    space,
    { ...spaceRoute, selectedTab: "Chat" },
  ],
  ["the space", "a new list", TASK_LIST_CREATED, space, spaceRoute],
  ["the conversation", "a mention in a conversation", USER_MENTIONED, chat, chatRoute],
  ["the card", "a due date", DUE_DATE_REMINDER, card, cardRoute],
  ["no screen", "a due date without a card", DUE_DATE_REMINDER, {}, null],
  ["no screen", "a message to all users", GLOBAL, card, null],
])("opens %s for a notification about %s", (_screen, _name, notificationType, data, route) => {
  const notificationData = push(notificationType, data).data;
  expect(notificationData && getNotificationRoute({ notificationType, notificationData })).toEqual(
    route,
  );
});

test.each([
  ["another card", push(USER_MENTIONED, { ...card, taskId: "d" }), cardRoute],
  ["another space", push(TASK_LIST_CREATED, { projectId: "t" }), spaceRoute],
  ["something that opens no screen", push(GLOBAL, {}), { projectId: "s" }],
  ["invalid data", push(USER_MENTIONED, "{"), cardRoute],
])("shows a push message about %s while a screen is open", (_name, payload, params) => {
  expect(canShowForegroundMobileNotification(payload, { params })).toBe(true);
});

test.each([
  ["card", push(USER_MENTIONED, card), cardRoute],
  ["space", push(TASK_LIST_CREATED, space), spaceRoute],
  ["conversation", push(USER_MENTIONED, chat), chatRoute],
])("hides a push message about the %s that is open", (_name, payload, params) => {
  expect(canShowForegroundMobileNotification(payload, { params })).toBe(false);
});
