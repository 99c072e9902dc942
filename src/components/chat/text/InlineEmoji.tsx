import { StyleSheet, View } from "react-native";
import { EmojiSprite } from "@/components/chat/emoji/EmojiSprite";
import { metrics } from "@/components/common/tokens/metrics";
import { extractEmojiData } from "@/models/chat/emoji/getEmojiCoordinates";

export const InlineEmoji = ({ emojiCode }: { emojiCode: string }) => (
  <View
    accessibilityRole="image"
    aria-label={extractEmojiData(emojiCode).name}
    style={styles.emoji}
  >
    <EmojiSprite emojiCode={emojiCode} emojiSize={metrics.headingFontSize} />
  </View>
);

// The bottom of the emoji stands on the baseline of the text. Move it down to the text's centre.
const styles = StyleSheet.create({ emoji: { transform: [{ translateY: 4 }] } });
