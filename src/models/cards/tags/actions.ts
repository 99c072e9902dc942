import type { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { entitiesOf, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { Tag } from "./Tag";

interface NewTag {
  readonly id?: string;
  readonly name: string;
  readonly color?: string;
}

/** A card has, gets or loses a tag. The card is the tag's object. */
interface TagOfCard {
  readonly objectId: string;
  readonly tagId: string;
}

/** All tags that a card has now; absent where the message has no list of them. */
const allOfCard = (objectId: string, tagIds: unknown) => ({
  objectId,
  tagsByObjectId: listOf(text)(tagIds),
});

/** What happens to the tags of the workspace and its cards. */
export const tagsActions = defineActions("TagsModel", {
  onInit: () => undefined,

  onTagCreate: (tag: NewTag) => tag,
  onTagCreateSuccess: (result: ActionResult<{ readonly tag: Tag }>) => result,
  onDeleteTag: (tagId: string) => tagId,
  onDeleteTagSuccess: (result: ActionResult<{ readonly tagId: string }>) => result,
  onUpdateTagName: (tagId: string, name: string) => ({ tagId, name }),
  onUpdateTagColor: (tagId: string, color: string) => ({ tagId, color }),

  onTagAttach: (objectId: string, tagId: string) => ({ objectId, tagId }),
  onTagAttachSuccess: (result: ActionResult<TagOfCard>) => result,
  onTagDetach: (objectId: string, tagId: string) => ({ objectId, tagId }),
  onTagDetachSuccess: (result: ActionResult<TagOfCard>) => result,
  /** Attaches the tag of that name, which is created where there is none. */
  onTagAssign: (objectId: string, name: string) => ({ objectId, name }),

  // What the service tells

  onBatchTagsData: (tags: unknown) => getMapOfRecords(entitiesOf(tags), Tag.from),
  onBatchTags: (tagsData: Table<string, Tag>, tagIdsByObjectIds: Table<string, Ids>) => ({
    tagsData,
    tagIdsByObjectIds,
  }),
  onCreateTagData: ({ body }: EntityActivity) => Tag.from(body),
  onUpdateTagData: ({ body }: EntityActivity) => Tag.from(body),
  onDeleteTagData: ({ entityId }: EntityActivity) => entityId,
  onCreateTagsByObjectId: allOfCard,
  onUpdateTagsByObjectId: allOfCard,
});

export type TagsAction<Name extends keyof typeof tagsActions> = ReturnType<
  (typeof tagsActions)[Name]
>;
