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
  ["a mention on a card", USER_MENTIONED, card, { ...cardRoute, openCardComments: true }],
  ["a mention in a space", USER_MENTIONED, space, { ...spaceRoute, selectedTab: "Chat" }],
  ["a new list", TASK_LIST_CREATED, space, spaceRoute],
  ["a mention in a conversation", USER_MENTIONED, chat, chatRoute],
  ["a due date of a card", DUE_DATE_REMINDER, card, cardRoute],
  ["a due date without a card", DUE_DATE_REMINDER, {}, null],
  ["a message to all users", GLOBAL, card, null],
])(
  "finds the screen that a notification about %s opens",
  (_name, notificationType, data, route) => {
    const notificationData = push(notificationType, data).data;
    expect(
      notificationData && getNotificationRoute({ notificationType, notificationData }),
    ).toEqual(route);
  },
);

test.each([
  ["the open card", push(USER_MENTIONED, card), cardRoute, false],
  ["another card", push(USER_MENTIONED, { ...card, taskId: "d" }), cardRoute, true],
  ["the open space", push(TASK_LIST_CREATED, space), spaceRoute, false],
  ["another space", push(TASK_LIST_CREATED, { projectId: "t" }), spaceRoute, true],
  ["the open conversation", push(USER_MENTIONED, chat), chatRoute, false],
  ["something that opens no screen", push(GLOBAL, {}), { projectId: "s" }, true],
  ["invalid data", push(USER_MENTIONED, "{"), cardRoute, true],
])("decides whether to show a push message about %s", (_name, payload, params, isShown) => {
  expect(canShowForegroundMobileNotification(payload, { params })).toBe(isShown);
});
