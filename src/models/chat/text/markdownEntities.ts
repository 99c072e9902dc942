/** Types of the nodes in the parsed text of a message. */
export const markdownEntityTypes = {
  LINK: "link",
  TEXT: "text",
  EM: "em",
  STRONG: "strong",
  DEL: "del",
  CODE_BLOCK: "codeBlock",
  INLINE_CODE: "inlineCode",
  NEWLINE: "newline",
  PARAGRAPH: "paragraph",
  BLOCK_QUOTE: "blockQuote",
  URL: "url",
  IMAGE: "image",
  MENTION: "mention",
  HAIL: "hail",
  EMOJI: "emoji",
  EMOTICON: "emoticon",
} as const;

/** Emoji codes by emoticon. The emoticons are in lower case. */
export const emoticons: ReadonlyMap<string, string> = new Map([
  [":d", ":smile:"],
  [":)", ":slightly_smiling_face:"],
  [";)", ":wink:"],
  [":(", ":disappointed:"],
  [";(", ":cry:"],
  [":>", ":laughing:"],
  ["8)", ":sunglasses:"],
  [":|", ":neutral_face:"],
  [":o", ":open_mouth:"],
  [";p", ":stuck_out_tongue_winking_eye:"],
  [":p", ":stuck_out_tongue:"],
  ["<3", ":heart:"],
  ["</3", ":broken_heart:"],
  [":*", ":kissing_heart:"],
  [":/", ":confused:"],
]);

/** Mention of a user: the user's id between "<@" and ">". */
export const mentionRegex =
  /<@[0-9a-fA-F]{8}-[0-9a-fA-F]{4}-[0-9a-fA-F]{4}-[0-9a-fA-F]{4}-[0-9a-fA-F]{12}>/g;
/** Mention of a group, such as "<!here>". */
export const hailRegex = /(<!)\w+>/g;
/** Code of an emoji, such as ":+1:" or ":+1::skin-tone-2:". */
export const emojiRegex = /^:(?!http)[+\-\w]+:(:skin-tone-\d:)?/;
export const urlRegex = /^(https?:\/\/[^\s<]+[^<.,:;"'\]\s])/;
export const emoticonRegex = new RegExp(
  `^(?:${[...emoticons.keys()].map(createEmoticonPattern).join("|")})`,
  "iu",
);

/**
 * Creates the pattern for an emoticon. If the emoticon ends with a letter, a digit or a slash, none
 * of these may follow. So "Status:Done", "a:/b" and "x <30" contain no emoticons.
 */
function createEmoticonPattern(emoticon: string): string {
  const literal = emoticon.replace(/[()|*/]/g, String.raw`\$&`);
  return /[\w/]$/.test(emoticon) ? String.raw`${literal}(?![\p{L}\p{N}/])` : literal;
}

export const isUrl = (text: string): boolean => urlRegex.test(text);
