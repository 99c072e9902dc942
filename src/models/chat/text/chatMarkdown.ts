import { getEmojis } from "@/models/chat/emoji/emojiTable";
import { extractEmojiData } from "@/models/chat/emoji/getEmojiCoordinates";
import {
  emojiRegex,
  emoticonRegex,
  emoticons,
  hailRegex,
  markdownEntityTypes as types,
  mentionRegex,
  urlRegex,
} from "./markdownEntities";

type Types = typeof types;

/** A part of a message's text, such as a paragraph, a link or an emoji. */
export type MarkdownNode =
  | { readonly type: Types["PARAGRAPH" | "BLOCK_QUOTE"]; readonly content: MarkdownNodes }
  | { readonly type: Types["EM" | "STRONG" | "DEL"]; readonly content: MarkdownNodes }
  | { readonly type: Types["TEXT"]; readonly content: string }
  /** The content of a code block includes the three backticks at its start and end. */
  | { readonly type: Types["INLINE_CODE" | "CODE_BLOCK"]; readonly content: string }
  | { readonly type: Types["LINK" | "IMAGE"]; readonly target: string }
  | { readonly type: Types["MENTION"]; readonly userId: string }
  /** The content is the word in the mention of a group, such as "here". */
  | { readonly type: Types["HAIL"]; readonly content: string }
  | { readonly type: Types["EMOJI" | "EMOTICON"]; readonly colonsEmojiCode: string };

export type MarkdownNodes = readonly MarkdownNode[];

/**
 * Parses the markup of a text into paragraphs, quotes and code blocks. Must run in linear time,
 * because another user could send a text that blocks the app.
 */
export const getAST = (text: string): MarkdownNodes => parseBlocks(text, 0);

interface ParsedNode {
  readonly node: MarkdownNode;
  /** Index of the first character after the markup. */
  readonly end: number;
}
type ParseRule = (text: string, place: number) => ParsedNode | undefined;

function parseBlocks(lines: string, depth: number): MarkdownNodes {
  const text = `${lines}\n\n`;
  const blocks: MarkdownNode[] = [];
  let place = skipLineBreaks(text, 0);
  while (place < text.length) {
    const { node, end } =
      parseCodeBlock(text, place) ?? parseQuote(text, place, depth) ?? parseParagraph(text, place);
    blocks.push(node);
    place = skipLineBreaks(text, end);
  }
  return blocks;
}

function parseParagraph(text: string, place: number): ParsedNode {
  const end = findParagraphEnd(text, place);
  return {
    node: { type: types.PARAGRAPH, content: parseInlineMarkup(text.slice(place, end)) },
    end,
  };
}

const paragraphEndPattern = /\n(?=\n|```)/g;

/** Returns the end of a paragraph: an empty line, or the start of a code block on a new line. */
function findParagraphEnd(text: string, place: number): number {
  paragraphEndPattern.lastIndex = place;
  while (paragraphEndPattern.test(text)) {
    const next = paragraphEndPattern.lastIndex;
    if (text[next] === "\n" || parseCodeBlock(text, next)) return next - 1;
  }
  return text.length;
}

const quoteStartPattern = / *(?:> ?)+[^\n]/y;
/** Quotes that are nested deeper are shown as text. A message may contain thousands of levels. */
const MAX_QUOTE_DEPTH = 8;

/** Parses a quote, which ends at an empty line. Adjacent quotes are added to the same node. */
function parseQuote(text: string, place: number, depth: number): ParsedNode | undefined {
  let end = place;
  let next = place;
  while (depth < MAX_QUOTE_DEPTH && matchesPatternAt(quoteStartPattern, text, next)) {
    end = text.indexOf("\n\n", next);
    next = skipLineBreaks(text, end);
  }
  if (end === place) return undefined;
  const quoted = text.slice(place, end).replace(/^ *(?:> ?)+/gm, "");
  return { node: { type: types.BLOCK_QUOTE, content: parseBlocks(quoted, depth + 1) }, end };
}

function skipLineBreaks(text: string, place: number): number {
  let next = place;
  while (text[next] === "\n") next++;
  return next;
}

function matchesPatternAt(pattern: RegExp, text: string, place: number): boolean {
  pattern.lastIndex = place;
  return pattern.test(text);
}

/** Creates a rule that looks for a pattern at a given index, and converts the match to a node. */
function createParseRule(
  { source, flags }: RegExp,
  toNode: (matched: string, inner: string) => MarkdownNode | undefined,
): ParseRule {
  const pattern = new RegExp(source.replace(/^\^/, ""), `${flags.replace("g", "")}y`);
  return (text, place) => {
    pattern.lastIndex = place;
    const [matched, inner = ""] = pattern.exec(text) ?? [];
    const node = matched && toNode(matched, inner);
    return node ? { node, end: place + matched.length } : undefined;
  };
}

const parseCodeBlock = createParseRule(/```\n?[\s\S]+?```/, (content) => ({
  type: types.CODE_BLOCK,
  content,
}));

const createLinkParseRule = (type: Types["LINK" | "IMAGE"]) =>
  createParseRule(/!?\[[^[\]]*\]\(([^\s()]*(?:\([^\s()]*\)[^\s()]*)*)\)/, (_, target) =>
    target ? { type, target } : undefined,
  );
const parseEmoticon = createParseRule(emoticonRegex, (emoticon) => ({
  type: types.EMOTICON,
  colonsEmojiCode: emoticons.get(emoticon.toLowerCase()) ?? "",
}));

/**
 * Matches an "8)" that is a number, not an emoticon: the number of a list item, or the end of
 * parentheses, as in "(page 8)". The parenthesis of the emoticon ":(" does not count.
 */
const numericEightPattern = /(?<=^[ \t]*)8\)[ \t]+\S|(?<=(?<![:;])\([^()]*)8\)/my;
const parseSunglassesEmoticon: ParseRule = (text, place) =>
  matchesPatternAt(numericEightPattern, text, place) ? undefined : parseEmoticon(text, place);

/** Rules for markup within a paragraph, by first character. The first matching rule is used. */
const inlineRules: ReadonlyMap<string, readonly ParseRule[]> = new Map([
  [
    "`",
    [
      parseCodeBlock,
      createParseRule(/`([^`]+)`/, (_, content) => ({ type: types.INLINE_CODE, content })),
    ],
  ],
  ["!", [createLinkParseRule(types.IMAGE)]],
  ["[", [createLinkParseRule(types.LINK)]],
  ["h", [createParseRule(urlRegex, (target) => ({ type: types.LINK, target }))]],
  [
    "<",
    [
      createParseRule(mentionRegex, (mention) => ({
        type: types.MENTION,
        userId: mention.slice(2, -1),
      })),
      createParseRule(hailRegex, (hail) => ({ type: types.HAIL, content: hail.slice(2, -1) })),
      parseEmoticon,
    ],
  ],
  ["_", [createParseRule(/_([^_]+)_\b/, createStyledNodeFactory(types.EM))]],
  ["*", [createParseRule(/\*(?=\S)([\w\s]*\w)\*/, createStyledNodeFactory(types.STRONG))]],
  ["~", [createParseRule(/~([\s\S]*?\S)~/, createStyledNodeFactory(types.DEL))]],
  [":", [createParseRule(emojiRegex, createEmojiNode), parseEmoticon]],
  [";", [parseEmoticon]],
  ["8", [parseSunglassesEmoticon]],
]);

/** Returns a function that creates the node of a styled text, which may contain more markup. */
function createStyledNodeFactory(type: Types["EM" | "STRONG" | "DEL"]) {
  return (_: string, inner: string) => ({ type, content: parseInlineMarkup(inner) });
}

function createEmojiNode(matched: string): MarkdownNode | undefined {
  const colonsEmojiCode = matched.toLowerCase();
  return getEmojis().has(extractEmojiData(colonsEmojiCode).name)
    ? { type: types.EMOJI, colonsEmojiCode }
    : undefined;
}

/** Finds where markup may begin, but not within words, such as URLs or "snake_case". */
const markupStartPattern = /[`[]|!\[|\*\w|~\S|<[@!/3]|:[^\s:]|;[()p]|\b(?:_|8\)|https?:)/gi;

function parseInlineMarkup(text: string): MarkdownNodes {
  const nodes: MarkdownNode[] = [];
  const addText = (from: number, to?: number) => {
    const content = text.slice(from, to);
    if (content) nodes.push({ type: types.TEXT, content });
  };
  let done = 0;
  let from = 0;
  // If a tilde is not closed, later ones aren't either. Searching for each could take minutes.
  let areTildesClosed = true;
  while (true) {
    markupStartPattern.lastIndex = from;
    const place = markupStartPattern.exec(text)?.index;
    if (place === undefined) break;
    const isTilde = text[place] === "~";
    const found = isTilde && !areTildesClosed ? undefined : parseMarkupAt(text, place);
    if (found) {
      addText(done, place);
      nodes.push(found.node);
      done = from = found.end;
    } else {
      from = place + 1;
      if (isTilde) areTildesClosed = false;
    }
  }
  addText(done);
  return nodes;
}

function parseMarkupAt(text: string, place: number): ParsedNode | undefined {
  for (const read of inlineRules.get(text[place] ?? "") ?? []) {
    const found = read(text, place);
    if (found) return found;
  }
  return undefined;
}
