import { getEmojis, type EmojiCell } from "./emojiTable";

/** Where the sheet shows the emoji of a code; an unknown one is the first. */
export function getEmojiCoordinates(emojiCode: string): EmojiCell {
  const { name, skinTone } = extractEmojiData(emojiCode);
  const emoji = getEmojis().get(name);
  if (!emoji) return { sheet_x: 0, sheet_y: 0 };
  return emoji.skin_variations?.[skinTone - 2] ?? emoji;
}

/** ":+1::skin-tone-2:" is "+1" in the lightest of the tones 2 to 6. */
export function extractEmojiData(emojiCode: string) {
  const [name = "", tone = ""] = emojiCode.split("::").map((part) => part.replaceAll(":", ""));
  return { name, skinTone: Number.parseInt(tone.replace("skin-tone-", ""), 10) };
}
