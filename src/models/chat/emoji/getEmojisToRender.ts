import { compareTexts } from "@/store/texts";
import { getEmojis, type Emoji, type EmojiCategory } from "./emojiTable";

/** Returns emojis whose names contain the text, or the whole category if the text is empty. */
export function getEmojisToRender(text: string, category: EmojiCategory): readonly Emoji[] {
  const emojis = [...getEmojis().values()];
  return text
    ? emojis
        .filter(({ short_name }) => short_name.includes(text))
        .sort((a, b) => compareTexts(a.short_name, b.short_name))
    : emojis.filter((emoji) => emoji.category === category);
}
