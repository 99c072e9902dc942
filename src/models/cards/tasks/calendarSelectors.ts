import type { Map as Table } from "immutable";
import type { UserProps } from "@/models/accounts/users/selectors";
import { filteredTasksSelectors } from "@/models/cards/filters/filteredTasksSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { tasksDomainSelectors } from "./domainSelectors";
import type { Task } from "./Task";
import { ALL_DAY_EVENT_MINUTES_THRESHOLD } from "./taskEnums";

const MINUTE_MS = 60_000;

function createCalendarEvent({
  id,
  name,
  startDate,
  dueDate,
}: Task & { readonly dueDate: number }) {
  const start = startDate ?? dueDate;
  const minutes = (dueDate - start) / MINUTE_MS;
  return {
    id,
    title: name,
    // A card without a duration would have no height in the calendar, so show an all-day event.
    allDay: minutes === 0 || minutes > ALL_DAY_EVENT_MINUTES_THRESHOLD,
    start,
    end: dueDate,
  };
}

const createCalendarEvents = (taskIds: Ids, tasks: Table<string, Task>) =>
  taskIds
    .map((id) => tasks.get(id))
    .filter((task): task is Task & { dueDate: number } => task?.dueDate != null)
    .map(createCalendarEvent);

/** Selectors for the calendars of the web client. They return only cards with a due date. */
export const calendarSelectors = {
  selectProjectCardEvents: createKeyedSelector(
    ["projectId", "filterId"],
    [filteredTasksSelectors.selectFilteredProjectTaskIds, tasksDomainSelectors.selectTasksData],
    createCalendarEvents,
  ),
  selectConversationCardEvents: createKeyedSelector(
    ["userId", "filterId"],
    [
      (state: RootState, props: UserProps & { readonly filterId?: string | undefined }) =>
        filteredTasksSelectors.selectFilteredAllTasksAssignedToUser(state, props),
      tasksDomainSelectors.selectTasksData,
    ],
    createCalendarEvents,
  ),
};
