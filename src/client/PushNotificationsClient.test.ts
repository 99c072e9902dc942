import type { PushMessage, PushMessages } from "@/platform/pushMessages";
import {
  AndroidPushNotificationsClient,
  IosPushNotificationsClient,
} from "./PushNotificationsClient";

/** Creates a mock of a device that allows notifications. `phone` records what it shows. */
function createMockDevice() {
  const listeners = { message: (_message: PushMessage) => {}, token: (_token: string) => {} };
  const phone = { ...listeners, currentToken: "t1", shown: [] as object[], asked: 0 };
  const messages: PushMessages = {
    hasPermission: async () => true,
    requestPermission: async () => (phone.asked += 1) > 0,
    // On iOS and Android, requesting the token also triggers the token event.
    getToken: async () => {
      setImmediate(() => phone.token(phone.currentToken));
      return phone.currentToken;
    },
    unregister: async () => {},
    onToken: (listener) => void (phone.token = listener),
    onMessage: (listener) => void (phone.message = listener),
    onBackgroundMessage() {},
    onOpened() {},
    takeLastOpened: () => undefined,
    createChannel: async () => {},
    dismiss: async () => {},
    dismissAll: async () => {},
    show: async ({ title, data }, channelId) => phone.shown.push({ title, data, channelId }),
  };
  return { phone, messages };
}

const options = {
  androidChannelId: "vendaro",
  onNotificationOpened: () => true,
  isSignedIn: async () => true,
};
const logger = { info() {}, error: jest.fn() };
const message = {
  id: "m1",
  title: "Mia",
  body: "Hi",
  data: { title: "Mia", body: "Hi", data: "{" },
};

test("Android shows no push message about the screen that the user has open", async () => {
  const { phone, messages } = createMockDevice();
  const client = new AndroidPushNotificationsClient(messages, options, logger);
  await client.init();
  expect(phone.asked).toBe(0);

  const canShow = jest.fn().mockReturnValue(false);
  client.setForegroundFilter(canShow);
  phone.message(message);
  await client.subscribeBackgroundNotificationClick()(message);
  expect(canShow.mock.calls).toEqual([[message]]);
  expect(phone.shown).toEqual([{ title: "Mia", data: { data: "{" }, channelId: "vendaro" }]);
});

test("iOS requests permission, and shows every push message with its data", async () => {
  const { phone, messages } = createMockDevice();
  const client = new IosPushNotificationsClient(messages, options, logger);
  await client.init();
  client.setForegroundFilter(() => false);
  phone.message(message);
  await new Promise(setImmediate);
  expect(phone).toMatchObject({ asked: 1, shown: [{ title: "Mia", data: message.data }] });
});

test("reports a new token once, even if the listener requests the token again", async () => {
  const { phone, messages } = createMockDevice();
  const client = new IosPushNotificationsClient(messages, options, logger);
  await client.getDeviceInfo();
  const register = jest.fn(() => void client.getDeviceInfo());
  client.onTokenRefresh(register);
  phone.currentToken = "t2";
  phone.token("t2");
  for (let turn = 0; turn < 5; turn++) await new Promise(setImmediate);
  expect(register.mock.calls).toEqual([["t2"]]);
});
