import type { ChecklistItem } from "./ChecklistItem";

type Item = Pick<ChecklistItem, "id" | "order">;

/**
 * Compares two items by position. Two users who add items at the same time create equal `order`
 * values. The ids then decide, so that all devices show the same order.
 */
export const compareItemsOrder = (a: Item, b: Item): number =>
  a.order === b.order ? a.id.localeCompare(b.id) : a.order - b.order;
