import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector, createValueEqualSelector } from "@/store/selectors";
import { groupEntries } from "@/store/tables";
import type { TasksState } from "./state";
import type { Task } from "./Task";
import { TaskPeopleRole } from "./taskEnums";

export interface TaskProps {
  readonly taskId: string;
}

const none: Ids = [];

const selectTable =
  <Name extends keyof TasksState>(name: Name) =>
  (state: RootState): TasksState[Name] =>
    state.TasksModel[name];

const selectTasksData = selectTable("tasksData");
const selectTaskPeopleIdsDomain = selectTable("taskPeopleIds");
const selectTaskPeopleRoleDomain = selectTable("taskPeopleRole");
const selectProjectIdsByTaskIdsDomain = selectTable("projectIdsByTaskIds");

const selectField = <Name extends keyof Task>(name: Name) =>
  createSelector([selectTasksData], (tasks) => tasks.map((task) => task[name]));

const selectTasksDataDomain = createSelector(
  [selectTasksData, listsDomainSelectors.selectCurrentUserAccessibleTaskIds],
  filterImmutableObjectByKeys,
);

const selectProjectsTaskIds = createSelector([selectProjectIdsByTaskIdsDomain], (projectIds) =>
  groupEntries([...projectIds.entries()].map(([taskId, projectId]) => [projectId, taskId])),
);

/**
 * Selectors for tables of all cards. Many of them process every card again after a change to any
 * card. Views of a single card should use `taskFieldSelectors` instead.
 */
export const tasksDomainSelectors = {
  selectTasksData,
  /** Contains only cards that the user may see. */
  selectTasksDataDomain,
  selectTaskIds: createValueEqualSelector([selectTasksDataDomain], (tasks): Ids => [
    ...tasks.keys(),
  ]),
  selectAllTaskIds: createValueEqualSelector([selectTasksData], (tasks): Ids => [...tasks.keys()]),

  selectTaskStatuses: selectField("status"),
  selectTaskNames: selectField("name"),
  selectTaskDueDates: selectField("dueDate"),
  selectTaskStartDates: selectField("startDate"),
  selectTaskProgressEstimates: selectField("progress"),
  selectTaskIsArchivedStatuses: selectField("isArchived"),
  selectTaskListNames: createSelector(
    [listsDomainSelectors.selectListIdByTaskId, listsDomainSelectors.selectListNames],
    (listIds, names) => listIds.map((listId) => names.get(listId)),
  ),
  selectTaskProjectNames: createSelector(
    [selectProjectIdsByTaskIdsDomain, projectsDomainSelectors.selectProjectNames],
    (projectIds, names) => projectIds.map((projectId) => names.get(projectId)),
  ),

  selectTaskPeopleIdsDomain,
  selectTaskTagIdsDomain: selectTable("taskTagIds"),
  selectTaskPeopleRoleDomain,
  selectTaskFollowerIdsDomain: selectTable("taskFollowerIds"),
  selectTaskIdByMessageIdDomain: selectTable("taskIdByMessageId"),
  selectTaskDescriptionsDomain: selectTable("taskDescriptions"),
  selectProjectIdsByTaskIdsDomain,
  selectTaskReactionsDomain: selectTable("taskReactions"),
  selectTaskAttachmentsDomain: selectTable("taskAttachmentsIds"),
  selectTasksFileIds: selectTable("taskFileIds"),
  selectTasksLatestVisits: selectTable("taskLatestVisit"),
  selectIsTaskDescriptionDirty: selectTable("isTaskDescriptionDirty"),
  selectIsWaitingToUpdateProgress: selectTable("isWaitingToUpdateProgress"),

  selectProjectsTaskIds,
  selectProjectTaskIds: createKeyedSelector(
    ["projectId"],
    [
      (state: RootState, { projectId }: { readonly projectId: string }) =>
        selectProjectsTaskIds(state).get(projectId, none),
    ],
    // If the ids are unchanged, this selector returns the previous array. Changes to cards of other
    // spaces then cause no re-render.
    (ids): Ids => [...ids],
  ),
  selectTaskAssigneeIds: createKeyedSelector(
    ["taskId"],
    [
      (state: RootState, { taskId }: TaskProps) =>
        selectTaskPeopleIdsDomain(state).get(taskId, none),
      (state: RootState, { taskId }: TaskProps) => selectTaskPeopleRoleDomain(state).get(taskId),
    ],
    // Filter the list of users, because it has a fixed order. The table of roles has none.
    (people, roles): Ids => people.filter((id) => roles?.get(id) === TaskPeopleRole.ASSIGNEE),
  ),
};
