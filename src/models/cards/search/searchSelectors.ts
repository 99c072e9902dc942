/*
 * Searches cards, spaces and users in the data that the store already holds, and returns ids. The
 * card search looks for an exact piece of the name and then narrows the hits by place, while the
 * other two use fuzzy matching. Ids of spaces and cards are checked against the space's status and
 * the user's membership, except where the options or a missing space skip this.
 */
import { EntityStatus } from "@/client/entityEnums";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import type { Task } from "@/models/cards/tasks/Task";
import { TaskStatus } from "@/models/cards/tasks/taskEnums";
import { taskPeopleSelectors } from "@/models/cards/tasks/taskPeopleSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectPeopleSelectors } from "@/models/spaces/people/projectPeopleSelectors";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { groupIntoMap } from "@/store/tables";
import { fuzzyMatches } from "@/store/texts";

interface SearchProps {
  readonly searchString?: string;
}

interface TaskSearchProps extends SearchProps {
  /** If empty, the search only covers cards that are assigned to the user. */
  readonly projectId?: string | null | undefined;
  readonly searchInArchivedProject?: boolean | undefined;
  readonly searchInCompletedTasks?: boolean | undefined;
  /** Whether to search in all cards that the user may see. `projectId` is then ignored. */
  readonly searchInMyTasks?: boolean | undefined;
}

function searchTasks(
  state: RootState,
  { searchString = "", searchInCompletedTasks, ...place }: TaskSearchProps,
): Ids {
  const phrase = searchString.toLowerCase();
  // Ignores case but not blanks. An empty phrase is part of every name, so it lets all cards
  // through that have a suitable status.
  const isHit = ({ name, status }: Task) =>
    name.toLowerCase().includes(phrase) &&
    (searchInCompletedTasks || status !== TaskStatus.COMPLETED);
  const hits: Ids = [...tasksDomainSelectors.selectTasksDataDomain(state).filter(isHit).keys()];
  // Returns before the checks of place, so cards in archived spaces and in spaces without the user
  // as a member are included.
  if (place.searchInMyTasks) return hits;

  // A set keeps the lookup for each hit cheap when a space has many cards.
  const searchableIds = new Set(selectSearchableTaskIds(state, place.projectId));
  const spaceOf = (taskId: string) =>
    tasksDomainSelectors.selectProjectIdsByTaskIdsDomain(state).get(taskId);
  // Grouping by space means that status and membership are looked up once per space and not once
  // per card. It also means that the result is ordered space by space.
  const bySpace = groupIntoMap(
    hits.filter((id) => searchableIds.has(id)).map((taskId) => [spaceOf(taskId), taskId]),
  );
  return [...bySpace].flatMap(([projectId, taskIds]) => {
    const isOpen =
      place.searchInArchivedProject ||
      projectFieldSelectors.selectProjectStatus(state, { projectId }) === EntityStatus.EXISTS;
    const isMember = projectPeopleSelectors.selectIsCurrentUserProjectMember(state, { projectId });
    // Cards that belong to no space have nothing to check, so they stay in the result.
    return projectId === undefined || (isOpen && isMember) ? taskIds : [];
  });
}

/**
 * An empty string counts as no space, just like null and undefined.
 */
const selectSearchableTaskIds = (state: RootState, projectId: string | null | undefined): Ids =>
  projectId
    ? tasksDomainSelectors.selectProjectTaskIds(state, { projectId })
    : taskPeopleSelectors.selectAllTasksAssignedToUser(state, {
        userId: usersSelectors.selectCurrentUserId(state),
      });

/** Finds spaces and conversations of the user by name. */
function searchProjects(state: RootState, { searchString = "" }: SearchProps): Ids {
  // Unlike in the card search, blanks around the phrase are dropped, so " mkt" finds "Marketing".
  const phrase = searchString.trim().toLowerCase();
  const hits = accessibleProjectsSelectors
    .selectProjectsData(state)
    .filter(
      ({ name, status }, projectId) =>
        status === EntityStatus.EXISTS &&
        projectPeopleSelectors.selectIsCurrentUserProjectMember(state, { projectId }) &&
        fuzzyMatches(phrase, (name ?? "").trim().toLowerCase()),
    );
  return [...hits.keys()];
}

/** Finds active users of the current workspace by name or email address. */
function searchUsers(state: RootState, { searchString = "" }: SearchProps): Ids {
  const phrase = searchString.toLowerCase();
  // An empty phrase finds nobody, instead of listing the whole workspace.
  if (phrase === "") return [];
  return userListSelectors.selectAllUserIds(state).filter((userId) => {
    const user = usersSelectors.selectUser(state, { userId });
    if (!user) return false;
    // Joined into one text so that a phrase can cover both names, such as "ann lee" for Ann Lee.
    const fullName = `${user.firstName ?? ""} ${user.lastName ?? ""}`;
    return [fullName, user.email ?? ""].some((text) => fuzzyMatches(phrase, text.toLowerCase()));
  });
}

/** Selectors that search in data that is already in the store. */
export const searchSelectors = {
  // This and the next entry return the search function, so callers write `searchTasks()(state,
  // props)`. `searchUsers` is called directly.
  searchTasks: () => searchTasks,
  searchProjects: () => searchProjects,
  searchUsers,
};
