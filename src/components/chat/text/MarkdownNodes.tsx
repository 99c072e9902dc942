import { StyleSheet, View } from "react-native";
import { openLink } from "@/components/common/openLink";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import type { MarkdownNode, MarkdownNodes as Nodes } from "@/models/chat/text/chatMarkdown";
import { MentionType } from "@/models/chat/text/mentionEnums";
import { isIOS } from "@/platform/platformInfo";
import { CodeText } from "./CodeText";
import { InlineEmoji } from "./InlineEmoji";
import { InternalLink } from "./InternalLink";
import { isInternalLink, isSafeLink } from "./links";
import { LinkText } from "./LinkText";
import { Mention } from "./Mention";

interface MarkdownNodesProps {
  readonly nodes: Nodes;
  readonly onLongPressLink?: (() => void) | undefined;
}

export const MarkdownNodes = ({ nodes, ...props }: MarkdownNodesProps) =>
  nodes.map((node, place) => (
    <MarkdownNodeView key={place} node={node} isFirst={place === 0} {...props} />
  ));

interface MarkdownNodeProps extends Omit<MarkdownNodesProps, "nodes"> {
  readonly node: MarkdownNode;
  readonly isFirst: boolean;
}

function MarkdownNodeView({ node, isFirst, onLongPressLink }: MarkdownNodeProps) {
  const draw = (nodes: Nodes) => <MarkdownNodes nodes={nodes} onLongPressLink={onLongPressLink} />;
  switch (node.type) {
    case "paragraph":
      return <Text style={[styles.text, !isFirst && styles.next]}>{draw(node.content)}</Text>;
    case "blockQuote":
      return <View style={[styles.quote, !isFirst && styles.next]}>{draw(node.content)}</View>;
    case "codeBlock":
      return <CodeText node={node} style={!isFirst && styles.next} />;
    case "inlineCode":
      return <CodeText node={node} />;
    case "text":
      return node.content;
    case "em":
    case "strong":
    case "del":
      return <Text style={styles[node.type]}>{draw(node.content)}</Text>;
    case "image":
      return node.target;
    case "link":
      if (!isSafeLink(node.target)) return node.target;
      return isInternalLink(node.target) ? (
        <InternalLink text={node.target} target={node.target} onLongPress={onLongPressLink} />
      ) : (
        <LinkText
          text={node.target}
          onPress={() => openLink(node.target)}
          onLongPress={onLongPressLink}
        />
      );
    case "mention":
      return <Mention type={MentionType.USER} userId={node.userId} />;
    case "hail":
      return <Mention type={MentionType.HAIL} value={node.content} />;
    case "emoji":
    case "emoticon":
      return <InlineEmoji emojiCode={node.colonsEmojiCode} />;
  }
}

const styles = StyleSheet.create({
  text: { fontSize: metrics.mediumFontSize },
  next: { marginTop: 3 * metrics.gridCellSize },
  quote: {
    paddingLeft: 2 * metrics.gridCellSize,
    borderLeftWidth: 3,
    borderLeftColor: colors.cloudyBlueColor,
    opacity: 0.7,
  },
  // The app's font has no italic style. iOS does not simulate one, so use the system font there.
  em: { fontStyle: "italic", ...(isIOS && { fontFamily: "System" }) },
  strong: { fontWeight: metrics.boldFontWeight },
  del: { textDecorationLine: "line-through" },
});
