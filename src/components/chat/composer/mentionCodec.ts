import { escapeMessageText } from "@/models/chat/text/escapes";
import { hailRegex, mentionRegex } from "@/models/chat/text/markdownEntities";
import { MentionType } from "@/models/chat/text/mentionEnums";
import type { Nicknames } from "@/models/chat/text/messagePlainText";

/** The words that mention a whole group. */
export const hailWords: readonly string[] = [
  MentionType.HERE,
  MentionType.CHANNEL,
  MentionType.SPACE,
];

/** A piece of a text that somebody types. */
interface TextElement {
  readonly text: string;
  /** What is sent in place of "@mia" or "@here". */
  readonly markup?: string | undefined;
}

/** Cuts a text around whatever may be a mention: it begins the text or follows a blank. */
export const parseStringToInputArray = (
  text: string,
  nicknames: Nicknames,
): readonly TextElement[] =>
  text
    .split(/((?<=^| )@[^ ]*)/)
    .map((piece, place) =>
      place % 2 === 1 ? { text: piece, markup: markupOf(piece, nicknames) } : { text: piece },
    );

function markupOf(mention: string, nicknames: Nicknames): string | undefined {
  const name = mention.trim().slice(1);
  if (!name) return undefined; // not everybody has a nickname
  const userId = nicknames.findKey((nickname) => nickname === name);
  if (userId) return `<@${userId}>`;
  return hailWords.includes(name) ? `<!${name}>` : undefined;
}

/** The text as it is sent, and whom it mentions. */
export function parsePlainTextMessage(text: string, nicknames: Nicknames) {
  const parsedMessageText = parseStringToInputArray(text, nicknames)
    .map((piece) => (piece.markup ? `${piece.markup} ` : escapeMessageText(piece.text)))
    .join("");
  const hails = extractHails(parsedMessageText);
  const firstChannel = hails.indexOf(MentionType.CHANNEL);
  return {
    parsedMessageText,
    mentionedUserIds: extractMentionedUserIds(parsedMessageText),
    // The service knows the group by the newer word.
    hails: hails.map((word, place) => (place === firstChannel ? MentionType.SPACE : word)),
  };
}

const extractMentionedUserIds = (text: string) =>
  (text.match(mentionRegex) ?? []).map((mention) => mention.slice(2, -1));

const extractHails = (text: string) =>
  (text.match(hailRegex) ?? []).map((hail) => hail.slice(2, -1));
