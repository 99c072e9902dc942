import { memo } from "react";
import { FlatList, Pressable, StyleSheet } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { AuthButton } from "@/components/common/form/AuthButton";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { RadioButton } from "@/components/common/RadioButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { ModalInput } from "@/components/leftMenu/section/ModalInput";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { useSelector } from "@/store/views";
import { withCreateConversation, type CreateConversationProps } from "./withCreateConversation";

interface CreateConversationModalProps {
  readonly isVisible?: boolean;
  readonly onClose?: () => void;
}

export const CreateConversationModal = ({
  isVisible = false,
  onClose = doNothing,
}: CreateConversationModalProps) => (
  <FullScreenModal isVisible={isVisible} title="Create or open conversation" onClose={onClose}>
    <CreateConversationForm onClose={onClose} />
  </FullScreenModal>
);

const CreateConversationForm = withCreateConversation(CreateConversationModalView);

function CreateConversationModalView({
  searchPhrase,
  onChangeSearchPhrase,
  filteredUserIds,
  selectedUserIds,
  onPressUserListItem,
  onGoToConversation,
}: CreateConversationProps) {
  const count = selectedUserIds.length;
  return (
    <>
      <ModalInput
        aria-label="Search people"
        value={searchPhrase}
        onChangeText={onChangeSearchPhrase}
      />
      <FlatList
        data={filteredUserIds}
        extraData={selectedUserIds}
        keyExtractor={(userId) => userId}
        windowSize={5}
        renderItem={({ item: userId }) => (
          <UserListItem
            userId={userId}
            isSelected={selectedUserIds.includes(userId)}
            onPress={onPressUserListItem}
          />
        )}
        getItemLayout={(_ids, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={styles.list}
      />
      <AuthButton
        text={`Go to conversation with ${count === 1 ? "one person" : `${count} people`}`}
        isDisabled={count === 0}
        onPress={onGoToConversation}
        style={styles.submit}
      />
    </>
  );
}

interface UserListItemProps {
  readonly userId: string;
  readonly isSelected: boolean;
  readonly onPress: (userId: string) => void;
}

const UserListItem = memo(function UserListItem({
  userId,
  isSelected,
  onPress,
}: UserListItemProps) {
  const press = () => onPress(userId);
  const name = useSelector((state) =>
    usersSelectors.selectUserFullNameOrNickname(state, { userId }),
  );
  return (
    // Screen readers and the Tab key skip this view, because they use the radio button inside.
    <Pressable accessible={false} tabIndex={-1} onPress={press} style={styles.row}>
      <UserAvatar userId={userId} />
      <UserName userId={userId} style={styles.name} />
      <RadioButton isSelected={isSelected} label={name} onPress={press} />
    </Pressable>
  );
});

const { gridCellSize } = metrics;
const rowHeight = 10 * gridCellSize;

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: 2 * gridCellSize },
  row: {
    height: rowHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
  name: { flex: 1, color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
  submit: { marginTop: 2 * gridCellSize },
});
