import type { StyleProp, TextProps, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";

interface ConversationNameProps {
  readonly conversationId: string;
  readonly style?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
  readonly ellipsizeMode?: TextProps["ellipsizeMode"];
  readonly allowFontScaling?: boolean;
}

export function ConversationName({
  conversationId,
  style,
  numberOfLines = 1,
  ellipsizeMode = "tail",
  allowFontScaling = true,
}: ConversationNameProps) {
  const conversationName = useSelector((state) =>
    projectsSelectors.selectConversationName(state, { conversationId }),
  );
  return (
    <Text
      numberOfLines={numberOfLines}
      ellipsizeMode={ellipsizeMode}
      allowFontScaling={allowFontScaling}
      style={style}
    >
      {conversationName}
    </Text>
  );
}
