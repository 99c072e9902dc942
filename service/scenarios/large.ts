/*
 * Generates a large amount of data for benchmarks on top of an existing "Acme" workspace. Combined
 * word lists give the names of users and spaces, and index arithmetic decides who joins which
 * space, what a card contains and who sends a message. Apart from the random message ids and the
 * times, each run gives the same result. "Warehouse" must be added before its long chat.
 */
import { randomUUID } from "node:crypto";
import { addMessage, markChatAsRead } from "../chat";
import type { Data } from "../Data";
import { addWorkspaceMember } from "../spaces";
import { hoursAgo } from "./chats";
import { idOf } from "./ids";
import { addUser } from "./people";
import { addSpace } from "./spaces";

/**
 * The sizes of these lists set the totals: 15 first names times 20 last names make 300 users, and
 * 10 colours times 40 places make 400 spaces. Changing a list changes those numbers.
 */
const firstNames = "Ada Ben Cleo Dan Eva Finn Greta Hugo Ida Jan Kaja Leo Mona Nils Ola".split(" ");
const lastNames =
  "Adler Berg Costa Dahl Evans Fischer Garcia Haas Ivanov Jensen Kowal Lind Moreau Novak Olsen Petit Quinn Rossi Sato Toth".split(
    " ",
  );
const colours = "Amber Azure Black Brown Coral Green Grey Ivory Lilac Olive".split(" ");
const places =
  "Aisle Attic Barn Bay Cabin Cellar Corner Depot Dock Farm Garage Garden Gate Hall Harbour Hut Kiosk Lab Lane Lodge Loft Market Mill Office Pier Plant Porch Quay Ramp Roof School Shed Shop Stable Station Store Studio Tower Vault Yard".split(
    " ",
  );

/** Adds 300 users, 400 spaces, and the space "Warehouse" with 5,000 cards and 10,000 messages. */
export function addLargeScenario(data: Data) {
  const names = firstNames.flatMap((first) => lastNames.map((last) => [first, last] as const));
  const people = names.map(([first, last]) => {
    const name = `${first}.${last}`.toLowerCase();
    addUser(data, name, first, last);
    // The last argument gives the membership an id of the same form as "acme igor", so it can be
    // found by name like the others.
    addWorkspaceMember(data, idOf("acme"), idOf(name), "member", idOf(`acme ${name}`));
    return name;
  });
  // There are more spaces than people, so the remainder starts over: space 300, "Ivory Loft", gets
  // the person at 0, "ada.adler", who is also in space 0, "Amber Aisle". The first 100 people thus
  // get two spaces each.
  for (const [place, name] of colours
    .flatMap((colour) => places.map((place) => `${colour} ${place}`))
    .entries()) {
    addSpace(data, {
      workspace: "acme",
      name,
      people: {
        anna: "manager",
        adam: "member",
        [people[place % people.length] ?? "mia"]: "member",
      },
      board: {},
    });
  }
  addSpace(data, {
    workspace: "acme",
    name: "Warehouse",
    people: { anna: "manager", adam: "member", mia: "member" },
    board: createLargeBoard(),
  });
  // Mia is listed twice and so sends twice as many turns as the others. With the first three
  // generated people the list has seven entries.
  addLongChat(data, idOf("Warehouse"), ["adam", "mia", "anna", "mia", ...people.slice(0, 3)]);
}

/** Creates 40 lists of 125 cards. Some cards have people, tags or checklists. */
const createLargeBoard = () =>
  Object.fromEntries(
    Array.from({ length: 40 }, (_shelf, shelf) => [
      `Shelf ${shelf + 1}`,
      Array.from({ length: 125 }, (_box, box) => ({
        name: `Box ${shelf + 1}-${box + 1}`,
        people: box % 2 ? ["mia"] : [],
        tags: box % 3 ? [] : ["bug", "urgent"],
        checklist: box % 5 ? [] : ["x Unpack it", "Count it"],
        ...(box % 4 === 0 && { due: box % 30 }),
      })),
    ]),
  );

/**
 * The texts vary in length and include bold text, line breaks, an emoji code, a link and a quote,
 * so the long chat has rows of different heights and kinds.
 */
const messageTexts = [
  "Who has the keys?",
  "On my way.",
  "The lorry comes at **seven**, not at eight.\nPlease keep the ramp free.",
  "Thanks :+1:",
  "Three boxes are missing. I have looked on every shelf, behind the ramp and in the office; nobody has seen them since the last delivery, and the list says that they came.",
  "Here is the plan: https://warehouse.vendaro.test/plans/next-week",
  "> Three boxes are missing.\n\nFound them!",
];

/** Adds 10,000 messages, one every ten minutes. Anna has read all messages except the last 40. */
function addLongChat(data: Data, containerId: string, people: readonly string[]) {
  // Place 0 is 10,000 / 6 hours old, about 69 days, and the last message is ten minutes old. Place
  // 7 shows how text and sender cycle apart: the texts start over with "8. Who has the keys?",
  // while the sender is entry 2, Anna. The number in front keeps the texts distinct.
  const messages = Array.from({ length: 10_000 }, (_message, place) =>
    addMessage(data, {
      id: randomUUID(),
      organizationId: idOf("acme"),
      containerType: "project",
      containerId,
      // Each user sends three messages in a row.
      senderId: idOf(people[Math.floor(place / 3) % people.length] ?? ""),
      content: `${place + 1}. ${messageTexts[place % messageTexts.length]}`,
      createdAt: hoursAgo((10_000 - place) / 6),
      isLinkPreviewEnabled: true,
    }),
  );
  // Counted from the end, -41 is index 9,959, which leaves the 40 messages from 9,960 to 9,999
  // after it.
  const lastRead = messages.at(-41);
  if (lastRead) markChatAsRead(data, idOf("anna"), lastRead);
}
