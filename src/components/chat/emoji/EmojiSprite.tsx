import { getEmojiCoordinates } from "@/models/chat/emoji/getEmojiCoordinates";
import { EmojiSpriteCell } from "./EmojiSpriteCell";

interface EmojiSpriteProps {
  /** Code such as ":+1:". A skin tone may follow, as in ":+1::skin-tone-2:". */
  readonly emojiCode: string;
  readonly emojiSize: number;
}

export function EmojiSprite({ emojiCode, emojiSize }: EmojiSpriteProps) {
  const { sheet_x, sheet_y } = getEmojiCoordinates(emojiCode);
  return <EmojiSpriteCell sheetX={sheet_x} sheetY={sheet_y} emojiSize={emojiSize} />;
}
