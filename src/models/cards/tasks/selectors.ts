import { calendarSelectors } from "./calendarSelectors";
import { taskContentSelectors } from "./taskContentSelectors";
import { taskFieldSelectors } from "./taskFieldSelectors";
import { taskPeopleSelectors } from "./taskPeopleSelectors";

/** All that others read of single cards. */
export const tasksSelectors = {
  ...taskFieldSelectors,
  ...taskPeopleSelectors,
  ...taskContentSelectors,
  ...calendarSelectors,
};
