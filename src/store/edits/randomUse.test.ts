import { randomUUID } from "node:crypto";
import { AppEventType } from "@/client/appEnums";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tagsActions } from "@/models/cards/tags/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { deviceStorage } from "@/platform/deviceStorage";
import type { AnyAction } from "@/store/actions";
import { generateUuid } from "@/store/ids";
import { idOf, PASSWORD } from "../../../service/scenarios";
import { clientForTestFile } from "../../../test/client";
import type { OtherUser } from "../../../test/otherUser";
import { sendRetrySignal } from "../../../test/platform/retrySignal";
import { until } from "../../../test/until";

type OpenScreensModule = typeof import("../../../test/openScreens");

// Runs random user actions and faults, and then checks that the app shows the data of the service.
// `SEEDS=1-300 npx jest src/store/edits/randomUse --selectProjects domain` runs more sequences.

const [first = 1, last = first] = (process.env["SEEDS"] ?? "1-24").split("-").map(Number);
const seeds = Array.from({ length: last - first + 1 }, (_, place) => first + place);

// Run long timers 40 times as fast, including those of the local service, to save time.
const { setTimeout: wait, setInterval: repeat } = globalThis;
const shortenTime = (time = 0) => (time > 400 ? time / 40 : time);
Object.assign(globalThis, {
  setTimeout: (run: () => void, time?: number) => wait(run, shortenTime(time)),
  setInterval: (run: () => void, time?: number) => repeat(run, shortenTime(time)),
});

/** Returns a generator of pseudorandom numbers from 0 to 1, which repeat for the same seed. */
function createRandomGenerator(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const client = clientForTestFile();
const { state, dispatch } = client;

const acme = idOf("acme");
const spaces = ["Website", "Mobile app", "Hiring"].map(idOf);
const [openSpace = ""] = spaces;
const tags = ["bug", "copy"].map((name) => idOf(name));
const people = ["mia", "robo"].map(idOf);

const isWorkspaceOpen = () =>
  state().App.hasLoaded && selectCurrentIds(state()).organizationId === acme;
const isOpen = () =>
  isWorkspaceOpen() &&
  spaces.every((id) => state().ProjectsModel.projectsData.has(id)) &&
  state().OrganizationsModel.organizationsPeople.has(acme); // loaded together with the user's permissions

const isIdle = () =>
  state().EditsModel.edits.length === 0 && !state().RequestModel.status.includes("LOADING");

/** Last colour chosen for each space. No other user changes it, so the app must keep showing it. */
const chosenColors = new Map<string, string>();
const revertedColors = new Set<string>();
const getSpaceColor = (projectId: string) =>
  projectsSelectors.selectProjectColor(state(), { projectId });
const checkColors = () => {
  if (hasLeftWorkspace) return;
  for (const [id, color] of chosenColors)
    if (getSpaceColor(id) !== color) revertedColors.add(getSpaceColor(id));
};

/** Whether the user has left the workspace. Don't check its colours then: they may be outdated. */
let hasLeftWorkspace = true;

/** Whether the service has refused an edit. The app shows a refused edit until the next fetch. */
let hasRefusedEdit = false;

/** Waits until the views show the new state (100 ms), because users don't act earlier. */
const waitForRender = () => new Promise((done) => wait(done, 110));

async function openWorkspace(organizationId: string) {
  if (selectCurrentIds(state()).organizationId === organizationId) return;
  dispatch(organizationsActions.onSwitchOrganization(organizationId));
  await waitForRender();
}

/** Signs in, and retries until it succeeds. */
async function signIn(): Promise<void> {
  client.actions.length = 0;
  dispatch(currentUserActions.onSignIn("anna@vendaro.test", PASSWORD));
  await until(() => client.actions.some((type) => /onSignIn(Success|Failure)$/.test(type)));
  if (!state().UsersModel.currentUserId) await signIn();
}

let adam: OtherUser;

/** Repeats a call until it succeeds, because the simulated faults must only affect the app. */
async function retryUntilSuccess<T>(call: () => Promise<T>): Promise<T> {
  for (;;) {
    const response = await call().catch(() => null);
    if (response && (response as { code?: number }).code !== 503) return response;
  }
}
const callAsAdam = async <T>(endpoint: string, body?: object) =>
  (await retryUntilSuccess(() => adam.call(endpoint, body))).response as T;
const control = (lever: string, order?: object) =>
  retryUntilSuccess(async () => [await client.control(lever, order)]);

const listIds = () =>
  listsSelectors.selectFilteredListIdsInOrder(state(), { projectId: openSpace });
const getCardIds = (listId: string) =>
  listsSelectors.selectFilteredTaskIdsByListId(state(), { listId });
const messages = () =>
  chatSelectors
    .selectMessageList(state(), { objectId: openSpace, withActivities: false })
    .flatMap(({ id }) => state().MessagesModel.messagesData.get(id) ?? []);

/** Returns all possible steps. The same seed leads to the same steps, to reproduce failures. */
function createPossibleSteps(random: () => number): readonly (() => unknown)[] {
  const pickRandom = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const name = () => `Name ${Math.floor(random() * 1e6)}`;
  /** Dispatches an action only if the workspace is open. */
  const edit = (action: () => AnyAction) => () => {
    if (isOpen()) dispatch(action());
  };
  const editCard = (action: (cardId: string, listId: string) => AnyAction) => () => {
    const listId = pickRandom(isOpen() ? listIds() : []);
    const cardId = listId && pickRandom(getCardIds(listId));
    if (cardId) dispatch(action(cardId, listId));
  };
  const editMessage = (action: (messageId: string) => AnyAction) => () => {
    const own = messages().filter(({ userId }) => userId === idOf("anna"));
    if (isOpen() && own.length > 0) dispatch(action(pickRandom(own).id));
  };
  const chooseColor = () => {
    const space = pickRandom(spaces);
    const color = `#${random().toString(16).slice(2, 8)}`;
    chosenColors.set(space, color);
    return projectsActions.onColorUpdate(space, color);
  };
  const { onNameUpdate, onMemberAdd, onMemberRemove } = projectsActions;
  const userSteps = [
    edit(() => onNameUpdate(pickRandom(spaces), name())),
    edit(() => onNameUpdate(pickRandom(spaces), name())),
    edit(chooseColor),
    edit(chooseColor),
    edit(chooseColor),
    edit(() => tagsActions.onUpdateTagName(pickRandom(tags), name())),
    edit(() => onMemberAdd(openSpace, pickRandom(people), "member")),
    edit(() => onMemberRemove(openSpace, pickRandom(people))),
    editCard((cardId) => tasksActions.onTaskUpdate(cardId, { name: name() })),
    editCard((cardId) => tasksActions.onTaskUpdate(cardId, { name: name() })),
    editCard((cardId) => tasksActions.onArchiveTask(cardId)),
    editCard((cardId, listId) => {
      const [from, to] = [getCardIds(listId).indexOf(cardId), pickRandom(listIds())];
      return tasksActions.onMoveTaskInSections(cardId, from, 0, listId, to);
    }),
    editCard((_, listId) => {
      const card = { id: generateUuid("task"), projectId: openSpace, name: name() };
      return tasksActions.onTaskCreate(card, null, false, true, false, listId);
    }),
    edit(() => messagesActions.onMessageSend(name(), openSpace)),
    edit(() => messagesActions.onMessageSend(name(), openSpace)),
    editMessage((id) => messagesActions.onMessageEdit(id, { ops: [{ insert: name() }] })),
    editMessage((id) => messagesActions.onMessageDelete(openSpace, id)),
  ];

  const changeCard = (fields: (board: BoardResponse) => object) => async () => {
    const board = await fetchBoard();
    await callAsAdam(`PATCH tasks/${pickRandom(board.tasks).id}`, fields(board));
  };
  const adamSteps = [
    () => callAsAdam(`PATCH projects/${pickRandom(spaces)}`, { name: name() }),
    () => callAsAdam(`PATCH tags/${pickRandom(tags)}`, { name: name() }),
    () => callAsAdam(`PUT projects/${openSpace}/people/${pickRandom(people)}`, { role: "member" }),
    () => callAsAdam(`DELETE projects/${openSpace}/people/${pickRandom(people)}`),
    changeCard(() => ({ name: name() })),
    changeCard(() => ({ isArchived: random() < 0.5 })),
    changeCard(({ lists }) => ({ taskListId: pickRandom(lists).id, order: random() })),
    () =>
      callAsAdam(`PUT messages/${randomUUID()}`, {
        containerType: "project",
        containerId: openSpace,
        content: name(),
      }),
  ];

  const fault = (order: object) => () =>
    control("POST faults", { ...order, times: 1 + Math.floor(random() * 2) });
  const goTo = (workspace: string) => () => {
    hasLeftWorkspace = true;
    return openWorkspace(idOf(workspace));
  };
  const pause = () => new Promise((done) => wait(done, random() * 150));
  return [
    ...userSteps,
    ...adamSteps,
    fault({ drop: true }),
    fault({ dropResponse: true }),
    fault({ status: 503 }),
    fault({ delayMs: 50 }),
    fault({ responseDelayMs: 80 }),
    () => control("POST feed", { action: "drop" }),
    () => client.restartService(),
    () => {
      hasRefusedEdit = true;
      return fault({ method: "PATCH", path: "tags/*", status: 403 })();
    },
    goTo("bolt"),
    goTo("acme"),
    goTo("acme"),
    async () => {
      hasLeftWorkspace = true;
      chosenColors.clear(); // sign-out discards edits that are still unsent after 5 seconds
      dispatch(currentUserActions.onSignOut());
      await until(() => !state().UsersModel.currentUserId);
      await waitForRender();
      await signIn();
    },
    pause,
    pause,
    pause,
    pause,
    pause,
    pause,
  ];
}

const getShownData = () => ({
  spaces: spaces.map((projectId) => [
    projectsSelectors.selectProjectName(state(), { projectId }),
    getSpaceColor(projectId),
  ]),
  people: [...projectsSelectors.selectProjectPeople(state(), { projectId: openSpace })].sort(),
  tags: tags.map((id) => state().TagsModel.tagsData.get(id)?.name),
  board: listIds().map((listId) =>
    getCardIds(listId).map((taskId) => tasksSelectors.selectTaskName(state(), { taskId })),
  ),
  chat: messages()
    .slice(-10)
    .map(({ text }) => text),
});

interface NamedEntity {
  readonly id: string;
  readonly name: string;
  readonly color: string;
}
interface OrderedEntity extends NamedEntity {
  readonly order: number;
  readonly isArchived?: boolean;
  readonly taskListId?: string;
}
interface BoardResponse {
  readonly lists: readonly OrderedEntity[];
  readonly tasks: readonly OrderedEntity[];
}

const sortByOrder = (placed: readonly OrderedEntity[]) =>
  placed.filter(({ isArchived }) => !isArchived).sort((a, b) => a.order - b.order);
const fetchBoard = () =>
  callAsAdam<BoardResponse>(`GET _internal/projects/${openSpace}/viewData?fetchArchived=true`);

async function fetchServiceData(): Promise<ReturnType<typeof getShownData>> {
  const projects = await Promise.all(
    spaces.map((id) => callAsAdam<{ project: NamedEntity }>(`GET projects/${id}`)),
  );
  const { projectPeople } = await callAsAdam<{ projectPeople: { userId: string }[] }>(
    `GET projects/${openSpace}?metadata=projectPeople`,
  );
  const ofWorkspace = await callAsAdam<NamedEntity[]>(`GET organizations/${acme}/tags`);
  const { lists, tasks } = await fetchBoard();
  const chat = await callAsAdam<{ messages: { content: string }[] }>(
    `GET _internal/projects/${openSpace}/messageBoard?limit=10`,
  );
  return {
    spaces: projects.map(({ project }) => [project.name, project.color]),
    people: projectPeople.map(({ userId }) => userId).sort(),
    tags: tags.map((id) => ofWorkspace.find((tag) => tag.id === id)?.name),
    board: sortByOrder(lists).map((list) =>
      sortByOrder(tasks.filter(({ taskListId }) => taskListId === list.id)).map(({ name }) => name),
    ),
    chat: chat.messages.map(({ content }) => content),
  };
}

let colorCheckTimer: ReturnType<typeof repeat>;
let closeScreens: () => void;
beforeAll(async () => {
  await client.signIn("anna");
  adam = await client.signInElsewhere("adam");
  const { openScreens } = require("../../../test/openScreens") as OpenScreensModule;
  closeScreens = openScreens(client.RootStore, { organizationId: acme, projectId: openSpace });
  colorCheckTimer = repeat(checkColors, 2);
});
afterAll(() => {
  clearInterval(colorCheckTimer);
  closeScreens();
});

test.each(seeds)(
  "shows the same data as the service after random user actions and faults (seed %i)",
  async (seed) => {
    await until(isOpen);
    revertedColors.clear();
    hasLeftWorkspace = false;
    for (let step = 0; step < 40; step++) {
      // With a seed for each step, a change to one step does not affect the next ones.
      const random = createRandomGenerator(100 * seed + step);
      const possible = createPossibleSteps(random);
      await possible[Math.floor(random() * possible.length)]?.();
    }
    await control("DELETE faults");
    sendRetrySignal();
    await until(() => state().App.hasLoaded && isIdle());
    await openWorkspace(acme);
    // Edits made before a workspace switch may still be unsent.
    const isAllSent = async () => !(await deviceStorage.getItem("unsentWrites"));
    await until(async () => isOpen() && isIdle() && (await isAllSent()));
    if (hasRefusedEdit) client.container.AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
    hasRefusedEdit = false;
    const expected = await fetchServiceData();
    await until(() => JSON.stringify(getShownData()) === JSON.stringify(expected), 3000).catch(
      () => {},
    );
    expect(getShownData()).toEqual(expected);
    expect(spaces.map(getSpaceColor)).toEqual(
      spaces.map((id) => chosenColors.get(id) ?? getSpaceColor(id)),
    );
    expect([...revertedColors]).toEqual([]);
  },
);
