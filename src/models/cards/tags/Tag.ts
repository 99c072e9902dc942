import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { defineRecord, entity, field, listOf, tableOf, text, type RecordOf } from "@/store/records";

/** A coloured label of a workspace that its cards can have. */
export const Tag = defineRecord({
  id: field(text, ""),
  name: field(text, ""),
  /** Such as "#7FC241". */
  color: field(text, ""),
  organizationId: field(text),
});
export type Tag = RecordOf<typeof Tag>;

interface TagsOfCards {
  readonly tagsData: Table<string, Tag>;
  /** By card, its tags in their order. */
  readonly tagIdsByObjectIds: Table<string, Ids>;
}

/** Sorts an answer's tags of cards into the tags themselves, and which of them each card has. */
export function parseTaskTagsDataFromAPI(tagsByCard: unknown): TagsOfCards {
  const tags = tableOf(listOf(entity))(tagsByCard) ?? Table();
  return {
    tagsData: Table([...tags.values()].flat().map((tag) => [tag.id, Tag.from(tag)])),
    tagIdsByObjectIds: tags.map((ofCard) => ofCard.map(({ id }) => id)),
  };
}
