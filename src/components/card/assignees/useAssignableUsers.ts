import { useUserSearch } from "@/components/common/people/useUserSearch";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { TaskPeopleRole } from "@/models/cards/tasks/taskEnums";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useDispatch, useSelector } from "@/store/views";

/**
 * Searches the workspace for users who are not assigned to the card yet. Also returns the card's
 * assignees, and functions to assign and remove users.
 */
export function useAssignableUsers(taskId: string) {
  const dispatch = useDispatch();
  const assigneeIds = useSelector((state) =>
    tasksDomainSelectors.selectTaskAssigneeIds(state, { taskId }),
  );
  const everybody = useSelector(organizationPeopleSelectors.selectCurrentOrganizationUserIds);
  return {
    ...useUserSearch(
      everybody.filter((id) => !assigneeIds.includes(id)),
      assigneeIds,
    ),
    assigneeIds,
    onAssign: (userId: string) =>
      dispatch(tasksActions.onAddToTaskPeople(taskId, userId, TaskPeopleRole.ASSIGNEE)),
    onRemove: (userId: string) => dispatch(tasksActions.onRemoveFromTaskPeople(taskId, userId)),
  };
}
