import { Map as Table } from "immutable";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCreationStatus } from "@/models/spaces/projects/creationSelectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { appActions } from "@/store/app/actions";
import { generateConversationId, getUuidFromCombinedIdsString } from "@/store/ids";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const client = clientForTestFile();

const acme = idOf("acme");
const { state } = client;
const dispatch = (...actions: Parameters<typeof client.RootStore.dispatch>[0][]) =>
  actions.forEach((action) => client.dispatch(action));

const getUserIds = (names: string) => names.split(" ").map(idOf);
const createMembers = (names: string) =>
  getUserIds(names).map((userId) => ({ userId, role: "member" }));
const getConversationId = (names: string) => generateConversationId(getUserIds(names), acme);
const createConversationAction = (names: string) =>
  projectsActions.onCreateConversationIfDoesNotExist(getUserIds(names));
const findProjectId = (names: string) =>
  projectsSelectors.selectConversationId(state(), { people: getUserIds(names) });
const waitForConversation = async (names: string) => {
  await client.hasEnded("createConversationIfDoesNotExist", getConversationId(names));
  await until(client.isIdle);
};
const getRequests = async () =>
  (await client.requests())
    .map(({ method, path }) => `${method} ${path}`)
    .filter((call) => call !== "POST usage/events");
const SEARCH_REQUEST = `GET projects/${acme}/conversation`;

beforeAll(() => client.signIn("anna"));
beforeEach(async () => {
  client.takeAlerts();
  await client.control("DELETE requests");
});

test("uses the existing conversation of the given users, or creates one", async () => {
  dispatch(
    createConversationAction("anna mia adam"),
    createConversationAction("anna robo"),
    createConversationAction("robo anna"),
  );
  await waitForConversation("anna mia adam");
  await waitForConversation("anna robo");
  expect(findProjectId("adam anna mia")).toBe(idOf("anna adam mia"));
  const id = findProjectId("anna robo");
  expect(await getRequests()).toEqual([
    SEARCH_REQUEST,
    SEARCH_REQUEST,
    `PUT projects/${id}`,
    SEARCH_REQUEST,
  ]);
  expect(
    projectsSelectors.selectProjectIdByConversationId(state(), {
      conversationId: getConversationId("anna robo"),
    }),
  ).toBe(id);

  dispatch(createConversationAction("anna robo"));
  expect(await getRequests()).toHaveLength(4);
});

test("tries again to find or create a conversation after a failed attempt", async () => {
  const fail = (path: string, fault: object) =>
    client.control("POST faults", { path, times: 1, ...fault });
  await fail("projects/*/conversation", { drop: true });
  dispatch(createConversationAction("anna"));
  await waitForConversation("anna");
  expect(findProjectId("anna")).toBeNull(); // creates no conversation, because the service may already have one

  await fail("projects/*", { status: 500, times: 2 });
  const refusedId = await until(() => findProjectId("anna"));
  await until(client.isIdle);
  dispatch(createConversationAction("anna"));
  await waitForConversation("anna");
  const id = findProjectId("anna");
  expect(await getRequests()).toEqual([
    SEARCH_REQUEST,
    SEARCH_REQUEST,
    `PUT projects/${id}`,
    SEARCH_REQUEST,
    `PUT projects/${refusedId}`,
    SEARCH_REQUEST,
    `PUT projects/${id}`,
    SEARCH_REQUEST,
  ]);
  expect(client.alerts()).toEqual([
    "We couldn't connect to our server - give another try in a few minutes.",
    "Something went wrong and we can’t create your project",
  ]);
});

test("replaces a conversation that the service refused with the one that another user has created", async () => {
  await client.control("POST faults", { path: "projects/*", status: 500, times: 2 });
  dispatch(createConversationAction("anna mia robo"));
  await waitForConversation("anna mia robo");
  const mia = await client.signInElsewhere("mia");
  // If two conversations have the same members, the app uses the one with the lower id. This id is
  // very high, so the app uses this conversation only after it has deleted the refused one.
  const id = "ffffffff-0000-4000-8000-000000000000";
  await mia.call(`PUT projects/${id}`, {
    organizationId: acme,
    projectType: "group-chat",
    projectPeople: createMembers("anna mia robo"),
  });
  dispatch(createConversationAction("anna mia robo"));
  await waitForConversation("anna mia robo");
  expect(findProjectId("anna mia robo")).toBe(id);
  expect(selectCreationStatus(state(), { projectId: id })).toBe("SUCCESS");
});

test.each([
  ["the same conversation from another user", "anna mia gus", "group-chat", "anna mia gus"],
  ["a conversation with one more member", "anna adam robo", "group-chat", "anna adam robo mia"],
  ["a space that the user can't see", "anna adam gus", "project", "mia"],
])(
  "opens a conversation with exactly the given members, even if its usual id is already used by %s",
  async (_what, names, projectType, others) => {
    const id = getUuidFromCombinedIdsString(`conversation::${getConversationId(names)}`);
    const mia = await client.signInElsewhere("mia");
    await mia.call(`PUT projects/${id}`, {
      organizationId: acme,
      projectType,
      isPrivate: true,
      projectPeople: createMembers(others),
    });
    // Let the search find nothing, as if Mia had created the project only after the search.
    const path = "projects/*/conversation";
    await client.control("POST faults", { path, status: 404, times: 1 });
    dispatch(createConversationAction(names));
    await waitForConversation(names);
    const foundId = findProjectId(names);
    expect(foundId === id).toBe(names === others);
    expect(selectCreationStatus(state(), { projectId: foundId })).toBe("SUCCESS");
  },
);

test("creates a conversation with its computed id, even if the first requests get no response", async () => {
  const fault = { method: "PUT", path: "projects/*", times: 1 };
  await client.control("POST faults", { ...fault, drop: true });
  await client.control("POST faults", { ...fault, status: 503 });
  const names = "adam anna gus mia";
  dispatch(createConversationAction(names));
  await waitForConversation(names);
  expect(findProjectId(names)).toBe(
    getUuidFromCombinedIdsString(`conversation::${getConversationId(names)}`),
  );
});

test("a conversation that the user has hidden stays hidden after a restart", async () => {
  const conversationId = getConversationId("anna mia");
  const hide = projectsActions.onSetIsConversationVisible(conversationId, false);
  dispatch(hide, hide);
  const path = `organizations/${acme}/conversationByHash/${conversationId}/settings`;
  await until(async () => (await getRequests()).includes(`PUT ${path}`));
  expect(await getRequests()).toHaveLength(1);

  dispatch(projectsActions.onBatchConversationsVisibility(Table()));
  dispatch(projectsActions.onGetConversationSettings());
  const isVisible = () =>
    projectsSelectors.selectIsConversationVisible(state(), { conversationId });
  await until(() => isVisible() === false);
});

test("after a restart, lists a hidden conversation only if it has unread messages", async () => {
  const hidden = ["anna mia", "anna robo"].map(getConversationId);
  dispatch(...hidden.map((id) => projectsActions.onSetIsConversationVisible(id, false)));
  client.actions.length = 0;
  dispatch(appActions.onReloadModels(false, true));
  await until(() => client.actions.includes("ExtensionsModel/onInit"));
  dispatch(projectsActions.onGetConversationSettings());
  const listed = () =>
    projectsSelectors
      .selectSortedConversationDescriptors(state())
      .map(({ conversationId }) => conversationId);
  await until(() => !listed().includes(getConversationId("anna robo")));
  await until(() => listed().includes(getConversationId("anna mia")));
  expect(listed()).not.toContain(getConversationId("anna robo"));
});
