import type { ChecklistItem } from "./ChecklistItem";

type Item = Pick<ChecklistItem, "id" | "order">;

/** Items that two people added at once have the same order value: then the id decides. */
export const compareItemsOrder = (a: Item, b: Item): number =>
  a.order === b.order ? a.id.localeCompare(b.id) : a.order - b.order;
