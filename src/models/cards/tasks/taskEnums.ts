export const TaskStatus = { COMPLETED: "complete", ACTIVE: "incomplete" } as const;
export type TaskStatus = (typeof TaskStatus)[keyof typeof TaskStatus];

export const TaskPeopleRole = {
  OWNER: "owner",
  COLLABORATOR: "collaborator",
  ASSIGNEE: "assignee",
} as const;
export type TaskPeopleRole = (typeof TaskPeopleRole)[keyof typeof TaskPeopleRole];

export const TaskStatusFilterType = {
  ALL: "all",
  COMPLETED: "complete",
  ACTIVE: "incomplete",
  ARCHIVED: "archived",
} as const;
export type TaskStatusFilterType = (typeof TaskStatusFilterType)[keyof typeof TaskStatusFilterType];

export const TaskSortKey = {
  NAME: "name",
  PROGRESS: "progress",
  DATE: "date",
  SPACE: "space",
  LIST: "list",
} as const;
export type TaskSortKey = (typeof TaskSortKey)[keyof typeof TaskSortKey];

/** View in which a card was edited. Only the web client uses these values. */
export const TaskEditSource = {
  PORTFOLIO: "portfolio",
  SPACE_TIMELINE: "spaceTimeline",
  MY_TASKS: "myTasks",
} as const;
export type TaskEditSource = (typeof TaskEditSource)[keyof typeof TaskEditSource];

/** View in which a card was created, for usage events. */
export const TaskCreateSource = {
  CHAT: "from-chat",
  KANBAN: "kanban",
  SPACE_TASK_LIST: "space-task-list",
  SPACE_TIMELINE: "space-timeline",
  MY_TASKS: "my-tasks",
  CALENDAR: "calendar",
} as const;
export type TaskCreateSource = (typeof TaskCreateSource)[keyof typeof TaskCreateSource];

/** Duration in minutes. The calendar shows longer events as all-day events. */
export const ALL_DAY_EVENT_MINUTES_THRESHOLD = 1410;

export interface CopyCardOptions {
  readonly withAttachments: boolean;
}
export const DEFAULT_COPY_CARD_OPTIONS: CopyCardOptions = { withAttachments: true };
