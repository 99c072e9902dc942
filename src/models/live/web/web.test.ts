import { NotificationExternalData } from "@/models/notifications/Notification";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { getDesktopShell, getPagePath, getPageQuery } from "@/platform/page";
import { canShowForegroundWebNotification } from "./canShowForegroundWebNotification";
import { DesktopAppBridge } from "./DesktopAppBridge";
import { getLinkFromNotification } from "./getLinkFromNotification";

jest.mock("@/platform/page");

const { GLOBAL, TASK_CREATED, TASK_LIST_CREATED, TASK_MESSAGE_SENT, USER_MENTIONED } =
  NotificationType;

const card = { projectId: "s", taskId: "a/b" };
const space = { projectId: "s", projectType: "project" };
const chat = (projectType: string) => ({ projectId: "p", projectType, conversationId: "h" });

test.each([
  ["a message on a card", TASK_MESSAGE_SENT, card, "/projects/s/chat/tasks?taskId=a%2Fb"],
  ["a mention in a space", USER_MENTIONED, space, "/projects/s/chat/tasks"],
  ["one in a group", USER_MENTIONED, chat("group-chat"), "/conversations/h/chat/members"],
  ["one between two", USER_MENTIONED, chat("direct-chat"), "/conversations/h/chat/tasks"],
  ["a new list", TASK_LIST_CREATED, space, "/projects/s/chat/settings/"],
  ["a new card that is not named", TASK_CREATED, space, null],
  ["a notice to everybody", GLOBAL, space, null],
])("where %s leads in a browser", (_name, notificationType, data, link) => {
  const notificationData = NotificationExternalData.from(data);
  expect(getLinkFromNotification({ notificationType, notificationData })).toBe(link);
});

test.each([
  ["the open chat", "/projects/s/chat/tasks", undefined, space, false],
  ["the chat of another space", "/projects/t/chat/tasks", undefined, space, true],
  ["the open card", "/projects/s/chat/tasks", "a/b", card, false],
  ["what lies behind an open card", "/projects/s/chat/tasks", "c", space, true],
  ["a space whose board is open", "/projects/s/board", undefined, space, true],
])("whether news of %s are shown", (_name, path, taskId, data, isShown) => {
  jest.mocked(getPagePath).mockReturnValue(path);
  jest.mocked(getPageQuery).mockReturnValue({ taskId });
  const news = { notificationType: USER_MENTIONED, data: NotificationExternalData.from(data) };
  expect(canShowForegroundWebNotification(news)).toBe(isShown);
});

test("the icon of the desktop app alternates while two kinds are unread", () => {
  const shell = { send: jest.fn(), on: jest.fn(), off: jest.fn() };
  jest.mocked(getDesktopShell).mockReturnValue(shell);
  DesktopAppBridge.updateTray(true, true);
  DesktopAppBridge.updateTray(true, true);
  DesktopAppBridge.updateTray(false, true);
  DesktopAppBridge.updateTray();
  expect(shell.send.mock.calls.map(([, tray]) => tray as string)).toEqual([
    "unreadNotifications",
    "unreadMessages",
    "clear",
  ]);
});
