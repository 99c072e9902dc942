// URLs of the web client contain the values in this file.

/** Main panels of a space or conversation. */
export const ProjectPanelType = {
  CHAT: "chat",
  KANBAN: "kanban",
  CALENDAR: "calendar",
  TIMELINE: "timeline",
  LIST: "list",
} as const;
export type ProjectPanelType = (typeof ProjectPanelType)[keyof typeof ProjectPanelType];

/** Panels to the right of the main panel. */
export const RightPanelType = {
  TASKS: "tasks",
  SETTINGS: "settings",
  FILTERS: "filters",
  MEMBERS: "members",
} as const;
export type RightPanelType = (typeof RightPanelType)[keyof typeof RightPanelType];
