/*
 * Fills the chats of demo spaces and cards with messages, images and reactions of various ages.
 * The conversations are constants that name users, spaces and cards; addTeamChats turns the names
 * into ids and adds the messages one by one. After each older message it moves the read mark of
 * the members forward, so that the recent end of a chat stays unread. This needs the spaces, their
 * members and the cards to be in the data already, and the lines of a chat to run from oldest to
 * newest.
 */
import { addMessage, markChatAsRead, getMessages } from "../../chat";
import type { Data } from "../../Data";
import { createLinkId, type ChatContainer } from "../../entities";
import type { Files } from "../../Files";
import { findProject } from "../../spaces";
import { hoursAgo } from "../chats";
import { idOf } from "../ids";
import { makePastChange, READ_AFTER_HOURS } from "./makePastChange";
import { addPicture } from "./pictures";

interface TeamMessage {
  /**
   * Short name of the sender, as given to addUser. It becomes an id through idOf.
   */
  readonly by: string;
  /** Hours since the message was sent. */
  readonly at: number;
  /**
   * Also the source of the message's id, so two messages must not have the same text, even in
   * different chats.
   */
  readonly text: string;
  /** Names of images that the user sent after the text. */
  readonly pictures?: readonly string[];
  /** Emoji reactions to the message, by the name of the user. */
  readonly reactions?: Readonly<Record<string, string>>;
}

/**
 * Writes a mention into a text. It holds the user's id instead of the name, so the argument has to
 * be the short name from which the user's id was made.
 */
const to = (name: string) => `<@${idOf(name)}>`;

/**
 * The ages fall from line to line, and a new message has to keep that order. The text that begins
 * with `Five weeks to go` is repeated in events.ts, where a new card refers to this message by the
 * id made from it. Change both together.
 */
const webSiteMessages: readonly TeamMessage[] = [
  {
    by: "anna",
    at: 330,
    text: "Welcome to the new web site, everybody! Here we talk about all of it.",
  },
  {
    by: "anna",
    at: 329.9,
    text: "The plan in three steps:\n- decide what goes\n- build what stays\n- *celebrate*",
  },
  { by: "ben", at: 328, text: "I like step three.", reactions: { anna: ":joy:", mia: ":joy:" } },
  {
    by: "lena",
    at: 240,
    text: "First ideas for the start page. The second one is my favourite.",
    pictures: ["Morning ride.png", "Evening ride.png"],
    reactions: { mia: ":heart:", sara: ":heart:", anna: ":+1:" },
  },
  { by: "mia", at: 239, text: "Oh, the evening! :heart_eyes:" },
  { by: "tom", at: 238.5, text: "Is that our test track?" },
  { by: "lena", at: 238, text: "Almost. I moved the sun a little." },
  {
    by: "ben",
    at: 150,
    text: "The new server is up. It answers in `40 ms`, the old one took `900`.",
  },
  { by: "adam", at: 149, text: "And it costs half. Well done!", reactions: { ben: ":tada:" } },
  {
    by: "sara",
    at: 97,
    text: "> I never know which size to take\nSeven of ten customers said this. Can we do something about it?",
  },
  {
    by: "lena",
    at: 96,
    text: `I have a drawing for it. ${to("mia")} could you write three short sentences?`,
  },
  { by: "mia", at: 95, text: "On it." },
  {
    by: "ben",
    at: 52,
    text: "Whoever wants to try the new basket: https://preview.larkspur.test/basket",
  },
  {
    by: "sara",
    at: 51,
    text: "Works on my phone. On the old tablet the button is *below* the keyboard.",
  },
  { by: "ben", at: 50, text: "Thanks, I see it too. Mended in an hour." },
  {
    by: "anna",
    at: 26,
    text: "Five weeks to go. Please look at your cards and tell me if a date is wrong.",
  },
  { by: "tom", at: 25, text: "The spare parts need a week more. There are simply too many bolts." },
  {
    by: "mia",
    at: 3,
    text: `${to("anna")} the text on warranty is ready. Shall the lawyer see it first?`,
  },
  {
    by: "lena",
    at: 1.2,
    text: "New colours for the frame, straight from the workshop:",
    pictures: ["Frame in blue.png"],
  },
  { by: "ben", at: 0.4, text: "The blue one, please." },
];

/**
 * The last two messages are only hours old, while the others are days old, so this chat has both a
 * long past and a recent end.
 */
const cargoBikeMessages: readonly TeamMessage[] = [
  {
    by: "tom",
    at: 190,
    text: "First ride with potatoes in the box: nothing broke.",
    pictures: ["Potatoes.png"],
    reactions: { anna: ":clap:", gus: ":muscle:" },
  },
  { by: "gus", at: 188, text: "I carried them up again. Something did break: my back." },
  { by: "adam", at: 72, text: "The supplier can send the motors on the 14th." },
  { by: "tom", at: 71, text: "That is late, but it works." },
  {
    by: "gus",
    at: 6,
    text: "Brakes in the rain are fine up to 25 km/h. After that I closed my eyes.",
  },
  {
    by: "tom",
    at: 5,
    text: "<!space> nobody rides the second prototype before I have changed the cables!",
  },
];

/**
 * The second value is the name from which the id of the space or card is made. For a `task` chat
 * it must equal the card's name in boards.ts letter by letter. Names such as `anna mia` are those
 * of spaces too, as their type `project` shows.
 */
const teamChats: readonly (readonly [
  ChatContainer["containerType"],
  string,
  readonly TeamMessage[],
])[] = [
  ["project", "New web site", webSiteMessages],
  ["project", "Cargo bike", cargoBikeMessages],
  [
    "project",
    "Marketing",
    [
      { by: "sara", at: 44, text: "The mayor has time on Thursday or not at all." },
      { by: "anna", at: 43, text: "Then Thursday it is." },
    ],
  ],
  [
    "project",
    "anna mia",
    [
      { by: "mia", at: 30, text: "Do you have ten minutes tomorrow?" },
      { by: "anna", at: 29, text: "Sure, before lunch." },
      { by: "mia", at: 4, text: "That was helpful, thank you :pray:" },
      { by: "mia", at: 0.6, text: "One more thing: who takes the photos at the party?" },
    ],
  ],
  [
    "project",
    "anna tom",
    [
      { by: "tom", at: 100, text: "Your bike is ready. I changed the chain, too." },
      { by: "anna", at: 99, text: "You are the best!", reactions: { tom: ":blush:" } },
    ],
  ],
  [
    "project",
    "anna lena sara",
    [
      { by: "sara", at: 21, text: `${to("anna")} surprise for Adam's birthday?` },
      { by: "lena", at: 20, text: "Cake in the shape of a cargo bike. I know somebody." },
      { by: "anna", at: 19.5, text: "I pay, you order?" },
    ],
  ],
  [
    "task",
    "New start page",
    [
      { by: "mia", at: 78, text: "Is the headline too long?" },
      { by: "lena", at: 77, text: "On small phones it takes three lines. Two would be great." },
      { by: "mia", at: 76, text: '"Bikes that carry your life"?' },
      { by: "anna", at: 75, text: "Yes!", reactions: { mia: ":tada:" } },
      { by: "lena", at: 8, text: "Built in. Have a look at https://preview.larkspur.test/start" },
    ],
  ],
  [
    "task",
    "Brakes in the rain",
    [
      { by: "tom", at: 28, text: "Do they still squeak?" },
      { by: "gus", at: 7, text: "Two more rounds, then I am sure.", pictures: ["Rain.png"] },
    ],
  ],
];

export function addTeamChats(data: Data, files: Files, address: string) {
  for (const [containerType, name, lines] of teamChats) {
    const containerId = idOf(name);
    // The container may be a space or a card, and findProject is asked in both cases. The members
    // of the space that it finds are the people whose read marks are set below, also for the chat
    // of a card.
    const projectId = findProject(data, containerId)?.id ?? "";
    const people = data.filter("projectPerson", { projectId });
    for (const line of lines) {
      addTeamMessage(data, files, address, { containerType, containerId }, line);
      // Fetched after the images of the line were added, so that the read mark covers them too.
      // Each older line moves the mark to the last message so far, and lines at or below the limit
      // leave it where it is. An old line placed after a recent one would therefore mark the
      // recent one as read as well.
      const last = getMessages(data, containerId).at(-1);
      if (last && line.at > READ_AFTER_HOURS)
        for (const { userId } of people) markChatAsRead(data, userId, last);
    }
  }
}

function addTeamMessage(
  data: Data,
  files: Files,
  address: string,
  chat: ChatContainer,
  line: TeamMessage,
) {
  const { by, at, text, pictures = [], reactions = {} } = line;
  // The base for the text and its images: the image messages below copy the chat, the organization
  // and the sender from here and replace the id, the content and the time.
  const message = {
    ...chat,
    id: idOf(text),
    organizationId: findProject(data, chat.containerId)?.organizationId ?? "",
    senderId: idOf(by),
    content: text,
    createdAt: hoursAgo(at),
    isLinkPreviewEnabled: true,
  };
  // Only the text is added as a past change of its sender. The images and reactions below are
  // written directly.
  makePastChange(data, by, at, () => addMessage(data, message));
  // A chat message shows either a text or an image, so send each image as its own message.
  pictures.forEach((name, place) => {
    // Times are in milliseconds, so the first image follows its text by 20 seconds and the second
    // by 40. This keeps them behind the text and in the order of their names.
    const createdAt = message.createdAt + (place + 1) * 20_000;
    // Here `at` is a point in time, unlike the `at` of a TeamMessage, which counts hours back from
    // now.
    const fileId = addPicture(data, files, address, { name, by, at: createdAt });
    // An image has no text to make an id from, so its name serves instead. Image names therefore
    // have to differ across all chats.
    const picture = { ...message, id: idOf(`Message with ${name}`), content: "", createdAt };
    addMessage(data, picture, [fileId]);
  });
  // Reactions belong to the text, even if images follow it. The id joins message and user, which
  // allows one reaction per user and message.
  for (const [person, emojiCode] of Object.entries(reactions)) {
    const userId = idOf(person);
    const id = createLinkId(message.id, userId);
    data.insert("messageReaction", { id, messageId: message.id, userId, emojiCode });
  }
}
