/*
 * Follows the recurrence of one card through a web client, and checks the parsers of extension
 * data on their own. The steps of the first test build on each other: save, change by a second
 * user, reload, link to another card, and delete, so their order matters.
 */
import { tasksActions } from "@/models/cards/tasks/actions";
import { webClientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { taskRecurrenceActions as actions } from "./actions";
import { taskRecurrenceSelectors as selectors } from "./webSelectors";
import { parseTaskRecurrency, parseTaskRecurrencyDependency } from "./TaskRecurrenceSettings";

const client = webClientForTestFile();
const { state, dispatch } = client;
const taskId = idOf("Write the text of the pricing page");

test("saves the recurrence of a card, and shows changes by another user", async () => {
  await client.signIn("anna");
  dispatch(actions.onSetTaskRecurrence({ taskId, periodType: "week", nextRecurrenceAt: 5 }));
  await until(() => selectors.selectTaskRecurrence(state(), { taskId }));
  // The id was generated while saving, so it has to be read from the store.
  const { id = "" } = selectors.selectTaskRecurrence(state(), { taskId }) ?? {};

  const adam = await client.signInElsewhere("adam");
  // The service takes the nested settings as JSON text, as the workflow sends them.
  const value = JSON.stringify({ periodType: "month" });
  await adam.call("PATCH extension/task-recurrence/settings", { id, taskId, value });
  const period = () => selectors.selectTaskRecurrencePeriodType(state(), { taskId });
  await until(() => period() === "month");

  // Forgets the actions recorded so far. Otherwise the success action of the first save would
  // satisfy the check below, even if loading the details did not store any settings.
  client.actions.length = 0;
  dispatch(tasksActions.onFetchTaskDetails(taskId));
  await until(() => client.actions.includes(tasksActions.onFetchTaskDetailsSuccess.type));
  expect(client.actions).toContain(actions.onSetTaskRecurrenceSuccess.type);
  expect(period()).toBe("month");

  const link = { taskId, targetTaskId: "other", recurrencySettingsId: id };
  dispatch(actions.onUpdateTaskRecurrenceDependencyData(link));
  // The other card has no settings of its own and finds the shared ones through the link.
  expect(selectors.selectTaskRecurrence(state(), { taskId: "other" })?.id).toBe(id);

  dispatch(actions.onDeleteTaskRecurrenceSettings(id));
  await until(() => period() === null);
});

test("parses the recurrence settings of a card, and the links to other cards", () => {
  // Only the first entry is used, so the settings with id "2" are ignored.
  const settings = [{ id: "1", taskId: "a", value: { interval: 2 } }, { id: "2" }];
  // The null entry is dropped, and the link gives both of its cards the settings id "1".
  const dependencies = [{ taskId: "a", targetTaskId: "b", recurrencySettingsId: "1" }, null];
  const data = {
    "extension-data.task-recurrence_settings": settings,
    "extension-data.task-recurrence_dependency": dependencies,
  };
  expect(parseTaskRecurrency(data)).toMatchObject({ id: "1", taskId: "a", interval: 2 });
  expect(parseTaskRecurrencyDependency(data).toObject()).toEqual({ a: "1", b: "1" });
  expect(parseTaskRecurrency({})).toBeUndefined();
  expect(parseTaskRecurrencyDependency(undefined).size).toBe(0);
});
