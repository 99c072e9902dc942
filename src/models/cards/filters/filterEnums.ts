/** Types of containers whose cards can be filtered. */
export const TaskFiltersContainerType = {
  PORTFOLIO_SPACE_TILE: "portfolioSpaceTile",
  PROJECT: "project",
  CONVERSATION: "conversation",
  MY_TASKS: "myTasks",
} as const;
export type TaskFiltersContainerType =
  (typeof TaskFiltersContainerType)[keyof typeof TaskFiltersContainerType];

/** Types of views that have a filter of their own. */
export const TaskFiltersTargetType = {
  KANBAN: "kanban",
  KANBAN_VERTICAL: "kanbanVertical",
  CALENDAR: "calendar",
  TIMELINE: "timeline",
  TASK_LIST: "taskList",
} as const;
export type TaskFiltersTargetType =
  (typeof TaskFiltersTargetType)[keyof typeof TaskFiltersTargetType];

export const FilterType = {
  FILTER_BY_FIELD: "filterByField",
  SORT_BY_FIELD: "sortByField",
  GROUP_BY_FIELD: "groupByField",
} as const;
export type FilterType = (typeof FilterType)[keyof typeof FilterType];

export const SortOrder = { ASC: "asc", DESC: "desc" } as const;
export type SortOrder = (typeof SortOrder)[keyof typeof SortOrder];

/** Filter option for cards without tags, or without assignees. */
export const EMPTY_FILTER_OPTION = "none";
