/** What a person can do with a list, by the label in its menu. */
export const ListOption = {
  ADD_CARD: "Add card",
  MOVE_LIST: "Move list",
  COPY_LIST: "Copy list",
  MOVE_ALL_CARDS: "Move all cards in this list",
  ARCHIVE_LIST: "Archive list",
  /** A switch below the menu, and no item of it. */
  FOLLOW_LIST: "Follow list",
} as const;
export type ListOption = (typeof ListOption)[keyof typeof ListOption];
