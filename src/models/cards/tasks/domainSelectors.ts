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
 * Tables of all cards. Those that are computed go through every card after each change of one: a row
 * reads its own card instead.
 */
export const tasksDomainSelectors = {
  selectTasksData,
  /** The cards that the signed-in person may see. */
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
    // A list of its own, which stays the same while cards of other spaces come and go.
    (ids): Ids => [...ids],
  ),
  selectTaskAssigneeIds: createKeyedSelector(
    ["taskId"],
    [
      (state: RootState, { taskId }: TaskProps) =>
        selectTaskPeopleIdsDomain(state).get(taskId, none),
      (state: RootState, { taskId }: TaskProps) => selectTaskPeopleRoleDomain(state).get(taskId),
    ],
    // The roles know no order.
    (people, roles): Ids => people.filter((id) => roles?.get(id) === TaskPeopleRole.ASSIGNEE),
  ),
};
