import { StyleSheet, View } from "react-native";
import { EmojiSprite } from "@/components/chat/emoji/EmojiSprite";
import { metrics } from "@/components/common/tokens/metrics";
import { extractEmojiData } from "@/models/chat/emoji/getEmojiCoordinates";

/** An emoji within a text. */
export const InlineEmoji = ({ emojiCode }: { emojiCode: string }) => (
  <View
    accessibilityRole="image"
    aria-label={extractEmojiData(emojiCode).name}
    style={styles.emoji}
  >
    <EmojiSprite emojiCode={emojiCode} emojiSize={metrics.headingFontSize} />
  </View>
);

// Like a letter it stands on the line, but its picture reaches below that.
const styles = StyleSheet.create({ emoji: { transform: [{ translateY: 4 }] } });
