import type { Name } from "./userNames";

// A flag, a keycap, or a picture with all that is joined to it: skin tone, tags, further pictures.
const LEADING_EMOJI =
  /^(?:\p{RI}{2}|[\d#*]\uFE0F?\u20E3|\p{Extended_Pictographic}(?:[\uFE0F\p{Emoji_Modifier}\u{E0020}-\u{E007F}]|\u200D\p{Extended_Pictographic})*)/u;

/** The emoji that a name begins with, or one in its second place if it takes no more than that. */
const findEmoji = (name: string) =>
  (LEADING_EMOJI.exec(name) ?? LEADING_EMOJI.exec(name.charAt(1)))?.[0];

/** Whole characters: rare scripts take two places each. */
const firstLetters = (name: string, count: number) => Array.from(name).slice(0, count).join("");

/** What stands for somebody, or for a workspace, without a picture: two letters, or emoji. */
export function getInitials(firstName: Name, lastName: Name, email?: Name): string {
  const names = [firstName ?? "", lastName ?? ""];
  const initials =
    names.some(findEmoji) || names.every(Boolean)
      ? names.map((name) => findEmoji(name) ?? firstLetters(name, 1)).join("")
      : firstLetters([lastName, firstName, email].find((name) => name && name.length > 1) ?? "", 2);
  return initials.toUpperCase();
}
