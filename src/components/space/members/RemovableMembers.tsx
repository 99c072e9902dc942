import { useState } from "react";
import { SettingsUserList } from "@/components/common/settings/SettingsUserList";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import type { Ids } from "@/store/lists";
import { useSelector } from "@/store/views";

const listOptions = [i18n.t("Remove from space")];

interface RemovableMembersProps {
  readonly userIds: Ids;
  readonly isProjectEditable?: boolean;
  readonly onRemove: (userId: string) => void;
}

/** Lists the members of a space. Users who may edit the space can remove members. */
export function RemovableMembers({
  userIds,
  isProjectEditable = true,
  onRemove,
}: RemovableMembersProps) {
  const [selectedUserId, setSelectedUserId] = useState<string | null>(null);
  return (
    <SettingsUserList
      userIds={userIds}
      userNamesByIds={useSelector(usersSelectors.selectUsersName)}
      emptyUserListMessage={i18n.t("No space members")}
      areItemsClickable={isProjectEditable}
      onItemPress={setSelectedUserId}
      selectedUserId={selectedUserId}
      isActionSheetOpen={selectedUserId !== null}
      onCloseActionSheet={() => setSelectedUserId(null)}
      listOptions={listOptions}
      destructiveOptions={listOptions}
      onOptionSelect={() => {
        setSelectedUserId(null);
        if (selectedUserId) onRemove(selectedUserId);
      }}
    />
  );
}
