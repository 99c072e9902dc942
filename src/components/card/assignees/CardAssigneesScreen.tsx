import { useState } from "react";
import { SettingsUserList } from "@/components/common/settings/SettingsUserList";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { useDispatch, useSelector } from "@/store/views";

interface CardAssigneesScreenProps {
  readonly taskId: string;
}

export const listOptionsTypes = { REMOVE_ASSIGNEE: i18n.t("Remove assignee") };
export const listOptions = [listOptionsTypes.REMOVE_ASSIGNEE];
export const destructiveOptions = [listOptionsTypes.REMOVE_ASSIGNEE];

/** Lists the assignees of a card on iOS, and lets the user remove them. */
export function CardAssigneesScreen({ taskId }: CardAssigneesScreenProps) {
  const dispatch = useDispatch();
  const [selectedUserId, setSelectedUserId] = useState<string | null>(null);
  const closeActionSheet = () => setSelectedUserId(null);
  return (
    <SettingsUserList
      userIds={useSelector((state) =>
        tasksDomainSelectors.selectTaskAssigneeIds(state, { taskId }),
      )}
      userNamesByIds={useSelector(usersSelectors.selectUsersName)}
      emptyUserListMessage={i18n.t("No card assignees")}
      areItemsClickable
      onItemPress={setSelectedUserId}
      selectedUserId={selectedUserId}
      isActionSheetOpen={selectedUserId !== null}
      onCloseActionSheet={closeActionSheet}
      listOptions={listOptions}
      destructiveOptions={destructiveOptions}
      onOptionSelect={() => {
        if (selectedUserId) dispatch(tasksActions.onRemoveFromTaskPeople(taskId, selectedUserId));
        closeActionSheet();
      }}
    />
  );
}
