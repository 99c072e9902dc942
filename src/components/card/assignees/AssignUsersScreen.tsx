import { AddMemberView } from "@/components/common/settings/AddMemberView";
import { i18n } from "@/i18n/i18nSetup";
import { useAssignableUsers } from "./useAssignableUsers";

interface AssignUsersScreenProps {
  readonly taskId: string;
}

/** Lets the user assign users to a card on iOS. Stays open, so that several can be assigned. */
export function AssignUsersScreen({ taskId }: AssignUsersScreenProps) {
  const { inputValue, onChangeText, userIds, onAssign } = useAssignableUsers(taskId);
  return (
    <AddMemberView
      inputValue={inputValue}
      userIds={userIds}
      emptyUserListMessage={i18n.t("No users to assign to card")}
      onChangeText={onChangeText}
      onItemPress={onAssign}
    />
  );
}
