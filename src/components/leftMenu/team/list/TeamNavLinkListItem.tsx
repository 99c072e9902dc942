import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ConversationAvatar } from "@/components/common/conversations/ConversationAvatar";
import { ConversationName } from "@/components/common/conversations/ConversationName";
import { avatarSize, UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { SectionRow } from "@/components/leftMenu/section/SectionRow";
import { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";
import { ConversationUnreadBadge } from "./ConversationUnreadBadge";
import { useTeamNavLinkListItem } from "./useTeamNavLinkListItem";

interface TeamNavLinkListItemProps {
  readonly conversationId: string;
  readonly people: Ids;
  readonly type: ProjectType;
  readonly isSelected?: boolean;
}

export const TeamNavLinkListItem = memo(function TeamNavLinkListItem({
  conversationId,
  people,
  type,
  isSelected = false,
}: TeamNavLinkListItemProps) {
  const { conversationUserId, projectId, isUserActive, isUserGuest, onPress } =
    useTeamNavLinkListItem({ conversationId, people });
  if (type === ProjectType.PROJECT) throw new Error(`Unrecognized chat type: ${type}`);
  return (
    <SectionRow isSelected={isSelected} onPress={onPress}>
      {type === ProjectType.GROUP_CHAT ? (
        <>
          <ConversationAvatar conversationId={conversationId} size={avatarSize} />
          <ConversationName conversationId={conversationId} style={styles.name} />
        </>
      ) : (
        <>
          <UserAvatar userId={conversationUserId} />
          <View style={styles.partner}>
            <UserName
              userId={conversationUserId}
              shouldAddYouInParenthesesIfCurrent
              style={styles.name}
            />
            {people.length > 1 && !isUserActive && <Text style={styles.state}>(Disabled)</Text>}
            {people.length > 1 && isUserActive && isUserGuest && (
              <Text style={styles.state}>Guest</Text>
            )}
          </View>
        </>
      )}
      <ConversationUnreadBadge spaceId={projectId} />
    </SectionRow>
  );
});

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  partner: { flexShrink: 1, maxWidth: 60 * gridCellSize },
  name: { flexShrink: 1, color: colors.cloudyBlueColor, fontSize: metrics.normalFontSize },
  state: { color: colors.duskColor, fontSize: metrics.smallerFontSize },
});
