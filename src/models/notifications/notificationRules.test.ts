import { Map as Table } from "immutable";
import { isNativeApp } from "@/platform/platformInfo";
import type { NotificationCenterOpenTimes } from "./actions";
import { Notification, NotificationExternalData } from "./Notification";
import { NotificationCenterType, NotificationType } from "./notificationEnums";
import { getNotificationPathConfig } from "./notificationPath";
import {
  checkWasNotificationDisplayedBefore,
  hasAccessToNotification,
  isNotificationVisible,
} from "./notificationRules";

jest.mock("@/platform/platformInfo", () => ({ isNativeApp: jest.fn(() => true) }));

const {
  CONVERSATION_MESSAGE_SENT,
  GLOBAL,
  PROJECT_UPDATED,
  TASK_LIST_UPDATED,
  TASK_UPDATED,
  USER_MENTIONED,
} = NotificationType;
const { ACTION_BASED, ALL, CHAT } = NotificationCenterType;

const createChangesData = (...names: readonly string[]) =>
  NotificationExternalData.from({ changedProps: names.map((propertyName) => ({ propertyName })) });

test.each([
  ["a card's new progress and source", TASK_UPDATED, createChangesData("progress", "source")],
  ["a card without details of its changes", TASK_UPDATED, createChangesData()],
  ["a list's new name", TASK_LIST_UPDATED, createChangesData("name")],
  ["a message to all users", GLOBAL, createChangesData()],
])("shows a notification about %s", (_name, type, data) => {
  expect(isNotificationVisible(Notification.make({ type }), data, ALL)).toBe(true);
});

test.each([
  ["a card's new description", TASK_UPDATED, createChangesData("description"), ALL],
  ["a space's new name", PROJECT_UPDATED, createChangesData("name"), ALL],
  ["a space's new colour", PROJECT_UPDATED, createChangesData("color"), ALL],
  ["a chat message", CONVERSATION_MESSAGE_SENT, createChangesData(), ALL],
  ["a card in the center for chats", TASK_UPDATED, createChangesData("progress"), CHAT],
  ["a message to all users outside a center", GLOBAL, createChangesData(), undefined],
])("hides a notification about %s", (_name, type, data, center) => {
  expect(isNotificationVisible(Notification.make({ type }), data, center)).toBe(false);
});

test("hides notifications about spaces that the user can't open", () => {
  const hasAccess = (data: object) =>
    hasAccessToNotification(["s"], NotificationExternalData.from(data));
  expect([{ projectId: "s" }, { projectId: "t" }, {}].map(hasAccess)).toEqual([true, false, true]);
  expect(hasAccessToNotification(["s"], undefined)).toBe(false);
});

const createOpenTimes = (
  chat: number,
  actions: number,
  all: number | null,
): NotificationCenterOpenTimes =>
  Table([
    [CHAT, chat],
    [ACTION_BASED, actions],
    [ALL, all],
  ]);

test.each([
  [
    "the only notification center of this app",
    true,
    TASK_UPDATED,
    createOpenTimes(9, 9, 5),
    [4, 5],
  ],
  [
    "the web client's notification center for changes",
    false,
    TASK_UPDATED,
    createOpenTimes(9, 5, 9),
    [4, 5],
  ],
  [
    "the web client's notification center for chats",
    false,
    USER_MENTIONED,
    createOpenTimes(5, 9, 9),
    [4, 5],
  ],
  ["all notification centers", false, CONVERSATION_MESSAGE_SENT, createOpenTimes(5, 9, 9), [4, 5]],
  [
    "the last unopened notification center",
    false,
    CONVERSATION_MESSAGE_SENT,
    createOpenTimes(5, 9, null),
    [],
  ],
])("counts notifications as new until the user opens %s", (_name, isPhone, type, times, shown) => {
  jest.mocked(isNativeApp).mockReturnValue(isPhone);
  const wasShown = (createdAt: number) =>
    checkWasNotificationDisplayedBefore(times, type, createdAt);
  expect([4, 5, 6].filter(wasShown)).toEqual(shown);
});

test.each([
  ["in a card's chat", { taskId: "c" }, "task", "c"],
  ["in a space's chat", { taskId: "c", projectId: "s" }, "project", "s"],
  ["without a card or space", {}, null, null],
])(
  "finds the message of a mention notification %s",
  (_name, container, containerType, containerId) => {
    const data = NotificationExternalData.from({
      ...container,
      messageId: "m",
      messageValue: "Hi",
    });
    expect(getNotificationPathConfig(USER_MENTIONED, data)).toMatchObject({
      targetType: "message",
      targetValue: "Hi",
      containerType,
      containerId,
    });
  },
);
