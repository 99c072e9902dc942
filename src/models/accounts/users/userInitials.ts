import type { Name } from "./userNames";

// Matches an emoji at the start of a text, with all characters that belong to it, such as skin
// tones. The three alternatives are flags, keycaps (digits in a box), and all other emoji.
const LEADING_EMOJI =
  /^(?:\p{RI}{2}|[\d#*]\uFE0F?\u20E3|\p{Extended_Pictographic}(?:[\uFE0F\p{Emoji_Modifier}\u{E0020}-\u{E007F}]|\u200D\p{Extended_Pictographic})*)/u;

/**
 * Returns the emoji at the start of a name. Also finds an emoji at the second position if it is a
 * single UTF-16 code unit, such as "⭐".
 */
const getLeadingEmoji = (name: string) =>
  (LEADING_EMOJI.exec(name) ?? LEADING_EMOJI.exec(name.charAt(1)))?.[0];

/** Unlike `name.slice`, this function never cuts an emoji in half. */
const getFirstCharacters = (name: string, count: number) =>
  Array.from(name).slice(0, count).join("");

/**
 * Returns two letters or emoji, which are shown if a user has no avatar or a workspace has no logo.
 */
export function getInitials(firstName: Name, lastName: Name, email?: Name): string {
  const names = [firstName ?? "", lastName ?? ""];
  const initials =
    names.some(getLeadingEmoji) || names.every(Boolean)
      ? names.map((name) => getLeadingEmoji(name) ?? getFirstCharacters(name, 1)).join("")
      : getFirstCharacters(
          [lastName, firstName, email].find((name) => name && name.length > 1) ?? "",
          2,
        );
  return initials.toUpperCase();
}
