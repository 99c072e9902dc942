import { getEmojis, type EmojiCell } from "./emojiTable";

/**
 * Returns the position of an emoji on the sprite sheet, or that of the first emoji if the code is
 * unknown.
 */
export function getEmojiCoordinates(emojiCode: string): EmojiCell {
  const { name, skinTone } = extractEmojiData(emojiCode);
  const emoji = getEmojis().get(name);
  if (!emoji) return { sheet_x: 0, sheet_y: 0 };
  return emoji.skin_variations?.[skinTone - 2] ?? emoji;
}

/**
 * Splits an emoji code into name and skin tone. ":+1::skin-tone-2:" is the emoji "+1" in tone 2,
 * the lightest. The darkest is tone 6.
 */
export function extractEmojiData(emojiCode: string) {
  const [name = "", tone = ""] = emojiCode.split("::").map((part) => part.replaceAll(":", ""));
  return { name, skinTone: Number.parseInt(tone.replace("skin-tone-", ""), 10) };
}
