import { NotificationType } from "@/models/notifications/notificationEnums";
import { getDesktopShell } from "@/platform/page";
import { isNativeApp } from "@/platform/platformInfo";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";

jest.mock("@/platform/page", () => ({
  ...jest.requireActual<object>("@/platform/page"),
  getDesktopShell: jest.fn(() => null),
}));
jest.mock("@/platform/platformInfo", () => ({
  ...jest.requireActual<object>("@/platform/platformInfo"),
  isNativeApp: jest.fn(() => true),
}));

const client = webClientForTestFile();
beforeAll(() => client.signIn("anna"));

const sendFeedMessage = (message: object) =>
  client.control("POST feed", { action: "send", message });

test("forwards push notifications from the feed to the desktop app", async () => {
  const shell = { send: jest.fn(), on: jest.fn(), off: jest.fn() };
  jest.mocked(getDesktopShell).mockReturnValue(shell);
  await sendFeedMessage({
    type: "pushNotification",
    notificationType: NotificationType.TASK_LIST_CREATED,
    organizationId: "acme",
    pushNotification: { title: "Mia", content: "A new list" },
    data: { projectId: "s" },
  });
  await until(() => shell.send.mock.calls.length > 0);
  expect(shell.send.mock.calls).toEqual([
    [
      "sendPushNotification",
      { title: "Mia", body: "A new list", organizationId: "acme" },
      "/projects/s/chat/settings/",
      true,
    ],
  ]);
});

test("announces a page reload for a new version only in a browser", async () => {
  const restart = { type: "controlCommand", data: { type: "restart-app" } };
  const alert = "We've got some exciting changes! App will be reloaded in a few seconds...";
  await sendFeedMessage(restart);
  await sendFeedMessage({ type: "onlineStatus", userId: "somebody", isOnline: true });
  await until(() => client.actions.includes("UsersModel/onSetIsUserOnline"));
  expect(client.alerts()).toEqual([]);

  jest.mocked(isNativeApp).mockReturnValue(false);
  const { AppEventEmitter, ReconnectHandler } = client.container;
  Object.assign(ReconnectHandler, { refreshTimeout: 10 });
  const refresh = jest.fn();
  AppEventEmitter.on("appRefresh", refresh);
  await sendFeedMessage({ type: "controlCommand" }); // an incomplete command must be ignored
  await sendFeedMessage(restart);
  await until(() => refresh.mock.calls.length > 0);
  expect(client.alerts()).toEqual([alert]);
});
