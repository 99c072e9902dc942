import { followList, openWindow, showNewer, showOlder, type ChatWindow } from "./chatWindow";

const chat = (length: number, from = 0) =>
  Array.from({ length }, (_item, place) => ({
    id: `${from + place}`,
    timestamp: from + place,
    type: "message" as const,
  }));
const shown = (window: ChatWindow | undefined) => window && [window.first, window.last];

test.each([
  { name: "in the middle", id: "50", shows: [49, 66] },
  { name: "at the oldest message", id: "0", shows: [0, 17] },
  { name: "at the newest message", id: "99", shows: [82, 99] },
  { name: "in the middle of a high message", id: "50", offset: 30, shows: [50, 66] },
  { name: "below the upper edge", id: "50", offset: -100, shows: [47, 64] },
  { name: "with all of a short chat", id: "2", length: 5, shows: [0, 4] },
  { name: "without the message", id: "gone", shows: [0, -1] },
])("a chat opens $name", ({ id, offset = 0, length = 100, shows }) => {
  expect(shown(openWindow(chat(length), { id, offset }, 800))).toEqual(shows);
});

const window = { list: chat(100), first: 40, last: 60 };

test("the window grows by whole items, up to the ends of the chat", () => {
  expect(shown(showOlder(window, 15.63))).toEqual([24, 60]);
  expect(shown(showNewer(window, 15.63))).toEqual([40, 75]);
  expect(shown(showOlder(showNewer(window, 1000), 1000))).toEqual([0, 99]);
});

test.each([
  { name: "a message comes below", list: chat(101), shows: [40, 61] },
  { name: "older ones come in above the oldest", first: 0, list: chat(120, -20), shows: [0, 80] },
  { name: "one is deleted", list: chat(100).filter(({ id }) => id !== "50"), shows: [40, 59] },
  { name: "all are gone", list: chat(20, 200), shows: undefined },
])("the window follows when $name", ({ list, first = window.first, shows }) => {
  expect(shown(followList({ ...window, first }, list))).toEqual(shows);
});
