import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import type { RootState } from "@/store/rootState";
import { createSelector } from "@/store/selectors";
import { tasksDomainSelectors, type TaskProps } from "./domainSelectors";
import { Task } from "./Task";

const selectTask = (state: RootState, { taskId }: TaskProps): Task | undefined =>
  tasksDomainSelectors.selectTasksData(state).get(taskId);

const unknownTask = Task.make();

const selectField =
  <Name extends keyof Task>(name: Name) =>
  (state: RootState, props: TaskProps): Task[Name] =>
    (selectTask(state, props) ?? unknownTask)[name];

const selectProjectIdByTaskId = (state: RootState, { taskId }: TaskProps) =>
  tasksDomainSelectors.selectProjectIdsByTaskIdsDomain(state).get(taskId);

/** One card, whether or not the signed-in person may see it. */
export const taskFieldSelectors = {
  selectTask,
  selectTaskName: selectField("name"),
  selectTaskDueDate: selectField("dueDate"),
  selectTaskStartDate: selectField("startDate"),
  selectTaskProgressEstimate: selectField("progress"),
  selectTaskStatus: selectField("status"),
  selectIsTaskArchived: selectField("isArchived"),
  /** What the card screen shows: the text in the card's record may be older. */
  selectTaskDescription: (state: RootState, { taskId }: TaskProps) =>
    tasksDomainSelectors.selectTaskDescriptionsDomain(state).get(taskId, ""),

  selectProjectIdByTaskId,
  /** The colour of the card's space; null where that is not known. */
  selectTaskColor: (state: RootState, props: TaskProps): string | null =>
    projectFieldSelectors.selectProject(state, { projectId: selectProjectIdByTaskId(state, props) })
      ?.color ?? null,
  /** Of all cards at once. */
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
  /** Whether the signed-in person may see the list that holds the card. */
  selectHasAccessToTask: (state: RootState, { taskId }: TaskProps): boolean =>
    listsDomainSelectors
      .selectProjectIdsByListIds(state)
      .has(listsDomainSelectors.selectListIdByTaskId(state).get(taskId) ?? ""),
};
