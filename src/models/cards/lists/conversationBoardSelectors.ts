import { Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import type { UserProps } from "@/models/accounts/users/selectors";
import { selectCardFilterFunction } from "@/models/cards/filters/filteredTasksSelectors";
import { sortIdsByOrder } from "@/models/cards/orderValues";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { TaskPeopleRole } from "@/models/cards/tasks/taskEnums";
import { taskPeopleSelectors } from "@/models/cards/tasks/taskPeopleSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createValueEqualSelector } from "@/store/selectors";
import { compareTexts } from "@/store/texts";
import { boardSelectors } from "./boardSelectors";
import { listsDomainSelectors } from "./domainSelectors";

const { selectListIdByTaskId, selectListIdsOrderByProjectIds, selectListIsArchivedStatuses } =
  listsDomainSelectors;

const noOrderValues: Table<string, number> = Table();

/**
 * Selects all lists that the user may see, except those of archived spaces. They are sorted by the
 * name of their space, and then by their order within it.
 */
const selectListIdsSortedBySpace = createValueEqualSelector(
  [
    selectListIdsOrderByProjectIds,
    projectsDomainSelectors.selectProjectNames,
    projectsDomainSelectors.selectProjectStatuses,
  ],
  (orders, names, statuses): Ids => {
    const nameOf = (projectId: string) => (names.get(projectId) ?? "").toUpperCase();
    return [...orders.keys()]
      .filter((projectId) => statuses.get(projectId) !== EntityStatus.ARCHIVED)
      .sort((a, b) => compareTexts(nameOf(a), nameOf(b)) || compareTexts(a, b))
      .flatMap((projectId) => sortIdsByOrder(orders.get(projectId, noOrderValues)));
  },
);

/** Selects the list of each card assigned to a user, and whether the card or list is archived. */
const selectAssignedCards = createKeyedSelector(
  ["userId"],
  [
    taskPeopleSelectors.selectAllTasksAssignedToUser,
    tasksDomainSelectors.selectTasksData,
    selectListIdByTaskId,
    selectListIsArchivedStatuses,
  ],
  (taskIds, tasks, listIdByTaskId, isListArchived) =>
    taskIds.flatMap((taskId) => {
      const listId = listIdByTaskId.get(taskId) ?? "";
      const isInArchivedList = isListArchived.get(listId);
      const card = tasks.get(taskId);
      if (!card || isInArchivedList === undefined) return [];
      return [{ listId, isArchived: isInArchivedList || card.isArchived }];
    }),
);

const createListIdsSelector = (areArchived: boolean) =>
  createKeyedSelector(
    ["userId"],
    [selectAssignedCards, selectListIdsSortedBySpace],
    (cards, listIds) => {
      const filled = new Set(
        cards.filter(({ isArchived }) => isArchived === areArchived).map(({ listId }) => listId),
      );
      return listIds.filter((id) => filled.has(id));
    },
  );

/** Selectors for the board of a direct chat, which shows the other user's cards from all spaces. */
export const conversationBoardSelectors = {
  selectConversationListIds: createListIdsSelector(false),
  selectConversationArchivedListIds: createListIdsSelector(true),
  selectConversationFilteredTaskIdsByListId: createKeyedSelector(
    ["listId", "filterId", "userId"],
    [
      boardSelectors.selectTaskIdsInOrderByListId,
      selectCardFilterFunction,
      tasksDomainSelectors.selectTaskPeopleRoleDomain,
      (_state: RootState, { userId }: UserProps) => userId,
    ],
    (taskIds, filter, rolesByTask, userId) =>
      filter(
        taskIds.filter((id) => rolesByTask.get(id)?.get(userId ?? "") === TaskPeopleRole.ASSIGNEE),
      ),
  ),
};
