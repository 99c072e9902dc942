import { Map as Table } from "immutable";
import { parsePlainTextMessage } from "./mentionCodec";
import { updateTypedText, getTextWithMentionInserted, type TypedText } from "./mentionPickerState";

const johnId = "0f3b1a2c-1111-2222-3333-444455556666";
const nicknames = Table([
  ["nameless", ""],
  [johnId, "john"],
  ["0f3b1a2c-1111-2222-3333-444455557777", "john"],
]);

test.each([
  { typed: "hi @john how", sent: `hi <@${johnId}>  how`, users: [johnId] },
  { typed: "hi @john\n", sent: `hi <@${johnId}> `, users: [johnId] },
  {
    typed: "@here go @channel @channel",
    sent: "<!here>  go <!channel>  <!channel> ",
    hails: ["here", "space", "channel"],
  },
  { typed: "a@john @john, @John\n@john @ b", sent: "a@john @john, @John\n@john @ b" },
  { typed: `1 < 2 <@${johnId}> &lt;`, sent: `1 &lt; 2 &lt;@${johnId}&gt; &amp;lt;` },
])(
  "sends the text $typed with markup for its mentions",
  ({ typed, sent, users = [], hails = [] }) => {
    expect(parsePlainTextMessage(typed, nicknames)).toEqual({
      parsedMessageText: sent,
      mentionedUserIds: users,
      hails,
    });
  },
);

test.each([
  {
    name: "starts with an @ in an empty field",
    texts: ["@", "@j"],
    phrase: "j",
    chosen: "@john |",
  },
  {
    name: "starts with an @ after a text",
    texts: ["hi ", "hi @", "hi @jo"],
    phrase: "jo",
    chosen: "hi @john |",
  },
  {
    name: "starts with an @ before a word",
    texts: ["hi all", "hi @all", "hi @jall"],
    phrase: "j",
    chosen: "hi @john |all",
  },
  {
    name: "continues when text is inserted before the mention",
    texts: ["a ", "a @", "a @jo", "a @j", "Xa @j"],
    phrase: "j",
    chosen: "Xa @john |",
  },
  {
    name: "continues when text is added after the mention",
    texts: ["a  b", "a @ b", "a @j b", "a @j b!"],
    phrase: "j",
    chosen: "a @john |b!",
  },
  { name: "does not start with an @ directly before the first word", texts: ["hi", "@hi"] },
  { name: "does not start with an @ after a line break", texts: ["hi\n", "hi\n@"] },
  { name: "stops after a space", texts: ["@", "@j", "@j "] },
  { name: "stops when the @ is deleted", texts: ["@", "@j", "@", ""] },
  { name: "stops when the text is replaced", texts: ["@", "@j", "pasted"] },
])("suggests users only while a mention is typed: $name", ({ texts, phrase, chosen }) => {
  const { text, mention } = texts.reduce<TypedText>(updateTypedText, { text: "", mention: null });
  expect(mention?.phrase).toBe(phrase);
  if (!mention) return;
  const { text: newText, cursor } = getTextWithMentionInserted(text, "john", mention);
  expect(`${newText.slice(0, cursor)}|${newText.slice(cursor)}`).toBe(chosen);
});
