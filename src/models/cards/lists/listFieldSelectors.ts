import { usersSelectors } from "@/models/accounts/users/selectors";
import type { TaskProps } from "@/models/cards/tasks/domainSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectPeopleSelectors } from "@/models/spaces/people/projectPeopleSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { listsDomainSelectors, type ListProps } from "./domainSelectors";

const noUserIds: Ids = [];

const selectProjectIdByListId = (state: RootState, { listId }: ListProps): string | null =>
  listsDomainSelectors.selectProjectIdsByListIds(state).get(listId, null);
const selectHasAccessToList = (state: RootState, props: ListProps) =>
  selectProjectIdByListId(state, props) !== null;

const selectListName = (state: RootState, { listId }: ListProps) =>
  listsDomainSelectors.selectListNames(state).get(listId, "");
const selectListIsArchived = (state: RootState, { listId }: ListProps) =>
  listsDomainSelectors.selectListIsArchivedStatuses(state).get(listId, false);
const selectListOrder = (state: RootState, props: ListProps): number | null =>
  listsDomainSelectors
    .selectListIdsOrderByProjectIds(state)
    .get(selectProjectIdByListId(state, props) ?? "")
    ?.get(props.listId) ?? null;

const selectListFollowers = (state: RootState, { listId }: ListProps): Ids =>
  listsDomainSelectors.selectListsFollowers(state).get(listId, noUserIds);
const selectIsCurrentUserListFollower = (state: RootState, props: ListProps) =>
  selectListFollowers(state, props).includes(usersSelectors.selectCurrentUserId(state) ?? "");

/** Selectors for one list. The space of the list is null if the user may not see that space. */
export const listFieldSelectors = {
  selectHasAccessToList,
  selectProjectIdByListId,
  selectListName,
  selectListIsArchived,
  /** Lists of a space are shown in ascending order of this value. */
  selectListOrder,
  selectListData: createKeyedSelector(
    ["listId"],
    [selectListName, selectListIsArchived, selectListOrder, selectProjectIdByListId],
    (name, isArchived, order, projectId) => ({ name, isArchived, order, projectId }),
  ),
  selectListColor: (state: RootState, props: ListProps): string | null =>
    accessibleProjectsSelectors
      .selectProjectsColor(state)
      .get(selectProjectIdByListId(state, props) ?? "") ?? null,

  selectListFollowers,
  selectIsCurrentUserListFollower,
  selectIsCurrentUserListOrSpaceFollower: (state: RootState, props: ListProps) =>
    selectIsCurrentUserListFollower(state, props) ||
    projectPeopleSelectors.selectIsCurrentUserProjectFollower(state, {
      projectId: selectProjectIdByListId(state, props),
    }),

  /** Id of the list that contains the card. Undefined if the user may not see the list. */
  selectListIdByTaskId: (state: RootState, { taskId }: TaskProps): string | undefined => {
    const listId = listsDomainSelectors.selectListIdByTaskId(state).get(taskId);
    return listId && selectHasAccessToList(state, { listId }) ? listId : undefined;
  },
};
