import { webClientForTestFile } from "../../../../test/client";
import { fullCalendarActions as actions } from "./webActions";

const client = webClientForTestFile();

test("stores the date range, view and date of each space's calendar separately", () => {
  const { state, dispatch } = client;
  dispatch(actions.onSetDateRange("website", "March"));
  dispatch(actions.onSetDateRange("hiring", "April"));
  dispatch(actions.onSetCurrentView("website", "week"));
  dispatch(actions.onSetCurrentDate("website", "Monday", 7));
  dispatch(actions.onUnsetDateRange("hiring"));
  const { dateRanges, currentViews, currentDates, offsets } = state().FullCalendarModel;
  expect(
    [dateRanges, currentViews, currentDates, offsets].map((table) => table.toObject()),
  ).toEqual([{ website: "March" }, { website: "week" }, { website: "Monday" }, { website: 7 }]);
});
