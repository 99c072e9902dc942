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
  ["a card's new description", TASK_UPDATED, createChangesData("description"), ALL, false],
  [
    "a card's new progress and description",
    TASK_UPDATED,
    createChangesData("progress", "source"),
    ALL,
    true,
  ],
  ["a card without details of its changes", TASK_UPDATED, createChangesData(), ALL, true],
  ["a space's new name", PROJECT_UPDATED, createChangesData("name"), ALL, false],
  ["a space's new colour", PROJECT_UPDATED, createChangesData("color"), ALL, false],
  ["a list's new name", TASK_LIST_UPDATED, createChangesData("name"), ALL, true],
  ["a chat message", CONVERSATION_MESSAGE_SENT, createChangesData(), ALL, false],
  [
    "a card's new progress in the center for chats",
    TASK_UPDATED,
    createChangesData("progress"),
    CHAT,
    false,
  ],
  ["a message to all users", GLOBAL, createChangesData(), ALL, true],
  [
    "a message to all users outside a notification center",
    GLOBAL,
    createChangesData(),
    undefined,
    false,
  ],
])(
  "decides whether the user sees a notification about %s",
  (_name, type, data, center, isListed) => {
    expect(isNotificationVisible(Notification.make({ type }), data, center)).toBe(isListed);
  },
);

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
    "a notification center that was never opened",
    false,
    CONVERSATION_MESSAGE_SENT,
    createOpenTimes(5, 9, null),
    [],
  ],
])(
  "counts only notifications as new that arrived after the user opened %s",
  (_name, isPhone, type, times, shown) => {
    jest.mocked(isNativeApp).mockReturnValue(isPhone);
    const wasShown = (createdAt: number) =>
      checkWasNotificationDisplayedBefore(times, type, createdAt);
    expect([4, 5, 6].filter(wasShown)).toEqual(shown);
  },
);

test.each([
  ["in a card's chat", { taskId: "c" }, "task", "c"],
  ["in a space's chat", { taskId: "c", projectId: "s" }, "project", "s"],
  ["without a card or space", {}, null, null],
])(
  "finds the message that contains a mention %s",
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
