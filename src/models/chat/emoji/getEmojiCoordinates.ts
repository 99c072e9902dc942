import { getEmojis, type EmojiCell } from "./emojiTable";

/** Returns an emoji's position on the sprite sheet, or the first emoji's if the code is unknown. */
export function getEmojiCoordinates(emojiCode: string): EmojiCell {
  const { name, skinTone } = extractEmojiData(emojiCode);
  const emoji = getEmojis().get(name);
  if (!emoji) return { sheet_x: 0, sheet_y: 0 };
  return emoji.skin_variations?.[skinTone - 2] ?? emoji;
}

/** Splits a code like ":+1::skin-tone-2:" into name and skin tone, from 2 (light) to 6 (dark). */
export function extractEmojiData(emojiCode: string) {
  const [name = "", tone = ""] = emojiCode.split("::").map((part) => part.replaceAll(":", ""));
  return { name, skinTone: Number.parseInt(tone.replace("skin-tone-", ""), 10) };
}
