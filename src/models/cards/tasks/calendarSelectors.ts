import type { Map as Table } from "immutable";
import type { UserProps } from "@/models/accounts/users/selectors";
import { filteredTasksSelectors } from "@/models/cards/filters/filteredTasksSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { tasksDomainSelectors } from "./domainSelectors";
import type { Task } from "./Task";
import { ALL_DAY_EVENT_MINUTES_THRESHOLD } from "./taskEnums";

const MINUTE = 60_000;

function toEvent({ id, name, startDate, dueDate }: Task & { readonly dueDate: number }) {
  const start = startDate ?? dueDate;
  const minutes = (dueDate - start) / MINUTE;
  return {
    id,
    title: name,
    // A card that begins and ends at the same moment has no length to show.
    allDay: minutes === 0 || minutes > ALL_DAY_EVENT_MINUTES_THRESHOLD,
    start,
    end: dueDate,
  };
}

const toEvents = (taskIds: Ids, tasks: Table<string, Task>) =>
  taskIds
    .map((id) => tasks.get(id))
    .filter((task): task is Task & { dueDate: number } => task?.dueDate != null)
    .map(toEvent);

/** The cards with a due date, for the calendars of the web client. */
export const calendarSelectors = {
  selectProjectCardEvents: createKeyedSelector(
    ["projectId", "filterId"],
    [filteredTasksSelectors.selectFilteredProjectTaskIds, tasksDomainSelectors.selectTasksData],
    toEvents,
  ),
  selectConversationCardEvents: createKeyedSelector(
    ["userId", "filterId"],
    [
      (state: RootState, props: UserProps & { readonly filterId?: string | undefined }) =>
        filteredTasksSelectors.selectFilteredAllTasksAssignedToUser(state, props),
      tasksDomainSelectors.selectTasksData,
    ],
    toEvents,
  ),
};
