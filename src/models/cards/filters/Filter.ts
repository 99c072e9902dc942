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

/** A status, or several ids or names. A card passes if it matches one of them. */
export type FilterValue = string | Ids;
const filterValue: Reader<FilterValue> = (value) => text(value) ?? listOf(text)(value);

/** Filter, sort order and grouping that the user has chosen for the cards in one view. */
export const Filter = defineRecord({
  id: field(text, ""),
  groupByField: field(nullable(text), null),
  /** Sort direction by sort key. The table has at most one entry. */
  sortByField: field(nullable(tableOf(oneOf(SortOrder))), null),
  /** Values by filter key, such as "tags" or "status". Only cards with these values are shown. */
  filterByField: field(nullable(tableOf(filterValue)), null),
});
export type Filter = RecordOf<typeof Filter>;
