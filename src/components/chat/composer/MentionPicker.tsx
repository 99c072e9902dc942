import { FlatList, Pressable, StyleSheet } from "react-native";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { selectProjectOfChat } from "@/models/chat/messages/containers";
import {
  createMentionComparatorForPhrase,
  getFilteredMentionSuggestion,
} from "@/models/chat/text/mentionSuggestions";
import { keepFieldFocusedProps } from "@/platform/keyboard";
import { getAnnouncedRole } from "@/platform/announcedRole";
import { fuzzyMatches } from "@/store/texts";
import { useSelector } from "@/store/views";
import { groupMentionNames } from "./mentionCodec";

interface MentionPickerProps {
  /** ID of the space, conversation or card to which the chat belongs. */
  readonly objectId: string;
  /** Text that the user has typed after the "@". */
  readonly searchValue: string;
  readonly onMentionUser: (userId: string) => void;
  readonly onHail: (word: string) => void;
}

/** Lists the groups and users that match the typed text, so that the user can mention them. */
export function MentionPicker({
  objectId,
  searchValue,
  onMentionUser,
  onHail,
}: MentionPickerProps) {
  const hails = groupMentionNames.filter((word) => fuzzyMatches(searchValue.toLowerCase(), word));
  const userIds = useSuggestedUserIds(objectId, searchValue);
  return (
    <FlatList
      role="menu"
      data={[...hails, ...userIds]}
      keyExtractor={(id) => `MentionPickerUserRow_${id}`}
      getItemLayout={(_rows, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
      renderItem={({ item, index }) => {
        const isHail = index < hails.length;
        return (
          <Pressable
            {...keepFieldFocusedProps}
            role={getAnnouncedRole("menuitem")}
            onPress={() => (isHail ? onHail(item) : onMentionUser(item))}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            {isHail ? (
              <Text style={styles.text}>@{item}</Text>
            ) : (
              <>
                <UserAvatar userId={item} size={4 * gridCellSize} />
                <UserName userId={item} style={styles.text} />
              </>
            )}
          </Pressable>
        );
      }}
      keyboardShouldPersistTaps="always"
      style={styles.panel}
    />
  );
}

function useSuggestedUserIds(objectId: string, searchValue: string) {
  const people = useSelector((state) =>
    userListSelectors.selectUsersProjectMentionData(state, {
      projectId: selectProjectOfChat(state, objectId).containerId,
    }),
  );
  return [...getFilteredMentionSuggestion(searchValue, people)]
    .sort(createMentionComparatorForPhrase(searchValue))
    .map(({ userId }) => userId);
}

const { gridCellSize } = metrics;
const rowHeight = 7 * gridCellSize;
/** Height of four rows. If there are more, the picker scrolls. */
export const mentionPickerHeight = 4 * rowHeight;

const styles = StyleSheet.create({
  panel: {
    flexGrow: 0,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
    boxShadow: `0 0 10px ${colors.black20Color}`,
  },
  row: {
    height: rowHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingHorizontal: 3 * gridCellSize,
  },
  pressed: { backgroundColor: colors.whiteColor },
  text: { flexShrink: 1, color: colors.darkTwoColor, fontSize: metrics.mediumFontSize },
});
