import {
  updateWindowItems,
  createWindowAt,
  addNewerItems,
  addOlderItems,
  type ChatWindow,
} from "./chatWindow";

const createItems = (length: number, from = 0) =>
  Array.from({ length }, (_item, place) => ({
    id: `${from + place}`,
    timestamp: from + place,
    type: "message" as const,
  }));
const getShownRange = (window: ChatWindow | undefined) => window && [window.first, window.last];

test.each([
  { name: "in the middle", id: "50", shows: [49, 66] },
  { name: "at the oldest message", id: "0", shows: [0, 17] },
  { name: "at the newest message", id: "99", shows: [82, 99] },
  { name: "in the middle of a long message", id: "50", offset: 30, shows: [50, 66] },
  { name: "with a message below the top edge", id: "50", offset: -100, shows: [47, 64] },
  { name: "and is shorter than the screen", id: "2", length: 5, shows: [0, 4] },
  { name: "at a deleted message", id: "gone", shows: [0, -1] },
])(
  "when a chat opens $name, renders this range of items: $shows",
  ({ id, offset = 0, length = 100, shows }) => {
    expect(getShownRange(createWindowAt(createItems(length), { id, offset }, 800))).toEqual(shows);
  },
);

const window = { list: createItems(100), first: 40, last: 60 };

test("shows more items when the user scrolls, up to the first and the last one", () => {
  expect(getShownRange(addOlderItems(window, 15.63))).toEqual([24, 60]);
  expect(getShownRange(addNewerItems(window, 15.63))).toEqual([40, 75]);
  expect(getShownRange(addOlderItems(addNewerItems(window, 1000), 1000))).toEqual([0, 99]);
});

test.each([
  { name: "a new message", list: createItems(101), shows: [40, 61] },
  { name: "a page of older messages", first: 0, list: createItems(120, -20), shows: [0, 80] },
  { name: "a deletion", list: createItems(100).filter(({ id }) => id !== "50"), shows: [40, 59] },
  { name: "the deletion of all messages", list: createItems(20, 200), shows: undefined },
])("after $name, renders the message range $shows", ({ list, first = window.first, shows }) => {
  expect(getShownRange(updateWindowItems({ ...window, first }, list))).toEqual(shows);
});
