import { Map as Table } from "immutable";
import { usersSelectors, type UserProps } from "@/models/accounts/users/selectors";
import { EMPTY_FILTER_OPTION } from "@/models/cards/filters/filterEnums";
import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { projectPeopleSelectors } from "@/models/spaces/people/projectPeopleSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import type { RoleByUserId } from "./actions";
import { getUniqueAssigneeIdsForTaskIds, sortTaskAssignees } from "./assignees";
import { tasksDomainSelectors, type TaskProps } from "./domainSelectors";
import { TaskPeopleRole } from "./taskEnums";
import { taskFieldSelectors } from "./taskFieldSelectors";

interface OptionsProps {
  readonly maxItemsCount?: number;
}

const { selectCurrentUserId, selectUsersName, selectUsersSearchName } = usersSelectors;
const {
  selectProjectTaskIds,
  selectTaskAssigneeIds,
  selectTaskFollowerIdsDomain,
  selectTaskPeopleIdsDomain,
  selectTaskPeopleRoleDomain,
} = tasksDomainSelectors;

const noUserIds: Ids = [];
const noRoles: RoleByUserId = Table();

const selectGivenUserId = (_state: RootState, { userId }: UserProps) => userId;

const selectTaskPeople = (state: RootState, { taskId }: TaskProps): Ids =>
  selectTaskPeopleIdsDomain(state).get(taskId, noUserIds);
const selectTaskFollowerIds = (state: RootState, { taskId }: TaskProps): Ids =>
  selectTaskFollowerIdsDomain(state).get(taskId, noUserIds);

const selectIsUserTaskFollower = (
  state: RootState,
  { userId, ...props }: TaskProps & UserProps,
): boolean =>
  [selectTaskPeople, selectTaskFollowerIds].some((select) =>
    select(state, props).includes(userId ?? ""),
  );

/** Selects all cards that are assigned to one user, in all loaded spaces. */
const selectAllTasksAssignedToUser = createKeyedSelector(
  ["userId"],
  [selectTaskPeopleRoleDomain, selectGivenUserId],
  (rolesByTask, userId): Ids => {
    const taskIds: string[] = [];
    rolesByTask.forEach((roles, taskId) => {
      if (roles.get(userId ?? "") === TaskPeopleRole.ASSIGNEE) taskIds.push(taskId);
    });
    return taskIds;
  },
);

// Options for filtering cards by assignee. Only the web client has such a filter.

const selectProjectTasksAssignees = createKeyedSelector(
  ["projectId"],
  [selectProjectTaskIds, selectTaskPeopleRoleDomain],
  (taskIds, roles): Ids => [...getUniqueAssigneeIdsForTaskIds(taskIds, roles), EMPTY_FILTER_OPTION],
);
const selectSortedProjectTasksAssignees = createKeyedSelector(
  ["projectId"],
  [selectProjectTasksAssignees, selectUsersName, selectCurrentUserId],
  sortTaskAssignees,
);
const selectMyTasksAssignees = createKeyedSelector(
  ["userId"],
  [selectAllTasksAssignedToUser, selectTaskPeopleRoleDomain, selectUsersName, selectCurrentUserId],
  (taskIds, roles, names, currentUserId) =>
    sortTaskAssignees(getUniqueAssigneeIdsForTaskIds(taskIds, roles), names, currentUserId),
);

/** Selectors for the users who have a role on a card, and for its followers. */
export const taskPeopleSelectors = {
  /** Ids of all users who have a role on the card, such as owner or assignee. */
  selectTaskPeople,
  selectTaskPeopleRole: (state: RootState, { taskId }: TaskProps): RoleByUserId =>
    selectTaskPeopleRoleDomain(state).get(taskId, noRoles),
  selectTaskFollowerIds,
  /** Whether a user follows the card. Every user with a role on the card follows it. */
  selectIsUserTaskFollower,
  selectIsCurrentUserTaskFollower: (state: RootState, props: TaskProps) =>
    selectIsUserTaskFollower(state, { ...props, userId: selectCurrentUserId(state) }),
  selectIsCurrentUserAssignedToTask: (state: RootState, props: TaskProps) =>
    selectTaskPeople(state, props).includes(selectCurrentUserId(state) ?? ""),
  /** Whether the user follows the card, its list or its space. Roles on the card don't count. */
  selectIsCurrentUserTaskOrListOrSpaceFollower: (state: RootState, props: TaskProps): boolean => {
    const userId = selectCurrentUserId(state) ?? "";
    const { taskId } = props;
    const listId = listsDomainSelectors.selectListIdByTaskId(state).get(taskId) ?? "";
    const projectId = taskFieldSelectors.selectProjectIdByTaskId(state, props);
    return (
      selectTaskFollowerIds(state, props).includes(userId) ||
      listsDomainSelectors.selectListsFollowers(state).get(listId, noUserIds).includes(userId) ||
      projectPeopleSelectors.selectProjectFollowerIds(state, { projectId }).includes(userId)
    );
  },
  selectAlphabeticallySortedTaskAssigneeIds: createKeyedSelector(
    ["taskId"],
    [selectTaskAssigneeIds, selectUsersSearchName, selectCurrentUserId],
    sortTaskAssignees,
  ),
  /** Ids of the users who can be assigned to the card, but are not assigned yet. */
  selectAlphabeticallySortedTaskAvailableAssignees: createKeyedSelector(
    ["projectId", "taskId"],
    [
      projectPeopleSelectors.selectProjectAvailableAssignees,
      selectTaskAssigneeIds,
      selectUsersSearchName,
      selectCurrentUserId,
    ],
    (userIds, assigneeIds, names, currentUserId) =>
      sortTaskAssignees(
        userIds.filter((id) => !assigneeIds.includes(id)),
        names,
        currentUserId,
      ),
  ),

  selectAllTasksAssignedToUser,
  selectProjectTasksIdsAssignedToUser: createKeyedSelector(
    ["projectId", "userId"],
    [selectProjectTaskIds, selectTaskPeopleRoleDomain, selectGivenUserId],
    (taskIds, roles, userId): Ids =>
      taskIds.filter((id) => roles.get(id)?.get(userId ?? "") === TaskPeopleRole.ASSIGNEE),
  ),

  selectProjectTasksAssignees,
  selectSortedProjectTasksAssignees,
  selectVisibleProjectTaskAssignees: (
    state: RootState,
    { maxItemsCount, ...props }: OptionsProps & { readonly projectId: string },
  ): Ids => selectSortedProjectTasksAssignees(state, props).slice(0, maxItemsCount),
  selectHiddenProjectTaskAssigneesCount: (
    state: RootState,
    { maxItemsCount = Infinity, ...props }: OptionsProps & { readonly projectId: string },
  ) => Math.max(0, selectSortedProjectTasksAssignees(state, props).length - maxItemsCount),
  selectMyTasksAssignees,
  selectVisibleMyTasksAssignees: (
    state: RootState,
    { maxItemsCount, ...props }: OptionsProps & UserProps,
  ): Ids => selectMyTasksAssignees(state, props).slice(0, maxItemsCount),
  selectHiddenMyTasksAssignees: (
    state: RootState,
    { maxItemsCount = Infinity, ...props }: OptionsProps & UserProps,
  ) => Math.max(0, selectMyTasksAssignees(state, props).length - maxItemsCount),
};
