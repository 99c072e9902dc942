import { calendarSelectors } from "./calendarSelectors";
import { taskContentSelectors } from "./taskContentSelectors";
import { taskPeopleSelectors } from "./taskPeopleSelectors";
import { taskFieldSelectors } from "./taskFieldSelectors";

/** All that others read of single cards. */
export const tasksSelectors = {
  ...taskFieldSelectors,
  ...taskPeopleSelectors,
  ...taskContentSelectors,
  ...calendarSelectors,
};
