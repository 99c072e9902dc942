/*
 * Reads tags from the store for cards, for the tag filter of a space and for an overview of all
 * tags by letter. The filter options are built in steps, each on the result of the one before:
 * collect the ids, sort them by name, cut the list to a maximum. Lists of cards can contain ids of
 * deleted tags, so code that needs a name or colour has to expect that a tag is missing.
 */
import type { Map as Table } from "immutable";
import { EMPTY_FILTER_OPTION, SortOrder } from "@/models/cards/filters/filterEnums";
import { compareString } from "@/models/cards/tasks/comparators";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { groupIntoTable } from "@/store/tables";
import type { TagsState } from "./reducer";
import type { Tag } from "./Tag";

interface TagProps {
  readonly tagId: string;
}
interface CardProps {
  readonly objectId: string;
}
interface OptionsProps {
  readonly projectId: string;
  readonly maxItemsCount?: number;
}

/**
 * One shared list, so that a card without tags gives the same object on each call and memoized
 * selectors see no change.
 */
const none: Ids = [];

const selectTagsDomain = (state: RootState): TagsState => state.TagsModel;
const selectTagsData = (state: RootState) => state.TagsModel.tagsData;
const selectTagsByObjectId = (state: RootState) => state.TagsModel.tagsByObjectId;

const selectTag = (state: RootState, { tagId }: TagProps): Tag | undefined =>
  selectTagsData(state).get(tagId);
const selectTagsIdsList = (state: RootState, { objectId }: CardProps): Ids =>
  selectTagsByObjectId(state).get(objectId, none);

/**
 * A set keeps the first occurrence of each id. With the lists ["2", "1"] and ["2"] for two cards,
 * the result is ["2", "1"]. Cards without an entry add nothing, and undefined arguments give an
 * empty list.
 */
export const getUniqueTagIdsForTaskIds = (
  taskIds: Ids | undefined,
  tagsByObjectId: Table<string, Ids> | undefined,
): Ids => [...new Set(taskIds?.flatMap((taskId) => tagsByObjectId?.get(taskId) ?? none))];

/** Selects the filter options for the tags on a space's cards, and for cards without tags. */
const selectProjectTasksTags = createKeyedSelector(
  ["projectId"],
  [tasksDomainSelectors.selectProjectTaskIds, selectTagsByObjectId],
  (taskIds, tagsByCard) => [...getUniqueTagIdsForTaskIds(taskIds, tagsByCard), EMPTY_FILTER_OPTION],
);

/**
 * Sorts a copy, because `sort` works in place and would change the list that the previous selector
 * has returned. Ids without a stored tag are compared with an undefined name.
 */
const selectSortedProjectTasksTags = createKeyedSelector(
  ["projectId"],
  [selectProjectTasksTags, selectTagsData],
  (tagIds, tags): Ids =>
    [...tagIds].sort((a, b) => compareString(tags.get(a)?.name, tags.get(b)?.name, SortOrder.ASC)),
);

/**
 * Without `maxItemsCount`, `slice` gets undefined as its end and returns the whole list.
 */
const selectVisibleProjectTaskTags = createKeyedSelector(
  ["projectId", "maxItemsCount"],
  [selectSortedProjectTasksTags, (_state: RootState, props: OptionsProps) => props.maxItemsCount],
  (tagIds, maxItemsCount): Ids => tagIds.slice(0, maxItemsCount),
);

interface LetterGroup {
  readonly firstLetter: string;
  /**
   * The tags of this group, with the cards that have them. `taskIds` is empty for an unused tag.
   */
  readonly tagsTaskIds: readonly { readonly tagId: string; readonly taskIds: Ids }[];
}

/** Groups all tags by the first letter of their names. Each group starts with the most used tag. */
function groupByFirstLetter(
  tags: Table<string, Tag>,
  tagsByCard: Table<string, Ids>,
): readonly LetterGroup[] {
  // Turns the table around, from tags by card to cards by tag. If "card" has ["2", "1"] and
  // "other" has ["2"], tag "2" gets both cards and tag "1" gets "card".
  const cardsByTag = groupIntoTable(
    [...tagsByCard.entries()].flatMap(([taskId, tagIds]) =>
      tagIds.map((tagId) => [tagId, taskId] as const),
    ),
  );
  // Starts from the stored tags and not from `cardsByTag`. Unused tags are therefore included, and
  // deleted ones that cards still refer to are not.
  const mostUsedFirst = [...tags.keys()]
    .map((tagId) => ({ tagId, taskIds: cardsByTag.get(tagId, none) }))
    .sort((a, b) => b.taskIds.length - a.taskIds.length);
  // Must come after the sorting, since the groups take over its order. "Art" goes to "a", and a
  // tag with an empty name goes to the group "".
  const groups = groupIntoTable(
    mostUsedFirst.map((tag) => [tags.get(tag.tagId)?.name.charAt(0).toLowerCase() ?? "", tag]),
  );
  // Plain `sort` compares character codes, so the group "" comes first and a letter such as "é"
  // comes after "z".
  return [...groups.keys()]
    .sort()
    .map((firstLetter) => ({ firstLetter, tagsTaskIds: groups.get(firstLetter, []) }));
}

export const tagsSelectors = {
  selectTagsDomain,
  selectTagsData,
  selectTagsByObjectId,
  selectTagNamesByTagIds: createSelector([selectTagsData], (tags) => tags.map(({ name }) => name)),

  selectTag,
  selectTagNameById: (state: RootState, props: TagProps) => selectTag(state, props)?.name ?? "",
  selectTagColorById: (state: RootState, props: TagProps) => selectTag(state, props)?.color ?? "",
  // The name must be equal, including case, so "Party" does not find "party". The first match is
  // returned if several tags share a name.
  selectTagByName: (state: RootState, { name }: { readonly name: string }) =>
    selectTagsData(state).find((tag) => tag.name === name),

  /** Ids of all tags on a card. This includes deleted tags, which are no longer in `tagsData`. */
  selectTagsIdsList,
  selectTagListCount: (state: RootState, props: CardProps) =>
    selectTagsIdsList(state, props).length,
  selectTagList: createKeyedSelector(
    ["objectId"],
    [selectTagsIdsList, selectTagsData],
    (tagIds, tags) => tagIds.map((id) => tags.get(id)).filter((tag) => tag !== undefined),
  ),

  // Only the web client uses the selectors below.
  selectProjectTasksTags,
  selectSortedProjectTasksTags,
  selectVisibleProjectTaskTags,
  // With five options and a maximum of three, this is 2. The option for cards without tags is
  // counted like a tag. Without a maximum, the result is 0.
  selectHiddenProjectTaskTagsCount: (state: RootState, props: OptionsProps) =>
    selectSortedProjectTasksTags(state, props).length -
    selectVisibleProjectTaskTags(state, props).length,
  selectAllCurrentUserAccessibleTagsInOrder: createSelector(
    [selectTagsData, selectTagsByObjectId],
    groupByFirstLetter,
  ),
};
