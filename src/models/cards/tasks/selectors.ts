import { calendarSelectors } from "./calendarSelectors";
import { taskContentSelectors } from "./taskContentSelectors";
import { taskFieldSelectors } from "./taskFieldSelectors";
import { taskPeopleSelectors } from "./taskPeopleSelectors";

/** All selectors for single cards, for use outside this folder. */
export const tasksSelectors = {
  ...taskFieldSelectors,
  ...taskPeopleSelectors,
  ...taskContentSelectors,
  ...calendarSelectors,
};
