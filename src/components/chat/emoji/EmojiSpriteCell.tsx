import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Image } from "@/components/common/Image";
import { SPRITE_SHEET_SIZE } from "@/models/chat/emoji/emojiTable";

const emojiSpriteSheet: number = require("../../../../commonAssets/emoji/emojis.webp");

interface EmojiSpriteCellProps {
  readonly sheetX: number;
  readonly sheetY: number;
  readonly emojiSize: number;
}

/** Shows one emoji from the image that contains all emojis, and hides the rest of the image. */
export const EmojiSpriteCell = memo(({ sheetX, sheetY, emojiSize }: EmojiSpriteCellProps) => (
  <View style={[styles.window, { width: emojiSize, height: emojiSize }]}>
    <Image
      source={emojiSpriteSheet}
      // Otherwise, the device would store a scaled copy of the whole image for each emoji size.
      allowDownscaling={false}
      style={{
        position: "absolute",
        left: -sheetX * emojiSize,
        top: -sheetY * emojiSize,
        width: SPRITE_SHEET_SIZE * emojiSize,
        height: SPRITE_SHEET_SIZE * emojiSize,
      }}
    />
  </View>
));

const styles = StyleSheet.create({ window: { overflow: "hidden" } });
