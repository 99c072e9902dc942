import { defineActions } from "@/store/actions";

/** Changes what a space's calendar shows. Only the calendar's view interprets the values. */
export const fullCalendarActions = defineActions("FullCalendarModel", {
  onSetDateRange: (objectId: string, dateRange: unknown) => ({ objectId, dateRange }),
  onUnsetDateRange: (objectId: string) => ({ objectId }),
  onSetCurrentView: (objectId: string, currentView: unknown) => ({ objectId, currentView }),
  onSetCurrentDate: (objectId: string, currentDate: unknown, offset: number) => ({
    objectId,
    currentDate,
    offset,
  }),
});
