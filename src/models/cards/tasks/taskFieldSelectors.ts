import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import type { RootState } from "@/store/rootState";
import { createSelector } from "@/store/selectors";
import { tasksDomainSelectors, type TaskProps } from "./domainSelectors";
import { Task } from "./Task";

const selectTask = (state: RootState, { taskId }: TaskProps): Task | undefined =>
  tasksDomainSelectors.selectTasksData(state).get(taskId);

const defaultTask = Task.make();

const createFieldSelector =
  <Name extends keyof Task>(name: Name) =>
  (state: RootState, props: TaskProps): Task[Name] =>
    (selectTask(state, props) ?? defaultTask)[name];

/**
 * Returns the space of the card's list. The space that is stored for the card itself may be wrong:
 * moving a list changes the space of all its cards, even if another user has just moved one away.
 */
function selectProjectIdByTaskId(state: RootState, { taskId }: TaskProps): string | undefined {
  const listId = listsDomainSelectors.selectListIdByTaskId(state).get(taskId) ?? "";
  return (
    listsDomainSelectors.selectProjectIdsByListIdsDomain(state).get(listId) ??
    tasksDomainSelectors.selectProjectIdsByTaskIdsDomain(state).get(taskId)
  );
}

/** Selectors for one card. They also return data of cards that the user has no access to. */
export const taskFieldSelectors = {
  selectTask,
  selectTaskName: createFieldSelector("name"),
  selectTaskDueDate: createFieldSelector("dueDate"),
  selectTaskStartDate: createFieldSelector("startDate"),
  selectTaskProgressEstimate: createFieldSelector("progress"),
  selectTaskStatus: createFieldSelector("status"),
  selectIsTaskArchived: createFieldSelector("isArchived"),
  /** The description that the card screen shows. The one in `tasksData` may be older. */
  selectTaskDescription: (state: RootState, { taskId }: TaskProps) =>
    tasksDomainSelectors.selectTaskDescriptionsDomain(state).get(taskId, ""),

  selectProjectIdByTaskId,
  /** Colour of the space that contains the card. Null if the space is not loaded. */
  selectTaskColor: (state: RootState, props: TaskProps): string | null =>
    projectFieldSelectors.selectProject(state, { projectId: selectProjectIdByTaskId(state, props) })
      ?.color ?? null,
  /** Colours by card id. */
  selectTasksColors: createSelector(
    [
      tasksDomainSelectors.selectProjectIdsByTaskIdsDomain,
      accessibleProjectsSelectors.selectProjectsColor,
    ],
    (projectIds, colors) => projectIds.map((projectId) => colors.get(projectId)),
  ),

  selectTaskIdFromMessageId: (state: RootState, { messageId }: { readonly messageId: string }) =>
    tasksDomainSelectors.selectTaskIdByMessageIdDomain(state).get(messageId),
  selectFirstTaskIdInProject: (state: RootState, props: { readonly projectId: string }) =>
    tasksDomainSelectors.selectProjectTaskIds(state, props)[0],
  /** Whether the user may see the list that contains the card. */
  selectHasAccessToTask: (state: RootState, { taskId }: TaskProps): boolean =>
    listsDomainSelectors
      .selectProjectIdsByListIds(state)
      .has(listsDomainSelectors.selectListIdByTaskId(state).get(taskId) ?? ""),
};
