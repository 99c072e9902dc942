import type { Ids } from "@/store/lists";
import {
  defineRecord,
  field,
  listOf,
  nullable,
  oneOf,
  tableOf,
  text,
  type Reader,
  type RecordOf,
} from "@/store/records";
import { SortOrder } from "./filterEnums";

/** A status, or the ids or names of which a card must have one. */
export type FilterValue = string | Ids;
const filterValue: Reader<FilterValue> = (value) => text(value) ?? listOf(text)(value);

/** How a person filters, sorts and groups the cards of one view. */
export const Filter = defineRecord({
  id: field(text, ""),
  groupByField: field(nullable(text), null),
  /** From a sort key to its order; it has one entry at most. */
  sortByField: field(nullable(tableOf(oneOf(SortOrder))), null),
  /** From a filter key, such as "tags" or "status", to what it lets through. */
  filterByField: field(nullable(tableOf(filterValue)), null),
});
export type Filter = RecordOf<typeof Filter>;
