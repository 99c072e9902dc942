/*
 * Stores the tags of the workspace and, separately, the list of tag ids for each card. Changes
 * come from the user's own edits, from feed messages and from fetched data, and several sources
 * share a handler or helper so that they have the same effect. The two tables are not kept in
 * step: deleting a tag leaves its id in the lists of cards, and readers have to skip ids without a
 * tag.
 */
import { Map as Table } from "immutable";
import { viewDataActions } from "@/models/loading/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import {
  changeRecord,
  keepStoredIfEqual,
  putEntries,
  putEntry,
  putEntriesExceptNewEmpty,
  updateEntry,
} from "@/store/tables";
import { tagsActions } from "./actions";
import type { Tag } from "./Tag";

export interface TagsState {
  readonly tagsData: Table<string, Tag>;
  /** Ids of the tags on a card in display order, by card id. May contain ids of deleted tags. */
  readonly tagsByObjectId: Table<string, Ids>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly TagsModel: TagsState;
  }
}

const initialState: TagsState = { tagsData: Table(), tagsByObjectId: Table() };

export const tagsReducer = createReducer(initialState, (on) => {
  // The same tag can arrive twice, from the user's own edit and from the feed. Both are stored
  // under the tag's id, so the second replaces the first and no duplicate appears.
  on(tagsActions.onTagCreateSuccess, (state, { payload }) => storeTag(state, payload.data.tag));
  on(tagsActions.onCreateTagData, (state, { payload }) => storeTag(state, payload));
  on(tagsActions.onUpdateTagData, (state, { payload }) => storeTag(state, payload));
  on(tagsActions.onUpdateTagName, (state, { payload: { tagId, name } }) =>
    change(state, { tagsData: changeRecord(state.tagsData, tagId, { name }) }),
  );
  on(tagsActions.onUpdateTagColor, (state, { payload: { tagId, color } }) =>
    change(state, { tagsData: changeRecord(state.tagsData, tagId, { color }) }),
  );
  // Removes just the tag itself. Going through the lists of all cards is not needed, because
  // `selectTagList` skips ids that have no tag.
  on(tagsActions.onDeleteTagSuccess, (state, { payload }) =>
    change(state, { tagsData: state.tagsData.delete(payload.data.tagId) }),
  );
  on(tagsActions.onDeleteTagData, (state, { payload: tagId }) =>
    change(state, { tagsData: state.tagsData.delete(tagId) }),
  );

  on(tagsActions.onTagAttachSuccess, (state, { payload: { data } }) =>
    change(state, {
      tagsByObjectId: updateEntry(
        state.tagsByObjectId,
        data.objectId,
        updateListWithNewItem(data.tagId),
      ),
    }),
  );
  on(tagsActions.onTagDetachSuccess, (state, { payload: { data } }) =>
    change(state, {
      tagsByObjectId: updateEntry(
        state.tagsByObjectId,
        data.objectId,
        removeIdFromList(data.tagId),
      ),
    }),
  );
  // Both messages carry the complete list, so it replaces the stored one. If the list was not
  // valid, the payload has undefined here and the stored list stays.
  for (const dataAction of [
    tagsActions.onCreateTagsByObjectId,
    tagsActions.onUpdateTagsByObjectId,
  ]) {
    on(dataAction, (state, { payload: { objectId, tagsByObjectId } }) =>
      change(state, { tagsByObjectId: putEntry(state.tagsByObjectId, objectId, tagsByObjectId) }),
    );
  }

  // The payload is the full set of tags, so a stored tag that is missing from it disappears.
  on(tagsActions.onBatchTagsData, (state, { payload }) =>
    change(state, { tagsData: keepStoredIfEqual(state.tagsData, payload) }),
  );
  // In contrast to `onBatchTagsData`, this adds to both tables, and tags that are not in the
  // payload stay.
  on(tagsActions.onBatchTags, (state, { payload: { tagsData, tagIdsByObjectIds } }) =>
    change(state, {
      tagsData: putEntries(state.tagsData, tagsData),
      tagsByObjectId: putEntries(state.tagsByObjectId, tagIdsByObjectIds),
    }),
  );
  // Only the tag ids by card are taken from these payloads. The names and colours of the tags come
  // in through the other actions.
  for (const fetched of [
    viewDataActions.onFetchProjectViewDataSuccess,
    viewDataActions.onFetchConversationViewDataSuccess,
    viewDataActions.onFetchProjectTasksDataSuccess,
  ]) {
    on(fetched, (state, { payload }) =>
      change(state, {
        tagsByObjectId: putEntriesExceptNewEmpty(state.tagsByObjectId, payload.data.taskTagIds),
      }),
    );
  }

  // Drops everything on sign-out, so that the next user does not start with the tags of the
  // previous one.
  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const storeTag = (state: TagsState, tag: Tag): TagsState =>
  change(state, { tagsData: putEntry(state.tagsData, tag.id, tag) });
