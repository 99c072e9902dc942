/*
 * Finds the recurrence settings of a card in two lookups: from the card id to the settings id, and
 * from there to the record. The selectors for single fields build on this path, so linked cards
 * return the values of their shared record. Nothing is copied or computed, and callers get the
 * stored values.
 */
import type { WebState } from "@/store/webState";
import type { TaskRecurrenceSettings } from "./TaskRecurrenceSettings";

interface CardProps {
  readonly taskId: string;
}
/**
 * Identifies settings, not a card. Both ids are strings, so the different property names are what
 * lets the type checker notice a mix-up.
 */
interface RecurrenceProps {
  readonly recurrenceId: string;
}

const selectTaskRecurrenceDomain = (state: WebState) => state.TaskRecurrenceModel;
const selectRecurrenceSettingsData = (state: WebState) =>
  selectTaskRecurrenceDomain(state).recurrenceSettingsData;
const selectRecurrenceIdByTaskIdDomain = (state: WebState) =>
  selectTaskRecurrenceDomain(state).recurrenceIdByTaskId;

const selectRecurrenceSettings = (state: WebState, { recurrenceId }: RecurrenceProps) =>
  selectRecurrenceSettingsData(state).get(recurrenceId);
const selectRecurrenceIdByTaskId = (state: WebState, { taskId }: CardProps) =>
  selectRecurrenceIdByTaskIdDomain(state).get(taskId);
/**
 * The entry of a card can outlive its settings. The second lookup then finds nothing and the
 * result is undefined.
 */
const selectTaskRecurrence = (state: WebState, props: CardProps) =>
  selectRecurrenceSettings(state, { recurrenceId: selectRecurrenceIdByTaskId(state, props) ?? "" });

/** Creates a selector for one of the settings. It returns null for a card that is not repeated. */
const createFieldSelector =
  <Name extends keyof TaskRecurrenceSettings>(name: Name) =>
  (state: WebState, props: CardProps) => {
    // Null stands for missing settings only. If the settings exist, the field is returned as
    // stored, even if it has no value.
    const settings = selectTaskRecurrence(state, props);
    return settings ? settings[name] : null;
  };

/**
 * Selectors made with createFieldSelector expect a card id, whereas selectRecurrenceSettings
 * expects the id of the settings, which is what the deletion workflow has.
 */
export const taskRecurrenceSelectors = {
  selectTaskRecurrenceDomain,
  selectRecurrenceSettingsData,
  selectRecurrenceIdByTaskIdDomain,
  selectRecurrenceSettings,
  selectRecurrenceIdByTaskId,
  selectTaskRecurrence,

  selectTaskRecurrenceInterval: createFieldSelector("interval"),
  selectTaskRecurrencePeriodType: createFieldSelector("periodType"),
  selectTaskRecurrenceWeekDays: createFieldSelector("weekDays"),
  selectTaskRecurrenceDayOfMonth: createFieldSelector("dayOfMonth"),
  selectTaskRecurrenceMonth: createFieldSelector("month"),
  selectTaskRecurrenTaskListId: createFieldSelector("targetTaskListId"),
  selectTaskRecurrencePosition: createFieldSelector("position"),
  selectTaskRecurrenceUpdateDueDate: createFieldSelector("updateDueDate"),
  selectTaskRecurrenceDueDateOffset: createFieldSelector("dueDateOffset"),
  selectTaskRecurrenceDueDateOffsetPeriod: createFieldSelector("dueDateOffsetPeriod"),
  selectTaskNextRecurrenceAt: createFieldSelector("nextRecurrenceAt"),
};
