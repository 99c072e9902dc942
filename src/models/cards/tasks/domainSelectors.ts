import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector, createValueEqualSelector } from "@/store/selectors";
import { groupIntoTable } from "@/store/tables";
import type { TasksState } from "./state";
import type { Task } from "./Task";
import { TaskPeopleRole } from "./taskEnums";

export interface TaskProps {
  readonly taskId: string;
}

const none: Ids = [];

const createTableSelector =
  <Name extends keyof TasksState>(name: Name) =>
  (state: RootState): TasksState[Name] =>
    state.TasksModel[name];

const selectTasksData = createTableSelector("tasksData");
const selectTaskPeopleIdsDomain = createTableSelector("taskPeopleIds");
const selectTaskPeopleRoleDomain = createTableSelector("taskPeopleRole");
const selectProjectIdsByTaskIdsDomain = createTableSelector("projectIdsByTaskIds");

const createFieldTableSelector = <Name extends keyof Task>(name: Name) =>
  createSelector([selectTasksData], (tasks) => tasks.map((task) => task[name]));

const selectTasksDataDomain = createSelector(
  [selectTasksData, listsDomainSelectors.selectCurrentUserAccessibleTaskIds],
  filterImmutableObjectByKeys,
);

const selectProjectsTaskIds = createSelector([selectProjectIdsByTaskIdsDomain], (projectIds) =>
  groupIntoTable([...projectIds.entries()].map(([taskId, projectId]) => [projectId, taskId])),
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

  selectTaskStatuses: createFieldTableSelector("status"),
  selectTaskNames: createFieldTableSelector("name"),
  selectTaskDueDates: createFieldTableSelector("dueDate"),
  selectTaskStartDates: createFieldTableSelector("startDate"),
  selectTaskProgressEstimates: createFieldTableSelector("progress"),
  selectTaskIsArchivedStatuses: createFieldTableSelector("isArchived"),
  selectTaskListNames: createSelector(
    [listsDomainSelectors.selectListIdByTaskId, listsDomainSelectors.selectListNames],
    (listIds, names) => listIds.map((listId) => names.get(listId)),
  ),
  selectTaskProjectNames: createSelector(
    [selectProjectIdsByTaskIdsDomain, projectsDomainSelectors.selectProjectNames],
    (projectIds, names) => projectIds.map((projectId) => names.get(projectId)),
  ),

  selectTaskPeopleIdsDomain,
  selectTaskTagIdsDomain: createTableSelector("taskTagIds"),
  selectTaskPeopleRoleDomain,
  selectTaskFollowerIdsDomain: createTableSelector("taskFollowerIds"),
  selectTaskIdByMessageIdDomain: createTableSelector("taskIdByMessageId"),
  selectTaskDescriptionsDomain: createTableSelector("taskDescriptions"),
  selectProjectIdsByTaskIdsDomain,
  selectTaskReactionsDomain: createTableSelector("taskReactions"),
  selectTaskAttachmentsDomain: createTableSelector("taskAttachmentsIds"),
  selectTasksFileIds: createTableSelector("taskFileIds"),
  selectTasksLatestVisits: createTableSelector("taskLatestVisit"),
  selectIsTaskDescriptionDirty: createTableSelector("isTaskDescriptionDirty"),
  selectIsWaitingToUpdateProgress: createTableSelector("isWaitingToUpdateProgress"),

  selectProjectsTaskIds,
  selectProjectTaskIds: createKeyedSelector(
    ["projectId"],
    [
      (state: RootState, { projectId }: { readonly projectId: string }) =>
        selectProjectsTaskIds(state).get(projectId, none),
    ],
    // Return a copy. If its ids are unchanged, `createKeyedSelector` returns the previous array.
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
