import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { DesktopAppBridge } from "@/models/live/web/DesktopAppBridge";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { AnyAction } from "@/store/actions";
import type { RequestTypeName } from "@/store/requests/requestType";
import { idOf } from "../../../service/scenarios";
import { clientForTestFile } from "../../../test/client";
import { until } from "../../../test/until";
import { notificationsActions } from "./actions";
import {
  allNotificationTypes,
  NotificationCenterType,
  NotificationMethod,
} from "./notificationEnums";
import { notificationsSelectors } from "./selectors";

const client = clientForTestFile();
const { state } = client;
const { ALL } = NotificationCenterType;

/** Dispatches an action, waits for its request, and returns all requests to the service. */
async function dispatchAndGetRequests(
  action: AnyAction,
  requestType: RequestTypeName,
  objectId: string,
) {
  await client.control("DELETE requests");
  client.dispatch(action);
  await client.hasEnded(requestType, objectId);
  const requests = await client.requests();
  return requests
    .filter(({ path }) => path !== "usage/events")
    .map(({ method, path, query, body }) => [`${method} ${path}`, method === "GET" ? query : body]);
}

beforeAll(() => client.signIn("anna"));

const getListedIds = () =>
  notificationsSelectors.selectNotificationIds(state(), { notificationCenterType: ALL });
const getUnreadCount = (name: string) =>
  notificationsSelectors.selectUnreadNotificationsCount(state(), { objectId: idOf(name) });

test("counts the notifications that arrived after the notification center was last opened", async () => {
  const count = () =>
    notificationsSelectors.selectAllUnreadNotificationsSinceLastDisplayCount(state(), {
      includedNotificationTypes: allNotificationTypes,
    });
  expect([count(), client.alerts()]).toEqual([2, []]);
  const slowClock = jest.spyOn(Date, "now").mockReturnValue(1000);
  client.dispatch(notificationsActions.onSetUnreadNotificationsDisplay(ALL));
  slowClock.mockRestore();
  expect(count()).toBe(0);

  const otherPhone = await client.signInElsewhere("anna");
  const { response } = await otherPhone.call("GET users/self/latestNotificationDisplays");
  const displayedAt = state()
    .NotificationsModel.userLatestNotificationCenterDisplays.get(idOf("acme"))
    ?.get(ALL);
  expect(response).toMatchObject({ [idOf("acme")]: [{ displayedAt }] });
});

test("fetches the notifications page by page until the last page", async () => {
  const path = `GET users/self/${idOf("acme")}/notifications`;
  const query = { limit: "2", isArchived: "false" };
  const fetchPage = (force = false) =>
    dispatchAndGetRequests(
      notificationsActions.onFetchNotifications(2, false, force),
      "getUserNotifications",
      idOf("acme"),
    );
  expect(await fetchPage()).toEqual([[path, query]]);
  expect(await fetchPage()).toEqual([[path, { ...query, page: expect.any(String) }]]);
  expect(await fetchPage()).toEqual([]);
  expect(await fetchPage(true)).toEqual([[path, query]]);
  const containers = getListedIds().map((notificationId) =>
    notificationsSelectors.selectNotificationContainerId(state(), { notificationId }),
  );
  expect(containers).toEqual(
    ["Website", "Contact form loses long messages", "New navigation for small screens"].map(idOf),
  );
});

test("keeps a notification marked as read when the service refuses the request", async () => {
  const [notificationId = ""] = getListedIds();
  await client.control("POST faults", { path: "notifications/*", status: 500, times: 1 });
  expect(getUnreadCount("Website")).toBe(1);
  await dispatchAndGetRequests(
    notificationsActions.onReadNotification(notificationId),
    "updateNotification",
    notificationId,
  );
  expect(getUnreadCount("Website")).toBe(0);
  expect(notificationsSelectors.selectNotificationIsUnread(state(), { notificationId })).toBe(
    false,
  );
  expect(client.alerts()).toEqual(["Something went wrong and we can't archive notification"]);
});

test("repeats a failed fetch when the notification center is still empty", async () => {
  const path = `users/self/${idOf("acme")}/notifications`;
  await client.control("DELETE requests");
  await client.control("POST faults", { path, status: 503, times: 1 });
  client.dispatch(
    notificationsActions.onFetchNotifications(2, false, false, NotificationCenterType.CHAT),
  );
  const calls = async () => (await client.requests()).filter((request) => request.path === path);
  await until(async () => (await calls()).length === 2);
  const fetchAlerts = client
    .alerts()
    .filter((text) => text.includes("couldn't fetch notifications"));
  expect(fetchAlerts).toHaveLength(1);
});

test("marks all notifications as read, except messages that the notification center does not list", async () => {
  const card = idOf("Contact form loses long messages");
  const path = `PATCH users/self/${idOf("acme")}`;
  expect(
    await dispatchAndGetRequests(
      notificationsActions.onResetUnreadNotifications(card),
      "readObjectUserUnreadNotifications",
      card,
    ),
  ).toEqual([[`${path}/task/${card}/unreadNotifications`, { readAt: expect.any(Number) }]]);
  expect(getUnreadCount("Contact form loses long messages")).toBe(0);
  expect(getUnreadCount("New navigation for small screens")).toBe(1);

  await dispatchAndGetRequests(
    notificationsActions.onMarkAllAsRead(ALL),
    "readAllUserUnreadNotifications",
    idOf("acme"),
  );
  const unread = () => [
    getUnreadCount("New navigation for small screens"),
    getUnreadCount("anna mia"),
  ];
  expect(unread()).toEqual([0, 1]);
  await dispatchAndGetRequests(
    notificationsActions.onFetchUnreadNotifications(),
    "getUserAllUnreadNotifications",
    idOf("anna"),
  );
  expect(unread()).toEqual([0, 1]);
});

const fetchUnreadCount = async (name: string) => {
  await dispatchAndGetRequests(
    notificationsActions.onFetchUnreadNotifications(),
    "getUserAllUnreadNotifications",
    idOf("anna"),
  );
  return getUnreadCount(name);
};

test("keeps a new message unread when the request that marks older messages as read is delayed", async () => {
  const chat = idOf("anna mia");
  const mia = await client.signInElsewhere("mia");
  expect(getUnreadCount("anna mia")).toBe(1);
  const path = `users/self/*/*/${chat}/unreadNotifications`;
  await client.control("POST faults", { path, status: 503, times: 2 });
  client.dispatch(notificationsActions.onResetUnreadNotifications(chat));
  await mia.write("Are you there?", chat);
  await until(() => getUnreadCount("anna mia") === 1);
  client.dispatch(notificationsActions.onResetUnreadNotifications(chat));
  await client.control("POST feed", { action: "silence" });
  await mia.write("Call the customer today!", chat);
  await client.hasEnded("readObjectUserUnreadNotifications", chat);
  expect(await fetchUnreadCount("anna mia")).toBe(1);
  await client.control("POST feed", { action: "resume" });
});

test("marks many notifications as read in one request after a connection failure", async () => {
  const chat = idOf("anna mia");
  const mia = await client.signInElsewhere("mia");
  for (let count = 0; count < 21; count++) await mia.write("Are you there?", chat);
  await until(() => getUnreadCount("anna mia") > 20);
  const path = `users/self/*/*/${chat}/unreadNotifications`;
  await client.control("POST faults", { path, status: 503, times: 2 });
  await client.control("DELETE requests");
  client.dispatch(notificationsActions.onResetUnreadNotifications(chat));
  await client.hasEnded("readObjectUserUnreadNotifications", chat);
  expect((await client.requests()).filter(({ method }) => method === "PATCH")).toHaveLength(3);
});

test("registers the device for push messages only while it has a push token", async () => {
  const getDeviceInfo = jest.spyOn(client.container.PushNotificationsClient, "getDeviceInfo");
  const register = () =>
    dispatchAndGetRequests(
      notificationsActions.onUnmutePushNotifications(),
      "updateUserPushDevice",
      idOf("anna"),
    );
  const mute = () =>
    dispatchAndGetRequests(
      notificationsActions.onMutePushNotifications(),
      "deleteUserPushDevice",
      "t1",
    );

  getDeviceInfo.mockResolvedValue({ deviceId: "t1", deviceType: "ios" });
  expect(await register()).toEqual([["PUT users/self/pushDevices/t1", { deviceType: "ios" }]]);
  expect(await mute()).toEqual([["DELETE users/self/pushDevices/t1", {}]]);
  getDeviceInfo.mockResolvedValue(null);
  expect(await register()).toEqual([["DELETE users/self/pushDevices/t1", {}]]);
  expect(await register()).toEqual([]);
});

test("registers a desktop app under the same generated id each time", async () => {
  const isDesktopApp = jest.spyOn(DesktopAppBridge, "isDesktopApp").mockReturnValue(true);
  const register = () =>
    dispatchAndGetRequests(
      notificationsActions.onUnmutePushNotifications(),
      "updateUserPushDevice",
      idOf("anna"),
    );
  const calls = await register();
  expect(calls).toEqual([
    [expect.stringMatching(/^PUT users.self.pushDevices.[\w-]{36}$/), { deviceType: "desktopApp" }],
  ]);
  expect(await register()).toEqual(calls);
  isDesktopApp.mockRestore();
});

test("fetches the notification settings only once for each workspace", async () => {
  const path = `users/self/${idOf("acme")}/notificationsDeliverySettings`;
  const fetchSettings = () =>
    dispatchAndGetRequests(
      notificationsActions.onFetchNotificationSettings(),
      "getNotificationsSettings",
      idOf("acme"),
    );
  expect(await fetchSettings()).toEqual([[`GET ${path}`, {}]]);
  expect(await fetchSettings()).toEqual([]);
  expect(
    await dispatchAndGetRequests(
      notificationsActions.onUpdateNotificationSettings(NotificationMethod.EMAIL, false),
      "updateNotificationsSettings",
      idOf("acme"),
    ),
  ).toEqual([[`PUT ${path}`, { emailNotifications: false }]]);
  const settings = { emailNotifications: false, mobileNotifications: true };
  expect(state().NotificationsModel.notificationsSettings).toMatchObject(settings);

  const open = (name: string) =>
    client.dispatch(organizationsActions.onSetCurrentOrganizationId(idOf(name)));
  open("bolt");
  client.dispatch(notificationsActions.onFetchNotificationSettings());
  // Switch back before the response arrives.
  open("acme");
  await client.hasEnded("getNotificationsSettings", idOf("bolt"));
  expect(state().NotificationsModel.notificationsSettings).toMatchObject(settings);
});

test("cancels the registration for push messages when the user signs out", async () => {
  const getDeviceInfo = jest.spyOn(client.container.PushNotificationsClient, "getDeviceInfo");
  const register = notificationsActions.onUnmutePushNotifications();
  getDeviceInfo.mockResolvedValueOnce({ deviceId: "t1", deviceType: "ios" });
  await dispatchAndGetRequests(register, "updateUserPushDevice", idOf("anna"));

  await client.control("POST faults", { path: "users/self/pushDevices/t1", delayMs: 100 });
  await client.control("DELETE requests");
  getDeviceInfo.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    return { deviceId: "t2", deviceType: "ios" };
  });
  client.dispatch(register);
  client.dispatch(currentUserActions.onSignOut());
  await until(() => client.actions.includes(currentUserActions.onAuthenticationDeleteSuccess.type));
  const devices = (await client.requests()).filter(({ path }) => path.includes("pushDevices"));
  expect(devices).toMatchObject([{ method: "DELETE", path: "users/self/pushDevices/t1" }]);
});
