import { Map as Table } from "immutable";
import { viewDataActions } from "@/models/loading/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { AnyAction } from "@/store/actions";
import { clientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";
import { listsActions } from "./lists/actions";
import { listsSelectors } from "./lists/selectors";
import { tasksActions } from "./tasks/actions";
import { tasksSelectors } from "./tasks/selectors";

const client = clientForTestFile();
const { dispatch, state } = client;

const space = { projectId: idOf("Hiring") };
const otherSpace = { projectId: idOf("Mobile app") };
const [applications, interviews, offers] = ["Applications", "Interviews", "Offers"].map((name) =>
  idOf(`Hiring ${name}`),
) as [string, string, string];

/** Returns Anna's view of the board: one text for each list, with its name and its cards. */
const getVisibleBoard = ({ projectId } = space) =>
  listsSelectors
    .selectFilteredListIdsInOrder(state(), { projectId })
    .map((listId) =>
      [
        listsSelectors.selectListName(state(), { listId }),
        ...listsSelectors
          .selectFilteredTaskIdsByListId(state(), { listId })
          .map((taskId) => tasksSelectors.selectTaskName(state(), { taskId })),
      ].join(", "),
    );

interface Entity {
  readonly id: string;
  readonly name: string;
  readonly order: number;
  readonly isArchived: boolean;
  readonly taskListId: string;
}

let adam: Awaited<ReturnType<typeof client.signInElsewhere>>;

/** Fetches the board as Adam sees it, in the format of `getVisibleBoard`. */
async function fetchBoard({ projectId } = space) {
  const { response } = await adam.call(`GET _internal/projects/${projectId}/viewData`);
  const { lists, tasks } = response as { lists: Entity[]; tasks: Entity[] };
  const sorted = (entities: readonly Entity[]) =>
    entities.filter(({ isArchived }) => !isArchived).sort((a, b) => a.order - b.order);
  return sorted(lists).map(({ id, name }) =>
    [name, ...sorted(tasks.filter((task) => task.taskListId === id)).map((task) => task.name)].join(
      ", ",
    ),
  );
}

const openSpace = async ({ projectId }: typeof space) => {
  dispatch(viewDataActions.onFetchSpaceOrConversationViewData(projectId));
  await until(() => getVisibleBoard({ projectId }).length > 0);
};

beforeAll(async () => {
  await client.signIn("anna");
  adam = await client.signInElsewhere("adam");
  dispatch(projectsActions.onGetOrganizationProjects({ isMember: true, status: "exists" }));
  await openSpace(space);
  await openSpace(otherSpace);
});

const create = (name: string, listId: string, atTheBeginning = false) =>
  tasksActions.onTaskCreate(
    { id: idOf(name), name, ...space },
    null,
    false,
    !atTheBeginning,
    atTheBeginning,
    listId,
    Table([[idOf("adam"), "assignee"]]),
  );
const newList = { id: idOf("Trial week"), name: "Trial week", ...space, createAtTheBottom: true };

test.each<[string, readonly AnyAction[], readonly string[]]>([
  [
    "adding cards",
    [create("Call back", applications), create("Book a room", applications, true)],
    [
      "Applications, Book a room, Read the new applications, Call back",
      "Interviews, Second talk with the designer, Prepare a task for developers",
      "Offers",
    ],
  ],
  [
    "moving and archiving cards",
    [
      tasksActions.onMoveTaskInSections(idOf("Call back"), 2, 1, applications, interviews),
      tasksActions.onArchiveTask(idOf("Book a room")),
      tasksActions.onMoveTaskInSections(
        idOf("Second talk with the designer"),
        0,
        1,
        interviews,
        interviews,
      ),
    ],
    [
      "Applications, Read the new applications",
      "Interviews, Call back, Second talk with the designer, Prepare a task for developers",
      "Offers",
    ],
  ],
  [
    "adding a list with a card, and moving another list",
    [
      listsActions.onCreateList(newList),
      create("Find a mentor", newList.id),
      listsActions.onMoveList(offers, 0, ""),
    ],
    [
      "Offers",
      "Applications, Read the new applications",
      "Interviews, Call back, Second talk with the designer, Prepare a task for developers",
      "Trial week, Find a mentor",
    ],
  ],
  [
    "moving an archived list, which has no effect",
    [
      listsActions.onUpdateListSuccess(offers, { isArchived: true }),
      listsActions.onMoveList(offers, 3, ""),
      listsActions.onUpdateListSuccess(offers, { isArchived: false }),
    ],
    [
      "Offers",
      "Applications, Read the new applications",
      "Interviews, Call back, Second talk with the designer, Prepare a task for developers",
      "Trial week, Find a mentor",
    ],
  ],
  [
    "moving a card between an archived card and a visible one",
    [
      tasksActions.onMoveTask(
        idOf("Call back"),
        idOf("Read the new applications"),
        null,
        space.projectId,
        space.projectId,
      ),
    ],
    [
      "Offers",
      "Applications, Call back, Read the new applications",
      "Interviews, Second talk with the designer, Prepare a task for developers",
      "Trial week, Find a mentor",
    ],
  ],
])("all users see the same board after %s", async (_name, steps, board) => {
  steps.forEach(dispatch);
  expect(getVisibleBoard()).toEqual(board);
  await until(async () => String(await fetchBoard()) === String(board));
  // Wait for the feed's echoes of the edits. They must not change the board.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(getVisibleBoard()).toEqual(board);
});

test("shows a card and a list in their new space immediately after they are moved", async () => {
  const next = idOf("Mobile app Next");
  dispatch(tasksActions.onMoveTaskInSections(idOf("Call back"), 0, 0, applications, next));
  dispatch(listsActions.onMoveList(newList.id, 1, otherSpace.projectId));
  const colours = ["Call back", "Find a mentor"].map((name) =>
    tasksSelectors.selectTaskColor(state(), { taskId: idOf(name) }),
  );
  expect(new Set(colours)).toEqual(new Set(["#57bec7"]));
  const boards = [getVisibleBoard(), getVisibleBoard(otherSpace)];
  expect(boards[1]?.slice(0, 2)).toEqual([
    "Next, Call back, Sign in with a fingerprint, Translate the store page into Polish, Release notes for version 4",
    "Trial week, Find a mentor",
  ]);
  await until(
    async () => String([await fetchBoard(), await fetchBoard(otherSpace)]) === String(boards),
  );
});

test("sends offline edits in their original order when the connection is back", async () => {
  await client.control("POST faults", { drop: true });
  dispatch(listsActions.onUpdateList(applications, { name: "Letters" }));
  dispatch(listsActions.onUpdateList(applications, { isArchived: true }));
  dispatch(create("Ask for references", interviews));
  expect(getVisibleBoard()).toContain("Applications, Read the new applications");
  await client.control("DELETE faults");
  await until(() => getVisibleBoard().length === 2);
  expect(listsSelectors.selectListName(state(), { listId: applications })).toBe("Letters");
  await until(async () => String(await fetchBoard()) === String(getVisibleBoard()));
  expect(getVisibleBoard()[1]).toMatch(/Ask for references$/);
});

test("refetching a board removes archived and moved cards, but keeps cards added during the request", async () => {
  const refetch = () =>
    dispatch(viewDataActions.onFetchSpaceOrConversationViewData(space.projectId, undefined, true));
  await client.control("POST feed", { action: "silence" });
  await adam.call(`PATCH tasks/${idOf("Second talk with the designer")}`, { isArchived: true });
  await adam.call(`PATCH lists/${offers}`, { projectId: otherSpace.projectId });
  expect(getVisibleBoard()[0]).toBe("Offers");

  const viewData = `_internal/projects/${space.projectId}/viewData`;
  await client.control("POST faults", { path: viewData, responseDelayMs: 2500, times: 1 });
  refetch();
  await until(async () => (await client.requests()).at(-1)?.path === viewData);
  // The service accepts both edits before the delayed response arrives.
  dispatch(create("Thank everybody", interviews));
  dispatch(listsActions.onMoveList(newList.id, 2, space.projectId));
  await until(() => !getVisibleBoard().includes("Offers"));
  expect(getVisibleBoard()).toEqual([
    "Trial week, Find a mentor",
    "Interviews, Prepare a task for developers, Ask for references, Thank everybody",
  ]);
});

test("refetching the board of a direct chat removes cards that another user has archived", async () => {
  const chat = idOf("anna mia");
  const userId = idOf("mia");
  const names = () =>
    listsSelectors
      .selectConversationListIds(state(), { userId })
      .flatMap((listId) =>
        listsSelectors
          .selectConversationFilteredTaskIdsByListId(state(), { listId, userId })
          .map((taskId) => tasksSelectors.selectTaskName(state(), { taskId })),
      );
  const refetch = () =>
    dispatch(viewDataActions.onFetchSpaceOrConversationViewData(chat, undefined, true));
  dispatch(projectsActions.onFetchProject(chat, { metadata: ["projectPeople"] }));
  await until(() => state().ProjectsModel.projectPeople.get(chat)?.includes(userId));
  refetch();
  await until(() => names().includes("Choose the new typeface"));
  const before = names();
  await adam.call(`PATCH tasks/${idOf("Choose the new typeface")}`, { isArchived: true });
  refetch();
  await until(() => names().length < before.length);
  expect(names()).toEqual(before.filter((name) => name !== "Choose the new typeface"));
});

test("creates a space and a list first if a new card has none", async () => {
  await client.control("DELETE requests");
  const { onCreateSpaceIfNoneAndCreateListIfNoneAndCreateCard: createAll } = tasksActions;
  dispatch(createAll(null, null, idOf("mia"), "Water the plants"));
  const getCreationRequests = async () =>
    (await client.requests())
      .filter(({ method, path }) => method === "PUT" && path.split("/").length === 2)
      .map(({ path, status }) => [path.split("/")[0], status]);
  await until(async () => (await getCreationRequests()).length === 3);
  expect(await getCreationRequests()).toEqual([
    ["projects", 200],
    ["lists", 200],
    ["tasks", 200],
  ]);
});

test("renaming a list offline does not restore the list if another user has archived it", async () => {
  const listId = idOf("Mobile app Next");
  await client.control("DELETE requests");
  await client.control("POST faults", { path: "lists/*", drop: true, times: 1 });
  dispatch(listsActions.onUpdateList(listId, { name: "Soon" }));
  await until(async () => (await client.requests()).some(({ path }) => path === `lists/${listId}`));
  await adam.call(`PATCH lists/${listId}`, { isArchived: true });
  await until(() => listsSelectors.selectListName(state(), { listId }) === "Soon");
  const { response } = await adam.call(`GET projects/${otherSpace.projectId}/lists`);
  const list = (response as { lists: Entity[] }).lists.find(({ id }) => id === listId);
  expect(list).toMatchObject({ name: "Soon", isArchived: true });
});

test("opening the board of a direct chat keeps the assignees of cards in other workspaces", async () => {
  const [acme, bolt, chat] = [idOf("acme"), idOf("bolt"), idOf("anna adam")];
  const recordings = { projectId: idOf("Recordings") };
  const card = { taskId: idOf("Tune the piano") };
  /** Like a tap on a push notification, keeps the previous workspace's data in the store. */
  const goTo = async (organizationId: string) => {
    dispatch(organizationsActions.onSwitchOrganization(organizationId, true, false));
    await until(() => state().App.hasLoaded && client.isIdle());
  };
  await goTo(bolt);
  dispatch(projectsActions.onFetchProject(recordings.projectId, { metadata: ["projectPeople"] }));
  await openSpace(recordings);
  await goTo(acme);
  dispatch(projectsActions.onFetchProject(chat, { metadata: ["projectPeople"] }));
  await until(() => state().ProjectsModel.projectPeople.get(chat)?.includes(idOf("adam")));
  dispatch(viewDataActions.onFetchSpaceOrConversationViewData(chat));
  await until(() => client.isIdle());
  expect(tasksSelectors.selectTaskPeople(state(), card)).toEqual([idOf("adam")]);
});

test("inserts the copy of a list directly after the original", () => {
  dispatch(listsActions.onCopyList(interviews, "Talks"));
  const names = getVisibleBoard().map((list) => list.split(",")[0]);
  expect(names[names.indexOf("Interviews") + 1]).toBe("Talks");
});

test("keeps a card in its space when another user takes it out of a list that is moving to another space", async () => {
  const listId = idOf("Mobile app In progress");
  const card = { taskId: idOf("Pictures load slowly on old phones") };
  await client.control("POST feed", { action: "resume" });
  await client.control("POST faults", { path: `lists/${listId}`, drop: true, times: 2 });
  dispatch(listsActions.onMoveList(listId, 0, space.projectId));
  await adam.call(`PATCH tasks/${card.taskId}`, { taskListId: idOf("Mobile app Done") });
  await until(() => state().EditsModel.edits.length === 0);
  expect(getVisibleBoard()[0]).toBe("In progress, Ask ten customers to test");
  expect(tasksSelectors.selectProjectIdByTaskId(state(), card)).toBe(otherSpace.projectId);
});
