import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const client = clientForTestFile();
const { dispatch, state } = client;

const [website, chat, mia] = [idOf("Website"), idOf("anna mia"), idOf("mia")];

const getWebsiteCardIds = () =>
  listsSelectors
    .selectFilteredListIdsInOrder(state(), { projectId: website })
    .flatMap((listId) => listsSelectors.selectFilteredTaskIdsByListId(state(), { listId }));
const getMiaCardIds = () =>
  listsSelectors
    .selectConversationListIds(state(), { userId: mia })
    .flatMap((listId) =>
      listsSelectors.selectConversationFilteredTaskIdsByListId(state(), { listId, userId: mia }),
    );

/** Fetches the boards if they are outdated, like an open board does. */
const fetchOutdatedBoards = () => {
  for (const id of [website, chat])
    dispatch(viewDataActions.onFetchSpaceOrConversationViewData(id));
};
const getCardNames = (taskIds: readonly string[]) =>
  taskIds.map((taskId) => tasksSelectors.selectTaskName(state(), { taskId }));
const getRequestedBoards = async () =>
  (await client.requests()).flatMap(
    ({ path }) => /\/(\w+ViewData|viewData)/i.exec(path)?.[1] ?? [],
  );
const hasRequestedBoard = async () => {
  fetchOutdatedBoards();
  return (await getRequestedBoards()).length > 0;
};

let adam: Awaited<ReturnType<typeof client.signInElsewhere>>;

const [party, picnic] = [idOf("Party"), idOf("Picnic")];

beforeAll(async () => {
  // Shorten the random delay before the app looks for restored spaces.
  jest.spyOn(Math, "random").mockReturnValue(0.1);
  adam = await client.signInElsewhere("adam");
  for (const id of [party, picnic]) {
    await adam.call(`PUT projects/${id}`, {
      name: "Fun",
      organizationId: idOf("acme"),
      projectType: "project",
      projectPeople: [],
    });
  }
  await client.signIn("anna");
  dispatch(projectsActions.onGetOrganizationProjects({ isMember: true, status: "exists" }));
  dispatch(projectsActions.onFetchProject(chat, { metadata: ["projectPeople"] }));
  await until(() => state().ProjectsModel.projectPeople.get(chat)?.includes(mia));
  fetchOutdatedBoards();
  await until(
    () => getWebsiteCardIds().length > 0 && getMiaCardIds().length > 0 && client.isIdle(),
  );
});
beforeEach(() => client.control("DELETE requests"));

test("does not show an archived card after all cards of its list are moved", async () => {
  const [done, ideas] = ["Website Done", "Website Ideas"].map(idOf);
  await adam.call(`POST lists/${done}/moveAllTasks`, { destinationListId: ideas });
  const taskId = idOf("Banner for the spring sale");
  await until(() => listsSelectors.selectListIdByTaskId(state(), { taskId }) === ideas);
  expect(getCardNames(getWebsiteCardIds())).not.toContain("");
});

test("does not show a card that was archived while the feed was disconnected", async () => {
  const taskId = idOf("Collect customer stories");
  await client.control("POST feed", { action: "silence" });
  await adam.call(`PATCH tasks/${taskId}`, { isArchived: true });
  dispatch(viewDataActions.onFetchSpaceOrConversationViewData(website, undefined, true));
  await until(() => !getWebsiteCardIds().includes(taskId));
  await client.control("POST feed", { action: "resume" });
  await adam.call(`PATCH tasks/${taskId}`, { order: 1 }); // as if another card had been moved
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(getWebsiteCardIds()).not.toContain(taskId);
  const [progress, done] = ["Website In progress", "Website Done"].map(idOf);
  await adam.call(`POST lists/${progress}/moveAllTasks`, { destinationListId: done });
  await until(() => listsSelectors.selectListIdByTaskId(state(), { taskId }) === done);
  await until(() => {
    fetchOutdatedBoards();
    return !getWebsiteCardIds().includes(taskId);
  });
  expect(getCardNames(getWebsiteCardIds())).toContain("New navigation for small screens");
});

test.each([
  {
    name: "a list that was moved from a space that is not loaded",
    call: `PATCH lists/${idOf("Mobile app Next")}`,
    fields: { projectId: website },
    card: "Sign in with a fingerprint",
  },
  {
    name: "a card that was moved from a space that is not loaded",
    call: `PATCH tasks/${idOf("Ask ten customers to test")}`,
    fields: { taskListId: idOf("Website Ideas"), order: 1 },
    card: "Ask ten customers to test",
  },
  {
    name: "a card that was restored from the archive",
    call: `PATCH tasks/${idOf("Banner for the spring sale")}`,
    fields: { isArchived: false },
    card: "Banner for the spring sale",
  },
  {
    name: "a card that was assigned to the other user of the chat, but is not loaded",
    call: `PUT tasks/${idOf("Pictures load slowly on old phones")}/people/${mia}`,
    fields: { role: "assignee" },
    card: "Pictures load slowly on old phones",
    cards: getMiaCardIds,
  },
])("an open board shows $name", async ({ call, fields, card, cards }) => {
  await adam.call(call, fields);
  await until(() => {
    fetchOutdatedBoards();
    const names = getCardNames((cards ?? getWebsiteCardIds)());
    expect(names).not.toContain(""); // cards without data must stay hidden
    return names.includes(card);
  });
});

test("an open board shows a card that is moved to it from another space", async () => {
  const name = "Second talk with the designer";
  const taskId = idOf(name);
  for (const list of ["Hiring Offers", "Website Ideas"]) {
    const taskListId = idOf(list);
    await adam.call(`PATCH tasks/${taskId}`, { taskListId, order: 7 });
    await until(() => state().ListsModel.listIdByTaskId.get(taskId) === taskListId);
  }
  const isShown = () => {
    fetchOutdatedBoards();
    return getCardNames(getWebsiteCardIds()).includes(name);
  };
  expect(await until(isShown)).toBe(true);
});

test("the board of a direct chat shows assigned cards from lists that are not loaded", async () => {
  const [moved, made] = [idOf("Choose the new typeface"), idOf("Call the applicants")];
  const isShownIn = (taskId: string, taskListId: string) => () => {
    fetchOutdatedBoards();
    const isThere = state().ListsModel.listIdByTaskId.get(taskId) === taskListId;
    return isThere && getMiaCardIds().includes(taskId);
  };
  const [interviews, offers] = [idOf("Hiring Interviews"), idOf("Hiring Offers")];
  await adam.call(`PATCH tasks/${moved}`, { taskListId: interviews });
  expect(await until(isShownIn(moved, interviews))).toBe(true);
  await adam.call(`PUT tasks/${made}`, { name: "Call the applicants", taskListId: offers });
  await adam.call(`PUT tasks/${made}/people/${mia}`, { role: "assignee" });
  expect(await until(isShownIn(made, offers))).toBe(true);
});

test("the board of a direct chat shows the cards of a space only while it is not archived", async () => {
  const [space, card] = [idOf("Office move"), idOf("Return the old keys")];
  await adam.call(`PUT tasks/${card}/people/${mia}`, { role: "assignee" });
  await until(hasRequestedBoard);
  await until(client.isIdle);
  await adam.call(`PATCH projects/${space}`, { status: "exists" });
  const isListed = () => projectsSelectors.selectAvailableVisibleSpacesIds(state()).includes(space);
  expect(await until(isListed)).toBe(true);
  const isShown = () => {
    fetchOutdatedBoards();
    return getMiaCardIds().includes(card);
  };
  expect(await until(isShown)).toBe(true);
  await adam.call(`PATCH projects/${space}`, { status: "archived" });
  expect(await until(() => !isShown())).toBe(true);
});

test("fetches the board of a direct chat again when the other user is assigned to a card that is not loaded", async () => {
  const message = {
    type: "entity",
    entityType: "task",
    operation: "UPDATE",
    entityId: "unknown",
    body: { id: "unknown", taskAssigneeIds: [mia] },
  };
  await client.control("POST feed", { action: "send", message });
  await until(hasRequestedBoard);
  expect(await getRequestedBoards()).toEqual(["conversationViewData"]);
});

test.each([
  ["arrived first", {}],
  ["arrived after a failed attempt", { status: 503 }],
])("a delayed response does not overwrite a newer response that %s", async (_name, fault) => {
  const taskId = idOf("Banner for the spring sale");
  const path = `_internal/projects/${website}/viewData`;
  const isShown = () => getWebsiteCardIds().includes(taskId);
  const askFor = async (board: object) => {
    await client.control("POST faults", { method: "GET", path, times: 1, ...board });
    await client.control("DELETE requests");
    dispatch(viewDataActions.onFetchSpaceOrConversationViewData(website, undefined, true));
    const hasAsked = async () =>
      (await client.requests()).some((one) => one.path === path && one.status);
    await until(hasAsked);
  };
  await adam.call(`PATCH tasks/${taskId}`, { isArchived: true });
  await until(() => !isShown());
  await askFor({ responseDelayMs: 1000 });
  await adam.call(`PATCH tasks/${taskId}`, { isArchived: false });
  await askFor(fault);
  await new Promise((resolve) => setTimeout(resolve, 1000)); // the delayed response has arrived by now
  expect(await until(isShown)).toBe(true);
});

test("does not fetch boards again when feed messages contain all data that the boards show", async () => {
  await until(client.isIdle);
  await client.control("DELETE requests");
  const [moved, made] = [idOf("Dark theme"), idOf("Buy a bell")];
  await adam.call(`PATCH tasks/${moved}`, { taskListId: idOf("Website Done") });
  await adam.call(`PUT tasks/${made}`, {
    name: "Buy a bell",
    taskListId: idOf("Website Ideas"),
    projectId: website,
    order: 1,
  });
  await adam.call(`PUT tasks/${made}/people/${mia}`, { role: "assignee" });
  await adam.call(`PATCH tasks/${idOf("Read the new applications")}`, {
    taskListId: idOf("Hiring Offers"),
  });
  await until(() => getMiaCardIds().includes(made));
  await new Promise((resolve) => setTimeout(resolve, 600)); // buffered changes have reached the store by now
  fetchOutdatedBoards();
  expect(await getRequestedBoards()).toEqual([]);
});

test("fetches spaces once, after a random delay, when several spaces that are not loaded change", async () => {
  const hasAsked = async () =>
    (await client.requests()).some(({ path }) => path === `organizations/${idOf("acme")}/projects`);
  const time = Date.now();
  await adam.call(`PATCH projects/${party}`, { name: "Ball" });
  await adam.call(`PATCH projects/${picnic}`, { isPrivate: true });
  await until(hasAsked);
  expect(Date.now() - time).toBeGreaterThan(1000);
  await until(client.isIdle);
  await adam.call(`PATCH projects/${party}`, { name: "Dance" });
  await until(() => projectsSelectors.selectProjectName(state(), { projectId: party }) === "Dance");
  await new Promise((resolve) => setTimeout(resolve, 1500)); // another request would have been sent by now
  expect(await client.requests()).toHaveLength(4); // includes three requests by Adam
  expect(client.alerts()).toEqual([]);
});
