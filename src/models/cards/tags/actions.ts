import type { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { parseEntities, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { Tag } from "./Tag";

interface NewTag {
  readonly id?: string;
  readonly name: string;
  readonly color?: string;
}

/** A tag on a card. `objectId` is the id of the card. */
interface CardTag {
  readonly objectId: string;
  readonly tagId: string;
}

/** Returns all tags on a card. The list is undefined if the feed message has no valid one. */
const createTagListPayload = (objectId: string, tagIds: unknown) => ({
  objectId,
  tagsByObjectId: listOf(text)(tagIds),
});

export const tagsActions = defineActions("TagsModel", {
  onInit: () => undefined,

  onTagCreate: (tag: NewTag) => tag,
  onTagCreateSuccess: (result: ActionResult<{ readonly tag: Tag }>) => result,
  onDeleteTag: (tagId: string) => tagId,
  onDeleteTagSuccess: (result: ActionResult<{ readonly tagId: string }>) => result,
  onUpdateTagName: (tagId: string, name: string) => ({ tagId, name }),
  onUpdateTagColor: (tagId: string, color: string) => ({ tagId, color }),

  onTagAttach: (objectId: string, tagId: string) => ({ objectId, tagId }),
  onTagAttachSuccess: (result: ActionResult<CardTag>) => result,
  onTagDetach: (objectId: string, tagId: string) => ({ objectId, tagId }),
  onTagDetachSuccess: (result: ActionResult<CardTag>) => result,
  /** Attaches the tag with this name to a card. Creates the tag if it does not exist. */
  onTagAssign: (objectId: string, name: string) => ({ objectId, name }),

  // Data from the service

  onBatchTagsData: (tags: unknown) => getMapOfRecords(parseEntities(tags), Tag.from),
  onBatchTags: (tagsData: Table<string, Tag>, tagIdsByObjectIds: Table<string, Ids>) => ({
    tagsData,
    tagIdsByObjectIds,
  }),
  onCreateTagData: ({ body }: EntityActivity) => Tag.from(body),
  onUpdateTagData: ({ body }: EntityActivity) => Tag.from(body),
  onDeleteTagData: ({ entityId }: EntityActivity) => entityId,
  onCreateTagsByObjectId: createTagListPayload,
  onUpdateTagsByObjectId: createTagListPayload,
});

export type TagsAction<Name extends keyof typeof tagsActions> = ReturnType<
  (typeof tagsActions)[Name]
>;
