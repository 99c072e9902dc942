/*
 * Keeps the histories of cards and spaces in three tables: the entries, their changed properties,
 * and the entry ids by object. Fetched pages arrive as two separate actions, one for entries and
 * one for properties, while a new entry brings everything in one action. Data that is already
 * stored must leave the state object as it is, so that fetching a page again does not look like a
 * change.
 */
import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { mergeObjectLists, type Ids } from "@/store/lists";
import { putEntries, putEntry, updateEntry } from "@/store/tables";
import { valueEquals } from "@/store/valueEquals";
import { activitiesActions } from "./actions";
import type { Activity, ActivityChangedProp } from "./Activity";

/**
 * The first two tables share activity ids as keys. An entry can be present without its changed
 * properties, because these may arrive later.
 */
export interface ActivitiesState {
  readonly activitiesData: Table<string, Activity>;
  /** Changed properties by activity id. */
  readonly activitiesChangedProps: Table<string, readonly ActivityChangedProp[]>;
  /** Activity ids by the id of the card, space or other object to whose history they belong. */
  readonly objectActivities: Table<string, Ids>;
}

/**
 * Declaration merging adds the slice to the type of the root state. It does not register the
 * reducer.
 */
declare module "@/store/rootState" {
  interface RootState {
    readonly ActivitiesModel: ActivitiesState;
  }
}

const initialState: ActivitiesState = {
  activitiesData: Table(),
  activitiesChangedProps: Table(),
  objectActivities: Table(),
};

export const activitiesReducer = createReducer(initialState, (on) => {
  on(activitiesActions.onBatchActivitiesData, (state, { payload }) =>
    change(state, {
      activitiesData: putEntries(state.activitiesData, payload.activitiesData),
      objectActivities: mergeObjectLists(state.objectActivities, payload.objectActivities),
    }),
  );
  // The updates act on the mutable copy, so their results are dropped. `void` also matters because
  // Immutable's forEach stops when a callback returns false. If nothing is new, `addChangedProps`
  // returns the stored array itself and the table stays the same.
  on(activitiesActions.onBatchActivitiesChangedProps, (state, { payload }) =>
    change(state, {
      activitiesChangedProps: state.activitiesChangedProps.withMutations((changedProps) =>
        payload.activitiesChangedProps.forEach(
          (given, id) =>
            void updateEntry(changedProps, id, (stored) => addChangedProps(stored, given)),
        ),
      ),
    }),
  );
  // The entry is stored under the id given with the action, as the body may lack one. Its
  // properties are passed on as a whole list, without the comparison used for fetched pages.
  on(activitiesActions.onCreateActivityData, (state, { payload }) =>
    change(state, {
      activitiesData: putEntry(state.activitiesData, payload.activityId, payload.activity),
      activitiesChangedProps: putEntry(
        state.activitiesChangedProps,
        payload.activityId,
        payload.activityChangedProps,
      ),
      objectActivities: mergeObjectLists(state.objectActivities, payload.objectActivities),
    }),
  );

  // Both events drop all histories, so none remain in this slice after a sign-out.
  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

/** Skips properties that are already stored, because a page of the history may be fetched twice. */
const addChangedProps = (
  stored: readonly ActivityChangedProp[] = [],
  given: readonly ActivityChangedProp[],
) =>
  given.reduce(
    (props, prop) => (props.some((other) => valueEquals(other, prop)) ? props : [...props, prop]),
    stored,
  );
