import { WebSocket } from "ws";
import * as sockets from "@/platform/openSocket";
import { serviceForTestFile } from "../../test/service";
import { ActivityFeed, type FeedSubscription } from "./ActivityFeed";
import { promiseOf } from "./Callback";

const service = serviceForTestFile();
let feed: ActivityFeed;
let subscription: FeedSubscription;
const loggedLines: string[] = [];

const waitForEvent = (event: "started" | "closed" | "message" | "error" | "reconnected") =>
  new Promise((resolve) =>
    feed.attachOnceListener(event, (...given: unknown[]) => resolve(given[0])),
  );

/**
 * Sends a feed message from the local service, and waits until the client has received it. Pings
 * trigger no event, so the notification that follows confirms them.
 */
const sendFeedMessage = async (type: string) => {
  const heard = waitForEvent("message");
  await service.control("POST feed", { action: "send", message: { type } });
  await service.control("POST feed", { action: "send", message: { type: "notification" } });
  await heard;
};

beforeAll(() => {
  jest.spyOn(console, "log").mockImplementation((line: string) => void loggedLines.push(line));
  // Mock only the timers of the client, not the ones that the network needs.
  jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "setInterval", "queueMicrotask"] });
});

const subscribe = async () => {
  subscription = await promiseOf(feed.subscribe);
  await waitForEvent("started");
  await sendFeedMessage("notification");
};

beforeEach(async () => {
  await service.signIn("mia");
  const url = `${service.address.replace("http", "ws")}/feed`;
  feed = new ActivityFeed({ url, deviceType: "ios" });
  await subscribe();
  loggedLines.length = 0;
});
afterEach(() => subscription.unsubscribe());

test("reconnects when the service stops sending pings", async () => {
  await sendFeedMessage("ping");
  jest.advanceTimersByTime(9_000);
  await sendFeedMessage("ping");
  jest.advanceTimersByTime(9_999);
  expect(loggedLines).toEqual([]);

  const reconnected = waitForEvent("reconnected");
  const send = jest.spyOn(WebSocket.prototype, "send");
  jest.advanceTimersByTime(1);
  await reconnected;
  expect(loggedLines).toEqual([
    "[Feed] | Ping not received. Reconnectiong WS...",
    "[Feed] | Attempt to connect",
    "[Feed] | Connection restored",
  ]);
  expect(send).toHaveBeenCalledWith('{"type":"setDeviceInfo","deviceType":"ios"}');
});

test.each([
  ["the connection breaks", () => service.control("POST feed", { action: "drop" })],
  [
    "the service closes all connections",
    () => service.control("POST reset").then(() => service.signIn("mia")),
  ],
  ["the service restarts", () => service.restart()],
])("reconnects after %s", async (_name, lose) => {
  const closed = waitForEvent("closed");
  await lose();
  await closed;
  const reconnected = waitForEvent("reconnected");
  jest.advanceTimersByTime(10_000);
  await reconnected;
  expect(loggedLines).toContain("[Feed] | Connection restored");
});

test("reconnects after a random delay when the service restarts", async () => {
  jest.spyOn(Math, "random").mockReturnValueOnce(0.5);
  const closed = waitForEvent("closed");
  await service.restart();
  await closed;
  jest.advanceTimersByTime(5_999);
  expect(loggedLines).toEqual([expect.stringContaining("[Feed] | Closed with code: ")]);
  const reconnected = waitForEvent("reconnected");
  jest.advanceTimersByTime(1);
  await reconnected;
});

test("tries to connect again when the service sends no welcome message", async () => {
  await service.control("POST feed", { action: "silence" });
  const started = waitForEvent("started");
  subscription.reconnect();
  await started;
  await service.control("POST feed", { action: "resume" });
  jest.advanceTimersByTime(9_000);
  await sendFeedMessage("ping");
  const reconnected = waitForEvent("reconnected");
  jest.advanceTimersByTime(1_000);
  await reconnected;
  expect(loggedLines).toContain("[Feed] | Connection restored");
});

test("closes a socket that opens after a newer connection attempt has started", async () => {
  const openSocket = jest.spyOn(sockets, "openSocket");
  subscription.reconnect();
  subscription.reconnect();
  const late = openSocket.mock.results[0]?.value as WebSocket;
  await new Promise((closed) => late.on("close", closed));
  expect(late.readyState).toBe(WebSocket.CLOSED);
});

test("does not reconnect after the app has closed the feed", async () => {
  const closed = waitForEvent("closed");
  subscription.close();
  await closed;
  jest.advanceTimersByTime(60_000);
  expect(loggedLines).toEqual([expect.stringContaining("[Feed] | Closed with code: ")]);

  const reconnected = waitForEvent("reconnected");
  subscription.reconnect();
  await reconnected;
  const listener = jest.fn();
  subscription.on("closed", listener);
  subscription.unsubscribe();
  feed.attachListener("closed", listener);
  await subscribe();
  expect(listener).not.toHaveBeenCalled();
});

test("stays connected when a message listener throws an error", async () => {
  const failure = new Error("Nobody expects this");
  feed.attachOnceListener("message", () => {
    throw failure;
  });
  const error = waitForEvent("error");
  await service.control("POST feed", { action: "send", message: { type: "entity" } });
  expect(await error).toBe(failure);
  await sendFeedMessage("notification");
});
