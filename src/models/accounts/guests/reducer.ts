import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntries, putEntry } from "@/store/tables";
import { guestsActions } from "./actions";
import type { GuestInProject } from "./GuestInProject";

/** Guests of all workspaces that were opened since the app started. */
export interface GuestsState {
  readonly guestInProjectData: Table<string, GuestInProject>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly GuestsModel: GuestsState;
  }
}

const initialState: GuestsState = { guestInProjectData: Table() };

export const guestsReducer = createReducer(initialState, (on) => {
  on(guestsActions.onBatchGuestInProject, (state, { payload }) =>
    change(state, {
      guestInProjectData: putEntries(state.guestInProjectData, payload.guestsInProject),
    }),
  );
  on(guestsActions.onCreateGuestInProject, (state, { payload }) =>
    change(state, {
      guestInProjectData: putEntry(
        state.guestInProjectData,
        payload.guestInProjectId,
        payload.guestInProject,
      ),
    }),
  );
  on(guestsActions.onDeleteGuestInProject, (state, { payload }) =>
    change(state, {
      guestInProjectData: state.guestInProjectData.delete(payload.guestInProjectId),
    }),
  );
});
