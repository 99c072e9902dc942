/*
 * Stores recurrence settings by their own id, and separately the settings id for each card. Linked
 * cards point to the same record, so one update reaches all of them. A saved edit and a change
 * from the feed run through the same handler and leave the same kind of entries.
 */
import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntries, putEntry } from "@/store/tables";
import { taskRecurrenceActions as actions } from "./actions";
import type { TaskRecurrenceSettings } from "./TaskRecurrenceSettings";

export interface TaskRecurrenceState {
  readonly recurrenceSettingsData: Table<string, TaskRecurrenceSettings>;
  /** Ids of settings by card id. The settings themselves may have been deleted. */
  readonly recurrenceIdByTaskId: Table<string, string>;
}

/**
 * Adds this model to the type of the web state, which lets selectors read it without a cast.
 */
declare module "@/store/webState" {
  interface WebState {
    readonly TaskRecurrenceModel: TaskRecurrenceState;
  }
}

const initialState: TaskRecurrenceState = {
  recurrenceSettingsData: Table(),
  recurrenceIdByTaskId: Table(),
};

export const taskRecurrenceReducer = createReducer(initialState, (on) => {
  for (const settingsAction of [
    actions.onUpdateTaskRecurrenceSettingsData,
    actions.onSetTaskRecurrenceSuccess,
  ]) {
    // Updates both tables in one step. Settings with id "1" for card "a" are stored under "1", and
    // "a" then points to "1".
    on(settingsAction, (state, { payload: settings }) =>
      change(state, {
        recurrenceSettingsData: putEntry(state.recurrenceSettingsData, settings.id ?? "", settings),
        recurrenceIdByTaskId: putEntry(
          state.recurrenceIdByTaskId,
          settings.taskId ?? "",
          settings.id,
        ),
      }),
    );
  }
  // Here the card is known too, so its entry is removed along with the settings. Entries of other
  // cards linked to them stay.
  on(actions.onDeleteTaskRecurrenceSettingsData, (state, { payload: { id, taskId } }) =>
    change(state, {
      recurrenceSettingsData: state.recurrenceSettingsData.delete(id),
      recurrenceIdByTaskId: state.recurrenceIdByTaskId.delete(taskId),
    }),
  );
  // This payload has no card id, so the card keeps an entry that leads to no settings. Selectors
  // must therefore cope with a failed lookup.
  on(actions.onDeleteTaskRecurrenceSettingsSuccess, (state, { payload: { recurrenceId } }) =>
    change(state, { recurrenceSettingsData: state.recurrenceSettingsData.delete(recurrenceId) }),
  );

  on(actions.onUpdateTaskRecurrenceDependencyData, (state, { payload }) => {
    const { taskId, targetTaskId, recurrencySettingsId } = payload;
    const linked = Table([taskId, targetTaskId].map((id) => [id, recurrencySettingsId]));
    return change(state, { recurrenceIdByTaskId: putEntries(state.recurrenceIdByTaskId, linked) });
  });
  // Removes the entries of both cards, but keeps the settings record.
  on(actions.onDeleteTaskRecurrenceDependencyData, (state, { payload }) =>
    change(state, {
      recurrenceIdByTaskId: state.recurrenceIdByTaskId.deleteAll([
        payload.taskId,
        payload.targetTaskId,
      ]),
    }),
  );
  on(actions.onBatchRecurrenceDedependency, (state, { payload: settingsIdByCard }) =>
    change(state, {
      recurrenceIdByTaskId: putEntries(state.recurrenceIdByTaskId, settingsIdByCard),
    }),
  );

  // Returns to empty tables, so that no settings of one user remain for the next.
  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});
