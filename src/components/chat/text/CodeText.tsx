import { StyleSheet, type StyleProp, type TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { replaceMentionsWithNames } from "@/models/chat/text/messagePlainText";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { useSelector } from "@/store/views";
import { getCodeText, type CodeNode } from "./getCodeText";

interface CodeTextProps {
  readonly node: CodeNode;
  readonly style?: StyleProp<TextStyle>;
}

export function CodeText({ node, style }: CodeTextProps) {
  const nicknames = useSelector(usersSelectors.selectUsersNicknames);
  return (
    <Text style={[styles.code, styles[node.type], style]}>
      {replaceMentionsWithNames(getCodeText(node), nicknames)}
    </Text>
  );
}

const styles = StyleSheet.create({
  code: {
    backgroundColor: colors.whiteFourColor,
    borderWidth: 1,
    borderColor: "rgba(0, 0, 0, 0.15)",
    borderRadius: metrics.defaultBorderRadius,
    fontFamily: getPlatformSpecificModule("Courier New", "monospace"),
    fontSize: metrics.mediumFontSize,
  },
  inlineCode: { color: "#d72b3f" },
  codeBlock: { padding: metrics.gridCellSize },
});
