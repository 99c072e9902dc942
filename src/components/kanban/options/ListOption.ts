/** Options in the menu of a list. Each value is the label of the option. */
export const ListOption = {
  ADD_CARD: "Add card",
  MOVE_LIST: "Move list",
  COPY_LIST: "Copy list",
  MOVE_ALL_CARDS: "Move all cards in this list",
  ARCHIVE_LIST: "Archive list",
  /** Shown as a switch below the other options. */
  FOLLOW_LIST: "Follow list",
} as const;
export type ListOption = (typeof ListOption)[keyof typeof ListOption];
