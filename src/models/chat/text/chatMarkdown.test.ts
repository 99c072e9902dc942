import { getAST, type MarkdownNodes } from "./chatMarkdown";

/** Returns the nodes as one line of text, such as `paragraph(a em(b))`. */
const formatNodes = (nodes: MarkdownNodes): string =>
  nodes
    .map((node) => {
      if (node.type === "text") return node.content;
      const [, inner] = Object.values(node) as [string, string | MarkdownNodes];
      return `${node.type}(${typeof inner === "string" ? inner : formatNodes(inner)})`;
    })
    .join("");

const id = "0f3b1A2c-1111-2222-3333-444455556666";
const codeFence = "```";

test.each([
  ["an _easy_ word, _one_s and snake_case_", "an em(easy) word, _one_s and snake_case_"],
  ["*two words* but *one, two*", "strong(two words) but *one, two*"],
  ["* one\n* two", "* one\n* two"],
  ["~gone~ but ~ here, _~*both*~_", "del(gone) but ~ here, em(del(strong(both)))"],
  ["`a *b* <!here>` and ``", "inlineCode(a *b* <!here>) and ``"],
  [`<@${id}> <@${id.slice(1)}> <!channel>`, `mention(${id}) <@${id.slice(1)}> hail(channel)`],
  [":+1::skin-tone-2: :SMILE:", "emoji(:+1::skin-tone-2:) emoji(:smile:)"],
  [":constructor: :no_such: :httpd:", ":constructor: :no_such: :httpd:"],
  [
    ":) :P </3",
    "emoticon(:slightly_smiling_face:) emoticon(:stuck_out_tongue:) emoticon(:broken_heart:)",
  ],
  ["Status:Done a:/b x <30 (18) :D", "Status:Done a:/b x <30 (18) emoticon(:smile:)"],
  ["Team size (8), page (3 to 8)", "Team size (8), page (3 to 8)"],
  ["7) a\n8) b\n 8) c", "7) a\n8) b\n 8) c"],
  ["8)\n(a) 8)", "emoticon(:sunglasses:)\n(a) emoticon(:sunglasses:)"],
  [":( 8)", "emoticon(:disappointed:) emoticon(:sunglasses:)"],
  ["see https://a.b/c_(d)_e. And", "see link(https://a.b/c_(d)_e). And"],
  ["[https://a.b], “http://…”", "[link(https://a.b)], “link(http://…”)"],
  ["[b](https://a.b/(c)) ![d](e) [f]()", "link(https://a.b/(c)) image(e) [f]()"],
])("parses the markup in a paragraph: %s", (text, expected) => {
  expect(formatNodes(getAST(text))).toBe(`paragraph(${expected})`);
});

test.each([
  ["paragraphs", "\na\nb\n\n\nc", "paragraph(a\nb)paragraph(c)"],
  ["a quote on the last lines", "> a\n>b\nc", "blockQuote(paragraph(a\nb\nc))"],
  ["a quote and a reply", ">a\n>\n\n    b", "blockQuote(paragraph(a))paragraph(    b)"],
  ["two quotes", "> a\n\n> b\n\nc", "blockQuote(paragraph(a)paragraph(b))paragraph(c)"],
  ["a nested quote", ">  > a", "blockQuote(blockQuote(paragraph(a)))"],
  [
    "a code block",
    `${codeFence}\na\n\n*b*${codeFence}\n\nc`,
    `codeBlock(${codeFence}\na\n\n*b*${codeFence})paragraph(c)`,
  ],
  [
    "a code block below text",
    `a\n${codeFence}\nb\n\n${codeFence}\nc\n${codeFence}`,
    `paragraph(a)codeBlock(${codeFence}\nb\n\n${codeFence})paragraph(c\n${codeFence})`,
  ],
  [
    "a code block within a line",
    `a ${codeFence}b${codeFence}`,
    `paragraph(a codeBlock(${codeFence}b${codeFence}))`,
  ],
  ["only spaces", "  ", "paragraph(  )"],
  ["no text", "", ""],
])("parses a message that contains %s", (_name, text, expected) => {
  expect(formatNodes(getAST(text))).toBe(expected);
});

// Length of long texts. A parser that reads parts of a text repeatedly would need many seconds.
const LONG_TEXT_LENGTH = 100_000;
test.each([
  ["three backticks and many spaces", codeFence + " ".repeat(LONG_TEXT_LENGTH)],
  ["many quoted lines", "> a\n".repeat(LONG_TEXT_LENGTH / 4)],
  ["many nested quotes", ">  ".repeat(LONG_TEXT_LENGTH / 3)],
  ["many paragraphs", "a\n\n".repeat(LONG_TEXT_LENGTH / 3)],
  ...[
    ..."` _ * ~ < > : ; 8 h [ !".split(" "),
    "~a ",
    " _a",
    "*a ",
    "[a](b",
    "[a](b)",
    "8) ",
    ":a",
    "http://.",
    "> \n\n",
    "\n `a",
    "a\n```",
    "<@0",
  ].map((piece) => [`"${piece}" many times`, piece.repeat(LONG_TEXT_LENGTH / piece.length)]),
])("parses a malicious text in less than a second: %s", (_name, text = "") => {
  const start = performance.now();
  getAST(text);
  expect(performance.now() - start).toBeLessThan(1000);
});
