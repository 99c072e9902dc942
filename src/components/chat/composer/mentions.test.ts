import { Map as Table } from "immutable";
import { parsePlainTextMessage } from "./mentionCodec";
import { changeText, getTextWithMentionInserted, type TypedText } from "./mentionPickerState";

const john = "0f3b1a2c-1111-2222-3333-444455556666";
const nicknames = Table([
  ["nameless", ""],
  [john, "john"],
  ["0f3b1a2c-1111-2222-3333-444455557777", "john"],
]);

test.each([
  { typed: "hi @john how", sent: `hi <@${john}>  how`, users: [john] },
  { typed: "hi @john\n", sent: `hi <@${john}> `, users: [john] },
  {
    typed: "@here go @channel @channel",
    sent: "<!here>  go <!channel>  <!channel> ",
    hails: ["here", "space", "channel"],
  },
  { typed: "a@john @john, @John\n@john @ b", sent: "a@john @john, @John\n@john @ b" },
  { typed: `1 < 2 <@${john}> &lt;`, sent: `1 &lt; 2 &lt;@${john}&gt; &amp;lt;` },
])("$typed goes out with its mentions", ({ typed, sent, users = [], hails = [] }) => {
  expect(parsePlainTextMessage(typed, nicknames)).toEqual({
    parsedMessageText: sent,
    mentionedUserIds: users,
    hails,
  });
});

test.each([
  {
    name: "an empty field",
    texts: ["@", "@j"],
    phrase: "j",
    chosen: "@john |",
  },
  {
    name: "a text",
    texts: ["hi ", "hi @", "hi @jo"],
    phrase: "jo",
    chosen: "hi @john |",
  },
  {
    name: "a word",
    texts: ["hi all", "hi @all", "hi @jall"],
    phrase: "j",
    chosen: "hi @john |all",
  },
  {
    name: "its end, and text comes before it",
    texts: ["a ", "a @", "a @jo", "a @j", "Xa @j"],
    phrase: "j",
    chosen: "Xa @john |",
  },
  {
    name: "its middle, and text comes after it",
    texts: ["a  b", "a @ b", "a @j b", "a @j b!"],
    phrase: "j",
    chosen: "a @john |b!",
  },
  { name: "the front of a text", texts: ["hi", "@hi"] },
  { name: "a line", texts: ["hi\n", "hi\n@"] },
  { name: "a text, and a blank follows", texts: ["@", "@j", "@j "] },
  { name: "a text, and is deleted", texts: ["@", "@j", "@", ""] },
  { name: "a text, and all is replaced", texts: ["@", "@j", "pasted"] },
])("people are offered for an @ in $name", ({ texts, phrase, chosen }) => {
  const { text, mention } = texts.reduce<TypedText>(changeText, { text: "", mention: null });
  expect(mention?.phrase).toBe(phrase);
  if (!mention) return;
  const { text: newText, cursor } = getTextWithMentionInserted(text, "john", mention);
  expect(`${newText.slice(0, cursor)}|${newText.slice(cursor)}`).toBe(chosen);
});
