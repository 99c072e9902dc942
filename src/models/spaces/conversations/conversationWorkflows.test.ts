import { Map as Table } from "immutable";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCreationStatus } from "@/models/spaces/projects/creationSelectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { appActions } from "@/store/app/actions";
import { generateConversationId, getUuidFromCombinedIdsString } from "@/store/ids";
import { clientForFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const client = clientForFile();

const acme = idOf("acme");
const { state } = client;
const dispatch = (...actions: Parameters<typeof client.RootStore.dispatch>[0][]) =>
  actions.forEach((action) => client.dispatch(action));

const peopleIn = (names: string) => names.split(" ").map(idOf);
const membersOf = (names: string) => peopleIn(names).map((userId) => ({ userId, role: "member" }));
const hashOf = (names: string) => generateConversationId(peopleIn(names), acme);
const begin = (names: string) =>
  projectsActions.onCreateConversationIfDoesNotExist(peopleIn(names));
const conversationOf = (names: string) =>
  projectsSelectors.selectConversationId(state(), { people: peopleIn(names) });
const hasEnded = async (names: string) => {
  await client.hasEnded("createConversationIfDoesNotExist", hashOf(names));
  await until(client.isIdle);
};
const calls = async () =>
  (await client.requests())
    .map(({ method, path }) => `${method} ${path}`)
    .filter((call) => call !== "POST usage/events");
const SEARCH = `GET projects/${acme}/conversation`;

beforeAll(() => client.signIn("anna"));
beforeEach(async () => {
  client.takeAlerts();
  await client.control("DELETE requests");
});

test("uses the existing conversation of the given users, or creates one", async () => {
  dispatch(begin("anna mia adam"), begin("anna robo"), begin("robo anna"));
  await hasEnded("anna mia adam");
  await hasEnded("anna robo");
  expect(conversationOf("adam anna mia")).toBe(idOf("anna adam mia"));
  const id = conversationOf("anna robo");
  expect(await calls()).toEqual([SEARCH, SEARCH, `PUT projects/${id}`, SEARCH]);
  expect(
    projectsSelectors.selectProjectIdByConversationId(state(), {
      conversationId: hashOf("anna robo"),
    }),
  ).toBe(id);

  dispatch(begin("anna robo"));
  expect(await calls()).toHaveLength(4);
});

test("searches again for a conversation after a failure, and creates it again after a refusal", async () => {
  const fail = (path: string, fault: object) =>
    client.control("POST faults", { path, times: 1, ...fault });
  await fail("projects/*/conversation", { drop: true });
  dispatch(begin("anna"));
  await hasEnded("anna");
  expect(conversationOf("anna")).toBeNull(); // creates none, because one may exist

  await fail("projects/*", { status: 500, times: 2 });
  const refusedId = await until(() => conversationOf("anna"));
  await until(client.isIdle);
  dispatch(begin("anna"));
  await hasEnded("anna");
  const id = conversationOf("anna");
  expect(await calls()).toEqual([
    SEARCH,
    SEARCH,
    `PUT projects/${id}`,
    SEARCH,
    `PUT projects/${refusedId}`,
    SEARCH,
    `PUT projects/${id}`,
    SEARCH,
  ]);
  expect(client.alerts()).toEqual([
    "We couldn't connect to our server - give another try in a few minutes.",
    "Something went wrong and we can’t create your project",
  ]);
});

test("replaces a refused conversation with the one that another user has created", async () => {
  await client.control("POST faults", { path: "projects/*", status: 500, times: 2 });
  dispatch(begin("anna mia robo"));
  await hasEnded("anna mia robo");
  const mia = await client.signInElsewhere("mia");
  // If two conversations have the same members, the app uses the one with the lower id. This id is
  // higher than that of the refused conversation.
  const id = "ffffffff-0000-4000-8000-000000000000";
  await mia.call(`PUT projects/${id}`, {
    organizationId: acme,
    projectType: "group-chat",
    projectPeople: membersOf("anna mia robo"),
  });
  dispatch(begin("anna mia robo"));
  await hasEnded("anna mia robo");
  expect(conversationOf("anna mia robo")).toBe(id);
  expect(selectCreationStatus(state(), { projectId: id })).toBe("SUCCESS");
});

test.each([
  ["this conversation", "anna mia gus", "group-chat", "anna mia gus"],
  ["a conversation with one more member", "anna adam robo", "group-chat", "anna adam robo mia"],
  ["a space that the user can't see", "anna adam gus", "project", "mia"],
])(
  "opens the right conversation if its computed id already belongs to %s",
  async (_what, names, projectType, others) => {
    const id = getUuidFromCombinedIdsString(`conversation::${hashOf(names)}`);
    const mia = await client.signInElsewhere("mia");
    await mia.call(`PUT projects/${id}`, {
      organizationId: acme,
      projectType,
      isPrivate: true,
      projectPeople: membersOf(others),
    });
    // Let the search find nothing, as if Mia had created the project only after the search.
    const path = "projects/*/conversation";
    await client.control("POST faults", { path, status: 404, times: 1 });
    dispatch(begin(names));
    await hasEnded(names);
    const foundId = conversationOf(names);
    expect(foundId === id).toBe(names === others);
    expect(selectCreationStatus(state(), { projectId: foundId })).toBe("SUCCESS");
  },
);

test("creates a conversation with its computed id, even if the first requests get no response", async () => {
  const fault = { method: "PUT", path: "projects/*", times: 1 };
  await client.control("POST faults", { ...fault, drop: true });
  await client.control("POST faults", { ...fault, status: 503 });
  const names = "adam anna gus mia";
  dispatch(begin(names));
  await hasEnded(names);
  expect(conversationOf(names)).toBe(
    getUuidFromCombinedIdsString(`conversation::${hashOf(names)}`),
  );
});

test("hides a conversation with a single request, and keeps it hidden after a restart", async () => {
  const conversationId = hashOf("anna mia");
  const hide = projectsActions.onSetIsConversationVisible(conversationId, false);
  dispatch(hide, hide);
  const path = `organizations/${acme}/conversationByHash/${conversationId}/settings`;
  await until(async () => (await calls()).includes(`PUT ${path}`));
  expect(await calls()).toHaveLength(1);

  dispatch(projectsActions.onBatchConversationsVisibility(Table()));
  dispatch(projectsActions.onGetConversationSettings());
  const isVisible = () =>
    projectsSelectors.selectIsConversationVisible(state(), { conversationId });
  await until(() => isVisible() === false);
});

test("after a restart, lists a hidden conversation only if it has unread messages", async () => {
  const hidden = ["anna mia", "anna robo"].map(hashOf);
  dispatch(...hidden.map((id) => projectsActions.onSetIsConversationVisible(id, false)));
  client.actions.length = 0;
  dispatch(appActions.onReloadModels(false, true));
  await until(() => client.actions.includes("ExtensionsModel/onInit"));
  dispatch(projectsActions.onGetConversationSettings());
  const listed = () =>
    projectsSelectors
      .selectSortedConversationDescriptors(state())
      .map(({ conversationId }) => conversationId);
  await until(() => !listed().includes(hashOf("anna robo")));
  await until(() => listed().includes(hashOf("anna mia")));
  expect(listed()).not.toContain(hashOf("anna robo"));
});
