import { escapeMessageText } from "@/models/chat/text/escapes";
import { hailRegex, mentionRegex } from "@/models/chat/text/markdownEntities";
import { MentionType } from "@/models/chat/text/mentionEnums";
import type { NicknameByUserId } from "@/models/chat/text/messagePlainText";

/** Names of the groups that users can mention, such as "here". */
export const groupMentionNames: readonly string[] = [
  MentionType.HERE,
  MentionType.CHANNEL,
  MentionType.SPACE,
];

/** Part of a typed text: a possible mention, or the text before or after it. */
interface TextElement {
  readonly text: string;
  /** Markup that replaces a mention such as "@mia" when sending. Undefined for other text. */
  readonly markup?: string | undefined;
}

/** Splits a text before and after each word that starts with "@", because it may be a mention. */
export const parseStringToInputArray = (
  text: string,
  nicknames: NicknameByUserId,
): readonly TextElement[] =>
  text
    .split(/((?<=^| )@[^ ]*)/)
    .map((piece, place) =>
      place % 2 === 1
        ? { text: piece, markup: getMentionMarkup(piece, nicknames) }
        : { text: piece },
    );

function getMentionMarkup(mention: string, nicknames: NicknameByUserId): string | undefined {
  const name = mention.trim().slice(1);
  if (!name) return undefined; // an empty name would match users without a nickname
  const userId = nicknames.findKey((nickname) => nickname === name);
  if (userId) return `<@${userId}>`;
  return groupMentionNames.includes(name) ? `<!${name}>` : undefined;
}

/** Converts the mentions in a text to markup. Also returns the mentioned users and groups. */
export function parsePlainTextMessage(text: string, nicknames: NicknameByUserId) {
  const parsedMessageText = parseStringToInputArray(text, nicknames)
    .map((piece) => (piece.markup ? `${piece.markup} ` : escapeMessageText(piece.text)))
    .join("");
  const hails = extractHails(parsedMessageText);
  const firstChannel = hails.indexOf(MentionType.CHANNEL);
  return {
    parsedMessageText,
    mentionedUserIds: extractMentionedUserIds(parsedMessageText),
    // Replace the first "channel" with "space", the newer name of that group.
    hails: hails.map((word, place) => (place === firstChannel ? MentionType.SPACE : word)),
  };
}

const extractMentionedUserIds = (text: string) =>
  (text.match(mentionRegex) ?? []).map((mention) => mention.slice(2, -1));

const extractHails = (text: string) =>
  (text.match(hailRegex) ?? []).map((hail) => hail.slice(2, -1));
