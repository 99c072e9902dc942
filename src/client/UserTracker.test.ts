/*
 * Runs a tracker and its stored queue against a test service, and checks which events stay in
 * storage and which leave it. Setup empties the storage entry and the recorded requests before
 * building a new agent, queue and tracker. Since `track` returns before anything is sent, the
 * tests poll the recorded requests or the queue, and only then compare requests. The last test
 * drives the queue alone, without the tracker.
 */
import { getRecordedRequests } from "../../test/control";
import { serviceForTestFile } from "../../test/service";
import { until } from "../../test/until";
import { promiseOf } from "./Callback";
import { HttpAgent } from "./HttpAgent";
import { createLocalStorage } from "./localStorage";
import { LocalStorageQueue } from "./LocalStorageQueue";
import { UserTracker, type UsageEvent } from "./UserTracker";
import { UserTrackerEvent } from "./UserTrackerEvent";

/**
 * Must equal the key that `LocalStorageQueue` uses, because the last test reads and damages that
 * entry directly.
 */
const QUEUE_STORAGE_KEY = "__kx3_tracker_queue";
const storage = createLocalStorage();

const service = serviceForTestFile();
let tracker: UserTracker;
let queue: LocalStorageQueue<UsageEvent>;

beforeEach(async () => {
  // Events left in storage by an earlier test would otherwise go out with the next tracked event.
  await promiseOf(storage.removeItem, QUEUE_STORAGE_KEY);
  await service.control("DELETE requests");
  const agent = new HttpAgent({ baseUrl: `${service.address}/api` });
  queue = new LocalStorageQueue(storage);
  tracker = new UserTracker(agent, queue, { isUserTrackerEnabled: true, platform: "ios" });
});

const getRequests = () => getRecordedRequests(service.control);

/**
 * Counts only requests that already have a status, so a request still waiting for its answer does
 * not end the wait.
 */
const hasResponses = async (count: number) =>
  (await getRequests()).filter(({ status }) => status).length >= count;
/**
 * A missing entry gives null, and `undefined === 0` is false. The wait therefore cannot end before
 * the first push; it ends once `remove` has left an empty list.
 */
const isQueueEmpty = async () => (await promiseOf(queue.getAll))?.length === 0;

test.each([503, 429])("sends usage events again after the HTTP status %s", async (status) => {
  await service.control("POST faults", { path: "usage/events", status, times: 1 });
  tracker.setUserId("mia");
  tracker.track(UserTrackerEvent.cardCreated, { source: "board" });
  await until(() => hasResponses(1));
  // Clears the user id for later events only. The stored card event keeps "mia", because `track`
  // copies the context into the event.
  tracker.setUserId();
  tracker.track(UserTrackerEvent.spaceCreated);
  tracker.track(UserTrackerEvent.spaceListCreated);
  // Both pushes take their turns before the next `getAll`, so the two new events travel in one
  // request with the card event.
  await until(isQueueEmpty);

  const card = { name: "Card Created", userId: "mia", properties: { source: "board" } };
  const others = [{ name: "Space Created", properties: {} }, { name: "Space List Created" }];
  // `toMatchObject` also compares the array length, so exactly two requests are expected, with the
  // failed event first in the second one.
  expect(await getRequests()).toMatchObject([
    { status, body: { events: [card] } },
    { status: 200, body: { events: [card, ...others] } },
  ]);
});

test("deletes usage events that the service refuses", async () => {
  // A 404 counts as a permanent refusal, so `send` returns true and the event is removed without a
  // second request.
  await service.control("POST faults", { path: "usage/events", status: 404, times: 1 });
  tracker.track(UserTrackerEvent.cardCreated);
  await until(isQueueEmpty);
  expect(await getRequests()).toMatchObject([{ status: 404 }]);
});

test("throws an error when the stored usage events are damaged", async () => {
  const events = new LocalStorageQueue<{ id: string }>(storage);
  const text = () => promiseOf(storage.getItem, QUEUE_STORAGE_KEY);
  expect(await promiseOf(events.getAll)).toBeNull();
  // Removing from a missing entry does not fail; it writes the text "null".
  await promiseOf(events.remove, { id: "a" });
  expect(await text()).toBe("null");
  for (const id of ["a", "b", "a", "c"]) await promiseOf(events.push, { id });
  // Removes both entries with the id "a", and keeps the order of the others.
  await promiseOf(events.remove, { id: "a" });
  expect(await text()).toBe('[{"id":"b"},{"id":"c"}]');

  // Text that cannot be parsed must reject both operations instead of being taken for an empty
  // queue.
  await promiseOf(storage.setItem, QUEUE_STORAGE_KEY, "[{");
  for (const operation of [events.push, events.remove]) {
    await expect(promiseOf(operation, { id: "d" })).rejects.toThrow(SyntaxError);
  }
});
