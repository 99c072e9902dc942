/*
 * Holds the loaded views in four tables: the views, their bodies, and the links between base and
 * linked views in both directions. Creating and deleting change all four in one step, so that the
 * tables agree with each other. The workflows produce these actions for the user's own edits as
 * well as for fetched views.
 */
import { Map as Table } from "immutable";
import { onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { changeRecord, putEntry, updateEntry } from "@/store/tables";
import { viewSettingsActions as actions } from "./webActions";
import type { ViewSettings, ViewSettingsBody } from "./webViewSettings";

/**
 * A view and its body share one id, which is the key in both of the first two tables.
 */
export interface ViewSettingsState {
  readonly viewSettingsData: Table<string, ViewSettings>;
  readonly viewSettingsBody: Table<string, ViewSettingsBody>;
  /** Ids of the views that are linked to a base view, by the id of the base view. */
  readonly viewSettingsLinks: Table<string, Ids>;
  /**
   * The reverse of `viewSettingsLinks`. Deletion needs it, as it starts from the id of the linked
   * view alone.
   */
  readonly baseViewSettingsIdByLinkedViewSettingsId: Table<string, string>;
}

/**
 * Adds this state to the type of the whole web state, which lets selectors read
 * `state.ViewSettingsModel` with its type.
 */
declare module "@/store/webState" {
  interface WebState {
    readonly ViewSettingsModel: ViewSettingsState;
  }
}

const initialState: ViewSettingsState = {
  viewSettingsData: Table(),
  viewSettingsBody: Table(),
  viewSettingsLinks: Table(),
  baseViewSettingsIdByLinkedViewSettingsId: Table(),
};

export const viewSettingsReducer = createReducer(initialState, (on) => {
  // Storing tile t1 with base p1 adds t1 to the list of p1 and records p1 as the base of t1.
  on(actions.onCreateViewSettings, (state, { payload }) => {
    const { viewSettings, viewSettingsBody, baseViewSettingsId: baseId = "" } = payload;
    const { id } = viewSettings;
    return change(state, {
      viewSettingsData: putEntry(state.viewSettingsData, id, viewSettings),
      viewSettingsBody: putEntry(state.viewSettingsBody, id, viewSettingsBody),
      viewSettingsLinks: updateEntry(state.viewSettingsLinks, baseId, updateListWithNewItem(id)),
      baseViewSettingsIdByLinkedViewSettingsId: putEntry(
        state.baseViewSettingsIdByLinkedViewSettingsId,
        id,
        baseId || undefined,
      ),
    });
  });
  on(actions.onUpdateViewSettings, (state, { payload: { viewId, settings } }) =>
    change(state, { viewSettingsData: changeRecord(state.viewSettingsData, viewId, settings) }),
  );
  on(actions.onUpdateViewSettingsBody, (state, { payload: { viewId, settings } }) =>
    change(state, { viewSettingsBody: changeRecord(state.viewSettingsBody, viewId, settings) }),
  );
  // `onDeleteViewSettings` has no handler here. The tables change with this action, which a fetch
  // also uses for views that the service no longer returns. Deleting an id that is not in a table
  // leaves that table as it is.
  on(actions.onDeleteViewSettingsSuccess, (state, { payload: { viewId, baseViewId = "" } }) =>
    change(state, {
      viewSettingsData: state.viewSettingsData.delete(viewId),
      viewSettingsBody: state.viewSettingsBody.delete(viewId),
      viewSettingsLinks: updateEntry(state.viewSettingsLinks, baseViewId, removeIdFromList(viewId)),
      baseViewSettingsIdByLinkedViewSettingsId:
        state.baseViewSettingsIdByLinkedViewSettingsId.delete(viewId),
    }),
  );

  // Drops the views of the user who signed out, so that the next user starts with empty tables.
  on(onSignOutSuccess, () => initialState);
});
