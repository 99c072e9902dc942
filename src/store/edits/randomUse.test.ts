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
import { clientForFile } from "../../../test/client";
import type { Person } from "../../../test/person";
import { wakeUp } from "../../../test/platform/wakeUps";
import { until } from "../../../test/until";

type Screens = typeof import("../../../test/openScreens");

// Runs random user actions and faults, and then checks that the app shows the data of the service.
// `SEEDS=1-300 npx jest src/store/edits/randomUse --selectProjects domain` runs more sequences.

const [first = 1, last = first] = (process.env["SEEDS"] ?? "1-24").split("-").map(Number);
const seeds = Array.from({ length: last - first + 1 }, (_, place) => first + place);

// Run long timers 40 times as fast, including those of the local service, to save time.
const { setTimeout: wait, setInterval: repeat } = globalThis;
const shorten = (time = 0) => (time > 400 ? time / 40 : time);
Object.assign(globalThis, {
  setTimeout: (run: () => void, time?: number) => wait(run, shorten(time)),
  setInterval: (run: () => void, time?: number) => repeat(run, shorten(time)),
});

/** Returns a generator of pseudorandom numbers from 0 to 1, which repeat for the same seed. */
function randomNumbers(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const client = clientForFile();
const { state, dispatch } = client;

const acme = idOf("acme");
const spaces = ["Website", "Mobile app", "Hiring"].map(idOf);
const [openSpace = ""] = spaces;
const tags = ["bug", "copy"].map((name) => idOf(name));
const people = ["mia", "robo"].map(idOf);

const isHere = () => state().App.hasLoaded && selectCurrentIds(state()).organizationId === acme;
const isOpen = () =>
  isHere() &&
  spaces.every((id) => state().ProjectsModel.projectsData.has(id)) &&
  state().OrganizationsModel.organizationsPeople.has(acme); // loaded together with the user's permissions

const isCalm = () =>
  state().EditsModel.edits.length === 0 && !state().RequestModel.status.includes("LOADING");

/** Last colour chosen for each space. No other user changes colours, so any other is an error. */
const chosenColors = new Map<string, string>();
const undone = new Set<string>();
const colorOf = (projectId: string) => projectsSelectors.selectProjectColor(state(), { projectId });
const watchColors = () => {
  if (isAway) return;
  for (const [id, color] of chosenColors) if (colorOf(id) !== color) undone.add(colorOf(id));
};

/** Whether the user has left the workspace. Its colours may be outdated then: don't check them. */
let isAway = true;

/** Whether the service has refused an edit. The app shows a refused edit until the next fetch. */
let hasRefused = false;

/** Waits until the views show the new state (100 ms), because users don't act earlier. */
const untilSeen = () => new Promise((done) => wait(done, 110));

async function openWorkspace(organizationId: string) {
  if (selectCurrentIds(state()).organizationId === organizationId) return;
  dispatch(organizationsActions.onSwitchOrganization(organizationId));
  await untilSeen();
}

/** Signs in, and retries until it succeeds. */
async function signIn(): Promise<void> {
  client.actions.length = 0;
  dispatch(currentUserActions.onSignIn("anna@vendaro.test", PASSWORD));
  await until(() => client.actions.some((type) => /onSignIn(Success|Failure)$/.test(type)));
  if (!state().UsersModel.currentUserId) await signIn();
}

let adam: Person;

/** Repeats a call until it succeeds, because the simulated faults must only affect the app. */
async function insist<T>(call: () => Promise<T>): Promise<T> {
  for (;;) {
    const answer = await call().catch(() => null);
    if (answer && (answer as { code?: number }).code !== 503) return answer;
  }
}
const callFromAdam = async <T>(endpoint: string, body?: object) =>
  (await insist(() => adam.call(endpoint, body))).response as T;
const control = (lever: string, order?: object) =>
  insist(async () => [await client.control(lever, order)]);

const listIds = () =>
  listsSelectors.selectFilteredListIdsInOrder(state(), { projectId: openSpace });
const cardIds = (listId: string) =>
  listsSelectors.selectFilteredTaskIdsByListId(state(), { listId });
const messages = () =>
  chatSelectors
    .selectMessageList(state(), { objectId: openSpace, withActivities: false })
    .flatMap(({ id }) => state().MessagesModel.messagesData.get(id) ?? []);

/** Returns all possible steps. The same seed leads to the same steps, to reproduce failures. */
function happenings(random: () => number): readonly (() => unknown)[] {
  const oneOf = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const name = () => `Name ${Math.floor(random() * 1e6)}`;
  /** Dispatches an action only if the workspace is open. */
  const edit = (action: () => AnyAction) => () => {
    if (isOpen()) dispatch(action());
  };
  const editCard = (action: (cardId: string, listId: string) => AnyAction) => () => {
    const listId = oneOf(isOpen() ? listIds() : []);
    const cardId = listId && oneOf(cardIds(listId));
    if (cardId) dispatch(action(cardId, listId));
  };
  const editMessage = (action: (messageId: string) => AnyAction) => () => {
    const own = messages().filter(({ userId }) => userId === idOf("anna"));
    if (isOpen() && own.length > 0) dispatch(action(oneOf(own).id));
  };
  const chooseColor = () => {
    const space = oneOf(spaces);
    const color = `#${random().toString(16).slice(2, 8)}`;
    chosenColors.set(space, color);
    return projectsActions.onColorUpdate(space, color);
  };
  const { onNameUpdate, onMemberAdd, onMemberRemove } = projectsActions;
  const mine = [
    edit(() => onNameUpdate(oneOf(spaces), name())),
    edit(() => onNameUpdate(oneOf(spaces), name())),
    edit(chooseColor),
    edit(chooseColor),
    edit(chooseColor),
    edit(() => tagsActions.onUpdateTagName(oneOf(tags), name())),
    edit(() => onMemberAdd(openSpace, oneOf(people), "member")),
    edit(() => onMemberRemove(openSpace, oneOf(people))),
    editCard((cardId) => tasksActions.onTaskUpdate(cardId, { name: name() })),
    editCard((cardId) => tasksActions.onTaskUpdate(cardId, { name: name() })),
    editCard((cardId) => tasksActions.onArchiveTask(cardId)),
    editCard((cardId, listId) => {
      const [from, to] = [cardIds(listId).indexOf(cardId), oneOf(listIds())];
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

  const changeCard = (fields: (board: Board) => object) => async () => {
    const board = await readBoard();
    await callFromAdam(`PATCH tasks/${oneOf(board.tasks).id}`, fields(board));
  };
  const adams = [
    () => callFromAdam(`PATCH projects/${oneOf(spaces)}`, { name: name() }),
    () => callFromAdam(`PATCH tags/${oneOf(tags)}`, { name: name() }),
    () => callFromAdam(`PUT projects/${openSpace}/people/${oneOf(people)}`, { role: "member" }),
    () => callFromAdam(`DELETE projects/${openSpace}/people/${oneOf(people)}`),
    changeCard(() => ({ name: name() })),
    changeCard(() => ({ isArchived: random() < 0.5 })),
    changeCard(({ lists }) => ({ taskListId: oneOf(lists).id, order: random() })),
    () =>
      callFromAdam(`PUT messages/${randomUUID()}`, {
        containerType: "project",
        containerId: openSpace,
        content: name(),
      }),
  ];

  const fault = (order: object) => () =>
    control("POST faults", { ...order, times: 1 + Math.floor(random() * 2) });
  const goTo = (workspace: string) => () => {
    isAway = true;
    return openWorkspace(idOf(workspace));
  };
  const pause = () => new Promise((done) => wait(done, random() * 150));
  return [
    ...mine,
    ...adams,
    fault({ drop: true }),
    fault({ dropAnswer: true }),
    fault({ status: 503 }),
    fault({ delayMs: 50 }),
    fault({ answerDelayMs: 80 }),
    () => control("POST feed", { action: "drop" }),
    () => client.restartService(),
    () => {
      hasRefused = true;
      return fault({ method: "PATCH", path: "tags/*", status: 403 })();
    },
    goTo("bolt"),
    goTo("acme"),
    goTo("acme"),
    async () => {
      isAway = true;
      chosenColors.clear(); // sign-out discards edits that are still unsent after 5 seconds
      dispatch(currentUserActions.onSignOut());
      await until(() => !state().UsersModel.currentUserId);
      await untilSeen();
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

const shown = () => ({
  spaces: spaces.map((projectId) => [
    projectsSelectors.selectProjectName(state(), { projectId }),
    colorOf(projectId),
  ]),
  people: [...projectsSelectors.selectProjectPeople(state(), { projectId: openSpace })].sort(),
  tags: tags.map((id) => state().TagsModel.tagsData.get(id)?.name),
  board: listIds().map((listId) =>
    cardIds(listId).map((taskId) => tasksSelectors.selectTaskName(state(), { taskId })),
  ),
  chat: messages()
    .slice(-10)
    .map(({ text }) => text),
});

interface Named {
  readonly id: string;
  readonly name: string;
  readonly color: string;
}
interface Placed extends Named {
  readonly order: number;
  readonly isArchived?: boolean;
  readonly taskListId?: string;
}
interface Board {
  readonly lists: readonly Placed[];
  readonly tasks: readonly Placed[];
}

const inOrder = (placed: readonly Placed[]) =>
  placed.filter(({ isArchived }) => !isArchived).sort((a, b) => a.order - b.order);
const readBoard = () =>
  callFromAdam<Board>(`GET _internal/projects/${openSpace}/viewData?fetchArchived=true`);

async function known(): Promise<ReturnType<typeof shown>> {
  const projects = await Promise.all(
    spaces.map((id) => callFromAdam<{ project: Named }>(`GET projects/${id}`)),
  );
  const { projectPeople } = await callFromAdam<{ projectPeople: { userId: string }[] }>(
    `GET projects/${openSpace}?metadata=projectPeople`,
  );
  const ofWorkspace = await callFromAdam<Named[]>(`GET organizations/${acme}/tags`);
  const { lists, tasks } = await readBoard();
  const chat = await callFromAdam<{ messages: { content: string }[] }>(
    `GET _internal/projects/${openSpace}/messageBoard?limit=10`,
  );
  return {
    spaces: projects.map(({ project }) => [project.name, project.color]),
    people: projectPeople.map(({ userId }) => userId).sort(),
    tags: tags.map((id) => ofWorkspace.find((tag) => tag.id === id)?.name),
    board: inOrder(lists).map((list) =>
      inOrder(tasks.filter(({ taskListId }) => taskListId === list.id)).map(({ name }) => name),
    ),
    chat: chat.messages.map(({ content }) => content),
  };
}

let watch: ReturnType<typeof repeat>;
let closeScreens: () => void;
beforeAll(async () => {
  await client.signIn("anna");
  adam = await client.signInElsewhere("adam");
  const { openScreens } = require("../../../test/openScreens") as Screens;
  closeScreens = openScreens(client.RootStore, { organizationId: acme, projectId: openSpace });
  watch = repeat(watchColors, 2);
});
afterAll(() => {
  clearInterval(watch);
  closeScreens();
});

test.each(seeds)(
  "shows the same data as the service after random user actions and faults (seed %i)",
  async (seed) => {
    await until(isOpen);
    undone.clear();
    isAway = false;
    for (let step = 0; step < 40; step++) {
      // With a seed for each step, a change to one step does not affect the next ones.
      const random = randomNumbers(100 * seed + step);
      const possible = happenings(random);
      await possible[Math.floor(random() * possible.length)]?.();
    }
    await control("DELETE faults");
    wakeUp();
    await until(() => state().App.hasLoaded && isCalm());
    await openWorkspace(acme);
    // Edits made before a workspace switch may still be unsent.
    const isAllSent = async () => !(await deviceStorage.getItem("unsentWrites"));
    await until(async () => isOpen() && isCalm() && (await isAllSent()));
    if (hasRefused) client.container.AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
    hasRefused = false;
    const expected = await known();
    await until(() => JSON.stringify(shown()) === JSON.stringify(expected), 3000).catch(() => {});
    expect(shown()).toEqual(expected);
    expect(spaces.map(colorOf)).toEqual(spaces.map((id) => chosenColors.get(id) ?? colorOf(id)));
    expect([...undone]).toEqual([]);
  },
);
