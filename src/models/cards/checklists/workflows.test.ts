import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { editsActions } from "@/store/edits/actions";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { checklistsActions } from "./actions";
import { checklistsSelectors } from "./selectors";

const client = clientForTestFile();
const { dispatch, state } = client;

const taskId = idOf("Write the text of the pricing page");
const [pricesItemId, lastYearItemId, adamReadsItemId] = [0, 1, 2].map((place) =>
  idOf(`Write the text of the pricing page ${place}`),
) as [string, string, string];

/** Returns the checklist as Anna sees it in the app. Checked items start with "x ". */
const getVisibleItems = () =>
  checklistsSelectors
    .selectChecklistItemsIdsByTaskId(state(), { taskId })
    .map((checklistItemId) =>
      checklistsSelectors.selectChecklistItemData(state(), { checklistItemId }),
    )
    .map((item) => `${item?.isChecked ? "x " : ""}${item?.name}`);

const fetchDetails = () => dispatch(tasksActions.onFetchTaskDetails(taskId));

beforeAll(async () => {
  await client.signIn("anna");
  fetchDetails();
  await until(() => getVisibleItems().length === 3);
});

test("merges the changes of two users to a checklist", async () => {
  const adam = await client.signInElsewhere("adam");
  dispatch(checklistsActions.onAddItemToChecklist(taskId, pricesItemId, "Ask Mia"));
  dispatch(
    checklistsActions.onChangeChecklistItemData(lastYearItemId, { isChecked: true }, taskId),
  );
  dispatch(
    checklistsActions.onChangeChecklistItemText(lastYearItemId, "Compare prices", taskId, true),
  );
  for (let press = 0; press < 2; press++) {
    dispatch(checklistsActions.onRemoveItemFromChecklist(taskId, adamReadsItemId));
  }
  const expected = ["x Collect the prices", "Ask Mia", "x Compare prices"];
  expect(getVisibleItems()).toEqual(expected);

  await adam.call(`PATCH tasks/${taskId}/checklist/${pricesItemId}`, { isChecked: false });
  await until(() => getVisibleItems()[0] === "Collect the prices");
  expect(getVisibleItems().slice(1)).toEqual(expected.slice(1));
  expect(client.alerts()).toEqual([]);
});

test("checking a checklist item offline keeps the new name that another user gave it", async () => {
  const adam = await client.signInElsewhere("adam");
  const path = `tasks/${taskId}/checklist/${pricesItemId}`;
  await client.control("DELETE requests");
  await client.control("POST faults", { path, drop: true, times: 1 });
  dispatch(checklistsActions.onChangeChecklistItemData(pricesItemId, { isChecked: true }, taskId));
  await until(async () => (await client.requests()).some((request) => request.path === path));
  await adam.call(`PATCH ${path}`, { name: "Collect all prices" });
  await until(() => getVisibleItems()[0] === "x Collect all prices");
  expect(state().EditsModel.edits).not.toEqual([]);
  await until(() => state().EditsModel.edits.length === 0);
  await adam.call(`PATCH ${path}`, { name: "Collect the prices", isChecked: false });
  await until(() => getVisibleItems()[0] === "Collect the prices");
});

test("sends the name of each checklist item only after a pause in typing", async () => {
  await client.control("DELETE requests");
  const rename = (id: string, name: string) =>
    dispatch(checklistsActions.onChangeChecklistItemText(id, name, taskId));
  rename(pricesItemId, "Collect");
  rename(lastYearItemId, "Compare all");
  rename(pricesItemId, "Collect the prices");
  const sent = async () =>
    (await client.requests()).map(({ body }) => (body as { name?: string } | null)?.name);
  await until(async () => (await sent()).includes("Collect the prices"));
  expect(await sent()).toContain("Compare all");
  expect(await sent()).not.toContain("Collect");

  rename(lastYearItemId, "Compare prices");
  dispatch(editsActions.onSendDebounced()); // dispatched when the user signs out
  expect(getVisibleItems()).toContain("x Compare prices");
});

test("shows that a checklist item was converted to a card only after the service has created the card", async () => {
  const [name = ""] = getVisibleItems();
  dispatch(checklistsActions.onMoveChecklistItem(pricesItemId, 2, taskId));
  expect(getVisibleItems()[2]).toBe(name);
  dispatch(checklistsActions.onMoveChecklistItem(pricesItemId, 0, taskId));

  const mia = idOf("mia");
  const assignees = () =>
    checklistsSelectors.selectChecklistItemAssigneeIds(state(), { checklistItemId: pricesItemId });
  dispatch(
    checklistsActions.onCreateUserAndAddToSubscribers(
      pricesItemId,
      "mia@vendaro.test",
      idOf("nobody"),
    ),
  );
  await until(() => assignees().includes(mia));
  expect(tasksSelectors.selectTaskFollowerIds(state(), { taskId })).toContain(mia);

  const projectId = idOf("Website");
  const listId = listsSelectors.selectListIdByTaskId(state(), { taskId }) ?? "";
  const convert = () =>
    dispatch(
      checklistsActions.onConvertChecklistItemToCard(name, listId, projectId, pricesItemId, taskId),
    );
  const done = "You successfully converted selected checklist item to a card";
  await client.control("POST faults", { method: "PUT", path: "tasks/*", status: 500, times: 1 });
  convert();
  await until(() => client.alerts().length > 0);
  expect(client.takeAlerts()).not.toContain(done);
  convert();
  await until(() => client.alerts().includes(done));
  client.takeAlerts();
  const [taskOnTop = ""] = listsSelectors.selectTaskIdsInOrderByListId(state(), { listId });
  expect(tasksSelectors.selectTaskPeople(state(), { taskId: taskOnTop })).toContain(mia);
});

test("a fetched checklist replaces the stored one, but keeps items that are still being created", async () => {
  const adam = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "silence" });
  await adam.call(`DELETE tasks/${taskId}/checklist/${pricesItemId}`);
  await client.control("POST faults", { method: "PUT", drop: true, times: 1 });
  client.actions.length = 0;
  dispatch(checklistsActions.onAddItemToChecklist(taskId, null, "Publish"));
  fetchDetails();
  await until(() => !getVisibleItems().includes("Collect the prices"));
  expect(getVisibleItems()).toEqual(["Ask Mia", "x Compare prices", "Publish"]);
  await until(() => client.actions.includes("EditsModel/onEnd"));
});
