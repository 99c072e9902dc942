import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Image } from "@/components/common/Image";
import { SHEET_SIZE } from "@/models/chat/emoji/emojiTable";

const sheet: number = require("../../../../commonAssets/emoji/emojis.webp");

interface EmojiSpriteCellProps {
  readonly sheetX: number;
  readonly sheetY: number;
  readonly emojiSize: number;
}

/** One cell of the sheet of all emojis: a window, behind which the whole sheet lies. */
export const EmojiSpriteCell = memo(({ sheetX, sheetY, emojiSize }: EmojiSpriteCellProps) => (
  <View style={[styles.window, { width: emojiSize, height: emojiSize }]}>
    <Image
      source={sheet}
      // Else a phone would keep a smaller copy of the sheet for each size of emojis.
      allowDownscaling={false}
      style={{
        position: "absolute",
        left: -sheetX * emojiSize,
        top: -sheetY * emojiSize,
        width: SHEET_SIZE * emojiSize,
        height: SHEET_SIZE * emojiSize,
      }}
    />
  </View>
));

const styles = StyleSheet.create({ window: { overflow: "hidden" } });
