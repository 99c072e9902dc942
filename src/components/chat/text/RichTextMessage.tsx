import { Map as Table } from "immutable";
import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { metrics } from "@/components/common/tokens/metrics";
import { limitCombiningMarks } from "@/i18n/limitCombiningMarks";
import { MentionType } from "@/models/chat/text/mentionEnums";
import { messagePlainText, type NicknameByUserId } from "@/models/chat/text/messagePlainText";
import { getMentionName, parseInsert, type RichText } from "@/models/chat/text/richText";
import { InlineEmoji } from "./InlineEmoji";
import { MAX_TEXT_NODES } from "./MarkdownMessage";
import { Mention } from "./Mention";

/** Shows a message that was written in the rich text editor of the web client. */
export const RichTextMessage = ({ text }: { text: RichText }) => (
  <Text style={styles.text}>
    {text.ops.length > MAX_TEXT_NODES
      ? messagePlainText(text, noNicknames).trimEnd()
      : text.ops.map((operation, place) => (
          <RichTextPart key={place} operation={operation} isLast={place === text.ops.length - 1} />
        ))}
  </Text>
);

/** Empty, because a rich text already contains the names of the mentioned users. */
const noNicknames: NicknameByUserId = Table();

function RichTextPart({ operation, isLast }: { operation: unknown; isLast: boolean }) {
  const insert = parseInsert(operation);
  switch (insert.kind) {
    case "text":
      // Remove the line break that the editor adds at the end of each text.
      return limitCombiningMarks(isLast ? insert.text.trimEnd() : insert.text);
    case "emoji":
      return <InlineEmoji emojiCode={insert.text} />;
    case "mention":
      return <Mention type={MentionType.HAIL} value={getMentionName(insert.mention)} />;
    case "unknown":
      return null;
  }
}

const styles = StyleSheet.create({ text: { fontSize: metrics.mediumFontSize } });
