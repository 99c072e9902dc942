import { defineActions } from "@/store/actions";

/** What a person does to the calendar of a space; its view knows what the values mean. */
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
