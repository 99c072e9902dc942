// Parts of the paths to the pages of a web client.

/** The panels of a space or conversation. */
export const ProjectPanelType = {
  CHAT: "chat",
  KANBAN: "kanban",
  CALENDAR: "calendar",
  TIMELINE: "timeline",
  LIST: "list",
} as const;
export type ProjectPanelType = (typeof ProjectPanelType)[keyof typeof ProjectPanelType];

/** Those on its right. */
export const RightPanelType = {
  TASKS: "tasks",
  SETTINGS: "settings",
  FILTERS: "filters",
  MEMBERS: "members",
} as const;
export type RightPanelType = (typeof RightPanelType)[keyof typeof RightPanelType];
