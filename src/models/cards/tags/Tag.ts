import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { defineRecord, entity, field, listOf, tableOf, text, type RecordOf } from "@/store/records";

/** A coloured label that the cards of a workspace can have. */
export const Tag = defineRecord({
  id: field(text, ""),
  name: field(text, ""),
  /** A hexadecimal value, such as "#7FC241". */
  color: field(text, ""),
  organizationId: field(text),
});
export type Tag = RecordOf<typeof Tag>;

interface ParsedCardTags {
  readonly tagsData: Table<string, Tag>;
  /** Ids of the tags on a card in display order, by card id. */
  readonly tagIdsByObjectIds: Table<string, Ids>;
}

/** Splits the tags in a response into a table of all tags, and the tag ids of each card. */
export function parseTaskTagsDataFromAPI(tagsByCard: unknown): ParsedCardTags {
  const tags = tableOf(listOf(entity))(tagsByCard) ?? Table();
  return {
    tagsData: Table([...tags.values()].flat().map((tag) => [tag.id, Tag.from(tag)])),
    tagIdsByObjectIds: tags.map((ofCard) => ofCard.map(({ id }) => id)),
  };
}
