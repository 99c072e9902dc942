import { StyleSheet } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { MentionType } from "@/models/chat/text/mentionEnums";
import { useSelector } from "@/store/views";

type MentionProps = { readonly color?: string } & (
  | { readonly type: typeof MentionType.USER; readonly userId: string }
  /** Mention of a group of users. `value` is the name of the group, such as "here". */
  | { readonly type: typeof MentionType.HAIL; readonly value: string }
);

/** Shows a mention as the name of the user or group, such as "@mia". */
export function Mention({ color = colors.wisteriaColor, ...mention }: MentionProps) {
  const userId = mention.type === MentionType.USER ? mention.userId : undefined;
  const nickname = useSelector((state) => usersSelectors.selectUserNickname(state, { userId }));
  const name = mention.type === MentionType.USER ? nickname : mention.value;
  return <Text style={[styles.mention, { color }]}>@{name}</Text>;
}

const styles = StyleSheet.create({
  mention: { fontSize: metrics.mediumFontSize, fontWeight: metrics.boldFontWeight },
});
