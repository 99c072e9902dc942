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
  ["a new message on a card", TASK_MESSAGE_SENT, card, "/projects/s/chat/tasks?taskId=a%2Fb"],
  ["a mention in the chat of a space", USER_MENTIONED, space, "/projects/s/chat/tasks"],
  [
    "a mention in a group chat",
    USER_MENTIONED,
    chat("group-chat"),
    "/conversations/h/chat/members",
  ],
  [
    "a mention in a direct chat",
    USER_MENTIONED,
    chat("direct-chat"),
    "/conversations/h/chat/tasks",
  ],
  ["a new list", TASK_LIST_CREATED, space, "/projects/s/chat/settings/"],
  ["a new card without an id", TASK_CREATED, space, null],
  ["a message to all users", GLOBAL, space, null],
])("returns the page link for a notification about %s", (_name, notificationType, data, link) => {
  const notificationData = NotificationExternalData.from(data);
  expect(getLinkFromNotification({ notificationType, notificationData })).toBe(link);
});

test.each([
  ["the chat that is open", false, "/projects/s/chat/tasks", undefined, space],
  ["the chat of a space that is not open", true, "/projects/t/chat/tasks", undefined, space],
  ["the card that is open", false, "/projects/s/chat/tasks", "a/b", card],
  ["the chat behind an open card", true, "/projects/s/chat/tasks", "c", space],
  ["the chat of a space whose board is open", true, "/projects/s/board", undefined, space],
])("decides whether to show a notification about %s: %s", (_name, isShown, path, taskId, data) => {
  jest.mocked(getPagePath).mockReturnValue(path);
  jest.mocked(getPageQuery).mockReturnValue({ taskId });
  const news = { notificationType: USER_MENTIONED, data: NotificationExternalData.from(data) };
  expect(canShowForegroundWebNotification(news)).toBe(isShown);
});

test("alternates the icon of the desktop app while both notifications and messages are unread", () => {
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
