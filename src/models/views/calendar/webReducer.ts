import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntry } from "@/store/tables";
import { fullCalendarActions as actions } from "./webActions";

export const DEFAULT_OFFSET = 30;

/** What the calendar of each space shows. The keys of the tables are space ids. */
export interface FullCalendarState {
  readonly dateRanges: Table<string, unknown>;
  readonly currentViews: Table<string, unknown>;
  readonly currentDates: Table<string, unknown>;
  /** Always set together with the current date. */
  readonly offsets: Table<string, number>;
}

declare module "@/store/webState" {
  interface WebState {
    readonly FullCalendarModel: FullCalendarState;
  }
}

const initialState: FullCalendarState = {
  dateRanges: Table(),
  currentViews: Table(),
  currentDates: Table(),
  offsets: Table(),
};

export const fullCalendarReducer = createReducer(initialState, (on) => {
  on(actions.onSetDateRange, (state, { payload: { objectId, dateRange } }) =>
    change(state, { dateRanges: putEntry(state.dateRanges, objectId, dateRange) }),
  );
  on(actions.onUnsetDateRange, (state, { payload: { objectId } }) =>
    change(state, { dateRanges: state.dateRanges.delete(objectId) }),
  );
  on(actions.onSetCurrentView, (state, { payload: { objectId, currentView } }) =>
    change(state, { currentViews: putEntry(state.currentViews, objectId, currentView) }),
  );
  on(actions.onSetCurrentDate, (state, { payload: { objectId, currentDate, offset } }) =>
    change(state, {
      currentDates: putEntry(state.currentDates, objectId, currentDate),
      offsets: putEntry(state.offsets, objectId, offset),
    }),
  );
});
