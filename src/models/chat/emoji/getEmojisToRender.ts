import { compareTexts } from "@/store/texts";
import { getEmojis, type Emoji, type EmojiCategory } from "./emojiTable";

/** What a picker offers: the emojis with the typed text in their names, or those of a category. */
export function getEmojisToRender(text: string, category: EmojiCategory): readonly Emoji[] {
  const emojis = [...getEmojis().values()];
  return text
    ? emojis
        .filter(({ short_name }) => short_name.includes(text))
        .sort((a, b) => compareTexts(a.short_name, b.short_name))
    : emojis.filter((emoji) => emoji.category === category);
}
