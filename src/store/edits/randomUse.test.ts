import { AppEventType } from "@/client/appEnums";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { tagsActions } from "@/models/cards/tags/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { AnyAction } from "@/store/actions";
import { valueEquals } from "@/store/valueEquals";
import { clientForFile } from "../../../test/client";
import type { Person } from "../../../test/person";
import { wakeUp } from "../../../test/platform/wakeUps";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

// Whatever people do, and whatever goes wrong meanwhile: in the end the phone shows what the service
// has. `SEEDS=1-300 npx jest src/store/edits/randomUse --selectProjects domain` plays more of it.

const [first = 1, last = first] = (process.env["SEEDS"] ?? "1-24").split("-").map(Number);
const seeds = Array.from({ length: last - first + 1 }, (_, place) => first + place);

// Long waits pass forty times as fast, those of the local service too.
const { setTimeout: wait, setInterval: repeat } = globalThis;
const shorten = (time = 0) => (time > 400 ? time / 40 : time);
Object.assign(globalThis, {
  setTimeout: (run: () => void, time?: number) => wait(run, shorten(time)),
  setInterval: (run: () => void, time?: number) => repeat(run, shorten(time)),
});

/** Numbers from 0 to 1 that look random, and are the same for the same seed. */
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
/** Nobody else changes colours: each space has the one that was last chosen here, at any moment. */
const chosenColors = new Map<string, string>();
const colorOf = (projectId: string) => projectsSelectors.selectProjectColor(state(), { projectId });
const people = ["mia", "robo"].map(idOf);

/** What the side menu and the open space ask for, at first and whenever the line is back. */
const lookAround = () => {
  dispatch(
    projectsActions.onGetOrganizationProjects({
      isMember: true,
      projectType: ["project"],
      status: "exists",
    }),
  );
  dispatch(projectsActions.onFetchProject(openSpace, { metadata: ["projectPeople"] }));
};

/** Nobody edits what is not on the screen yet. */
const lookAroundAgain = () => {
  lookAround();
  return until(() => spaces.every((id) => state().ProjectsModel.projectsData.has(id)));
};

const isCalm = () =>
  state().EditsModel.edits.length === 0 && !state().RequestModel.status.includes("LOADING");

/** Another workspace has been open since everything was calm: what is on its way shows later. */
let isAway = false;

/** What is refused stays as it was typed, until it is fetched again. */
let hasRefused = false;

const goTo = async (workspace: string) => {
  dispatch(organizationsActions.onSwitchOrganization(idOf(workspace)));
  await until(() => state().App.hasLoaded);
};

let adam: Person;

/** What goes wrong with the phone must not hinder anybody else. */
async function insist<T>(call: () => Promise<T>): Promise<T> {
  for (;;) {
    const answer = await call().catch(() => null);
    if (answer && (answer as { code?: number }).code !== 503) return answer;
  }
}
const callFromAdam = async (endpoint: string, body?: object) =>
  (await insist(() => adam.call(endpoint, body))).response;
const control = (lever: string, order?: object) =>
  insist(async () => [await client.control(lever, order)]);

/** What can happen; the numbers come from the seed, so that a bad sequence can be played again. */
function happenings(random: () => number) {
  const oneOf = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const name = () => `Name ${Math.floor(random() * 1e6)}`;
  const edit = (action: () => AnyAction) => async () => dispatch(action());
  const chooseColor = () => {
    const space = oneOf(spaces);
    const color = `#${random().toString(16).slice(2, 8)}`;
    chosenColors.set(space, color);
    return projectsActions.onColorUpdate(space, color);
  };
  const fault = (order: object) => () =>
    control("POST faults", { ...order, times: 1 + Math.floor(random() * 2) });
  const pause = () => new Promise((done) => wait(done, random() * 150));
  return [
    edit(() => projectsActions.onNameUpdate(oneOf(spaces), name())),
    edit(() => projectsActions.onNameUpdate(oneOf(spaces), name())),
    edit(chooseColor),
    edit(chooseColor),
    edit(chooseColor),
    edit(() => tagsActions.onUpdateTagName(oneOf(tags), name())),
    edit(() => projectsActions.onMemberAdd(openSpace, oneOf(people), "member")),
    edit(() => projectsActions.onMemberRemove(openSpace, oneOf(people))),
    () => callFromAdam(`PATCH projects/${oneOf(spaces)}`, { name: name() }),
    () => callFromAdam(`PATCH tags/${oneOf(tags)}`, { name: name() }),
    () => callFromAdam(`PUT projects/${openSpace}/people/${oneOf(people)}`, { role: "member" }),
    () => callFromAdam(`DELETE projects/${openSpace}/people/${oneOf(people)}`),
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
    async () => {
      isAway = true;
      await goTo("bolt");
      await goTo("acme");
      await lookAroundAgain();
    },
    async () => {
      isAway = true;
      chosenColors.clear(); // on a bad line, what is unsent after five seconds is lost
      dispatch(currentUserActions.onSignOut());
      await until(() => !state().UsersModel.currentUserId);
      await insist(async () => [await client.signIn("anna")]);
      await lookAroundAgain();
    },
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
});

async function known(): Promise<ReturnType<typeof shown>> {
  const read = async <T>(endpoint: string) => (await callFromAdam(endpoint)) as T;
  type Named = { id: string; name: string; color: string };
  const projects = await Promise.all(
    spaces.map((id) => read<{ project: Named }>(`GET projects/${id}`)),
  );
  const { projectPeople } = await read<{ projectPeople: { userId: string }[] }>(
    `GET projects/${openSpace}?metadata=projectPeople`,
  );
  const ofWorkspace = await read<Named[]>(`GET organizations/${acme}/tags`);
  return {
    spaces: projects.map(({ project }) => [project.name, project.color]),
    people: projectPeople.map(({ userId }) => userId).sort(),
    tags: tags.map((id) => ofWorkspace.find((tag) => tag.id === id)?.name),
  };
}

beforeAll(async () => {
  await client.signIn("anna");
  adam = await client.signInElsewhere("adam");
  client.container.AppEventEmitter.on(AppEventType.APP_RECONNECTED, lookAround);
});

test.each(seeds)("sequence %i leaves nothing lost and nothing stale", async (seed) => {
  const random = randomNumbers(seed);
  const possible = happenings(random);
  const undone = new Set<string>();
  const watch = repeat(() => {
    if (isAway) return;
    for (const [id, color] of chosenColors) if (colorOf(id) !== color) undone.add(colorOf(id));
  }, 2);
  isAway = false;
  await lookAroundAgain();
  for (let step = 0; step < 25; step++) {
    await possible[Math.floor(random() * possible.length)]?.();
  }
  await control("DELETE faults");
  wakeUp();
  await until(isCalm);
  if (hasRefused) client.container.AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
  hasRefused = false;
  const expected = await known();
  await until(() => valueEquals(shown(), expected), 3000).catch(() => {});
  clearInterval(watch);
  expect(shown()).toEqual(expected);
  expect(spaces.map(colorOf)).toEqual(spaces.map((id) => chosenColors.get(id) ?? colorOf(id)));
  expect([...undone]).toEqual([]);
});
