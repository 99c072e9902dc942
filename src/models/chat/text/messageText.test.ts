/*
 * Runs the text functions for chat messages on small literal inputs, without a store. The cases
 * cover escaping, parsing of stored content, conversion to plain text or markup, quoted replies
 * and the ranking of mention suggestions. The ids and the nickname table are shared by several
 * tests but not changed, so the order of the tests does not matter.
 */
import { Map as Table } from "immutable";
import { escapeMessageText, unescapeMessageText } from "./escapes";
import {
  createMentionComparatorForPhrase,
  getFilteredMentionSuggestion,
} from "./mentionSuggestions";
import { messagePlainText } from "./messagePlainText";
import { appendReplyToMessage } from "./quotes";
import { extractTextFromOperation, isEmptyMessage, parseMessageText } from "./richText";

const mia = "0f3b1a2c-1111-2222-3333-444455556666";
/**
 * Changing the first "0" gives another well-formed id, so the mention pattern matches it although
 * no nickname is stored for it.
 */
const stranger = mia.replace("0", "1");
/**
 * As a replacement string, "$&" would insert the matched markup. It stays literal because the
 * names come from a replacer function.
 */
const nicknames = Table({ [mia]: "mia$&" });

// Rich text is not unescaped, so its "&amp;" stays. The emoji becomes a space, while the operation
// without an insert and the null add nothing.
test.each([
  [
    "mentions of users",
    `<@${mia}>, <@${mia}> and <@${stranger}>`,
    `@mia$&, @mia$& and <@${stranger}>`,
  ],
  ["mentions of groups", "<!channel> and <!here>", "@channel and @here"],
  ["escaped characters", "1 &lt; 2 &amp;lt; &amp; &quot;", "1 < 2 &lt; & &quot;"],
  [
    "rich text",
    {
      ops: [
        { insert: "Hi &amp; " },
        { insert: { mention: { username: "mia", value: "m" } } },
        { insert: { emoji: { colons: ":+1:" } } },
        { retain: 3 },
        null,
        { insert: "!\n" },
      ],
    },
    "Hi &amp; @mia !\n",
  ],
  ["a missing text", undefined, ""],
])("converts %s to plain text", (_name, text, expected) => {
  expect(messagePlainText(text, nicknames)).toBe(expected);
});

test("unescaping an escaped text returns the original text", () => {
  const text = "a < b && <!here> &lt;";
  expect(unescapeMessageText(escapeMessageText(text))).toBe(text);
});

test("parses message content as rich text only if it is JSON with operations", () => {
  const document = { ops: [{ insert: "a" }] };
  expect(parseMessageText(JSON.stringify(document))).toEqual(document);
  // "{a" passes the check for an opening brace but fails in JSON.parse. The two objects parse but
  // hold no operations, and the other texts are returned unparsed.
  for (const text of ["{a", "[1]", '{"ops":[]}', '{"a":1}', "null", "a"]) {
    expect(parseMessageText(text)).toBe(text);
  }
});

test("converts rich text operations to text with markup", () => {
  const markupOf = (insert: unknown) => extractTextFromOperation({ insert });
  expect(markupOf("a < b")).toBe("a &lt; b");
  expect(markupOf({ mention: { type: "user", userId: mia } })).toBe(`<@${mia}>`);
  expect(markupOf({ mention: { type: "here", displayValue: "here" } })).toBe("<!here>");
  expect(markupOf({ emoji: { colons: ":+1:" } })).toBe(":+1:");
  // An unknown type throws, so a mention cannot silently vanish from the text.
  expect(() => markupOf({ mention: { type: "card" } })).toThrow("Unsupported mention type card");
});

test("rich text is empty if it contains only the final line break", () => {
  const lineBreak = { insert: "\n" };
  // Two line breaks count as content, because just one is attributed to the editor.
  const documents = [[], [lineBreak], [lineBreak, lineBreak], [{ insert: "a" }]];
  expect(documents.map((ops) => isEmptyMessage({ ops }))).toEqual([true, true, false, false]);
});

// In the third case the lines up to the empty one count as quoted, so the quote starts at "
// one" and keeps its indentation. In the last case no new text follows the quote, so all of it is
// kept.
test.each([
  ["a single line", "one", `><@${mia}>: one`],
  ["a text with an empty line", " one\n\ntwo &lt;\n", `><@${mia}>: one\n>\ntwo <`],
  ["only the new text of another reply", "> zero\n>\n\n    one\ntwo", `><@${mia}>:     one\ntwo`],
  ["a message that is only a quote", "> zero\n> one", `><@${mia}>: > zero\n> one`],
])("a reply quotes %s", (_name, quoted, quote) => {
  expect(appendReplyToMessage("new", quoted, mia)).toBe(`${quote}\n\n    new`);
});

test("suggests users and groups to mention, with the best match first", () => {
  const person = (displayValue: string, fullName: string) =>
    ({ type: "user", displayValue, fullName, email: `${displayValue}@vendaro.test` }) as const;
  const suggestions = [
    { type: "here", displayValue: "anhere", fullName: "", email: "" } as const,
    person("mia", "Mia Annaud"),
    person("an.na", "Anna Nowak"),
    person("igor", "Igor Petrov"),
    person("zora", "Zora Jo\u00ebl"),
    person("zoe", "Zoe\u0308 Bush"),
  ];
  // The filter strips the "@" itself, but the comparator searches for the phrase as given, so the
  // "@" must be cut off first.
  const found = (phrase: string) =>
    [...getFilteredMentionSuggestion(phrase, suggestions)]
      .sort(createMentionComparatorForPhrase(phrase.slice(1)))
      .map(({ displayValue }) => displayValue);
  expect(found("@AN")).toEqual(["anhere", "an.na", "mia"]);
  // "anna" is at place 0 in "anna anna nowak" and at place 8 in "mia mia annaud", which reverses
  // the order of the list above.
  expect(found("@anna")).toEqual(["an.na", "mia"]);
  expect(found("@ipv")).toEqual(["igor"]);
  // The phrase has "ë" as one character, while Zoe's full name has "e" plus a combining mark. Zora
  // matches by scattered letters alone and therefore comes last.
  expect(found("@zo\u00eb")).toEqual(["zoe", "zora"]);
  expect(found("@")).toHaveLength(6);
});
