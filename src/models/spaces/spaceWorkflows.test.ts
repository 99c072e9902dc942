import { viewDataActions } from "@/models/loading/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { requestSelectors } from "@/store/requests/selectors";
import { clientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";
import { projectsActions } from "./projects/actions";
import { projectsSelectors } from "./selectors";

const client = clientForTestFile();

const { hasEnded, state } = client;
const dispatch = (...actions: Parameters<typeof client.RootStore.dispatch>[0][]) =>
  actions.forEach((action) => client.dispatch(action));
const getOwnSpaceNames = () =>
  projectsSelectors.selectAvailableVisibleSpaces(state()).map(({ name }) => name);
const getFirstNames = (userIds: readonly string[]) =>
  userIds.map((id) => state().UsersModel.usersData.get(id)?.firstName);
const getMemberNames = (space: string) =>
  getFirstNames(projectsSelectors.selectProjectPeople(state(), { projectId: idOf(space) }));
const getManagerNames = (space: string) => {
  const roles = projectsSelectors.selectProjectPeopleRole(state(), { projectId: idOf(space) });
  return getFirstNames([...roles.filter((role) => role === "manager").keys()]);
};

/** Returns the writes to spaces and workspaces that the service has received. */
const changes = async () =>
  (await client.requests())
    .filter(({ method, path }) => method !== "GET" && /^(projects|organizations)\//.test(path))
    .map(({ method, path, body }) => [`${method} ${path}`, body]);

beforeAll(() => client.signIn("anna"));
beforeEach(async () => {
  await client.control("DELETE requests");
  client.takeAlerts();
});

test("shows a new space immediately, and keeps it even if the service refuses it", async () => {
  const space = { id: idOf("Garden"), name: "Garden", color: "#57bec7", isPrivate: true };
  await client.control("POST faults", { path: "projects/*", status: 500, times: 1 });
  dispatch(projectsActions.onProjectCreate(space));
  expect(getOwnSpaceNames()).toContain("Garden");
  expect(getManagerNames("Garden")).toEqual(["Anna"]);

  await hasEnded("createProject", idOf("Garden"));
  const { id: projectId, ...fields } = space;
  const sent = {
    ...fields,
    organizationId: idOf("acme"),
    projectType: "project",
    status: "exists",
    projectPeople: [{ userId: idOf("anna"), role: "manager", projectId }],
  };
  expect(await changes()).toEqual([[`PUT projects/${projectId}`, sent]]);
  expect(getOwnSpaceNames()).toContain("Garden");
  expect(client.alerts()).toEqual(["Something went wrong and we can’t create your project"]);
});

test("lists the spaces that the user has joined, and those that the user can join", async () => {
  const adam = await client.signInElsewhere("adam");
  const space = { organizationId: idOf("acme"), projectType: "project", projectPeople: [] };
  await adam.call(`PUT projects/${idOf("Kitchen")}`, { ...space, name: "Kitchen" });
  dispatch(
    projectsActions.onGetOrganizationProjects({ isMember: false, status: "exists" }, false),
    projectsActions.onGetOrganizationProjects({ isMember: true, status: "exists" }),
  );
  await until(() => getOwnSpaceNames().includes("Hiring"));
  const toJoin = () =>
    projectsSelectors.selectAvailableInvisibleSpaces(state()).map(({ name }) => name);
  await until(() => toJoin().includes("Kitchen"));
  expect(getOwnSpaceNames()).toEqual(["Website", "Garden", "Mobile app", "Hiring"]);

  dispatch(projectsActions.onMemberAdd(idOf("Kitchen"), idOf("anna"), "member"));
  expect(toJoin()).toEqual(["Kitchen"]);
  await until(() => getOwnSpaceNames().includes("Kitchen"));
});

test("adding the manager of a space as a member does not change the manager's role", async () => {
  dispatch(projectsActions.onMemberAdd(idOf("Mobile app"), idOf("adam"), "member"));
  await hasEnded("addUserToProjectPeople", idOf("Mobile app"));
  expect(getManagerNames("Mobile app")).toEqual(["Adam"]);
  expect(await changes()).toEqual([]);
});

test("sends several edits of a space in one request", async () => {
  const id = idOf("Website");
  dispatch(
    projectsActions.onNameUpdate(id, "Shop"),
    projectsActions.onDescriptionUpdate(id, "All that we sell"),
  );
  expect(getOwnSpaceNames()).toContain("Shop");
  const dates = { startDate: 1, dueDate: null };
  dispatch(projectsActions.onProjectUpdate(id, { color: "#f8c233", ...dates }, true));
  await hasEnded("updateProject", idOf("Website"));
  const edits = { name: "Shop", description: "All that we sell", color: "#f8c233", ...dates };
  expect(await changes()).toEqual([[`PATCH projects/${id}`, edits]]);
});

test("adds several members to a space, and replaces its manager", async () => {
  dispatch(projectsActions.onGetOrganizationProjectsPeople());
  await until(() => getMemberNames("Hiring").includes("Adam"));
  const id = idOf("Hiring");
  dispatch(projectsActions.onAddUsersToProject(id, ["mia", "adam", "robo"].map(idOf)));
  await until(() => getMemberNames("Hiring").length === 4);
  expect(getManagerNames("Hiring")).toEqual(["Anna"]);

  dispatch(projectsActions.onMemberUpdate(id, idOf("mia"), "manager"));
  await hasEnded("updateProjectPeopleRole", idOf("Hiring"));
  expect(getManagerNames("Hiring")).toEqual(["Mia"]);

  dispatch(projectsActions.onMemberRemove(id, idOf("anna")));
  expect(getOwnSpaceNames()).not.toContain("Hiring");
});

test("after missed updates, fetching the spaces again shows what other users have changed", async () => {
  const projectId = idOf("Mobile app");
  const adam = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "silence" });
  await adam.call(`PATCH projects/${projectId}`, { color: "#123456" });
  await client.control("POST feed", { action: "resume" });
  dispatch(projectsActions.onGetOrganizationProjects({ isMember: true, status: "exists" }));
  const color = () => projectsSelectors.selectProjectColor(state(), { projectId });
  expect(await until(() => color() === "#123456")).toBe(true);
});

test("a user who stops following a space no longer follows its cards", async () => {
  const projectId = idOf("Website");
  const followersOf = (card: string) =>
    getFirstNames(state().TasksModel.taskFollowerIds.get(idOf(card)) ?? []);
  const card = "Plan the launch party";
  dispatch(viewDataActions.onFetchProjectViewData(projectId));
  await until(() => followersOf(card).includes("Anna"));
  dispatch(projectsActions.onFollowerRemove(projectId, idOf("anna")));
  expect(followersOf(card)).toEqual(["Adam", "Mia"]);
  expect(projectsSelectors.selectIsCurrentUserProjectFollower(state(), { projectId })).toBe(false);
});

test("removes the guests of a space before it is archived", async () => {
  const [id, gus] = [idOf("Mobile app"), idOf("gus")];
  dispatch(projectsActions.onStatusUpdate(id, "archived", true));
  await hasEnded("updateProject", idOf("Mobile app"));
  expect(await changes()).toEqual([
    [`DELETE organizations/${idOf("acme")}/people/${gus}/deleteGuestFromAllSpaces`, {}],
    [`PATCH projects/${id}`, { status: "archived" }],
  ]);
  expect(client.alerts()).toEqual(["You've successfully archived Space Mobile app"]);
  await until(() => !getMemberNames("Mobile app").includes("Gus"));
});

const switchWorkspace = async (workspace: string) => {
  dispatch(organizationsActions.onSwitchOrganization(idOf(workspace)));
  await until(() => state().App.hasLoaded && client.isIdle());
};

test("sends the pending edits of a space before the app switches to another workspace", async () => {
  const id = idOf("Website");
  dispatch(projectsActions.onNameUpdate(id, "Market"));
  await switchWorkspace("bolt");
  expect(await changes()).toEqual([[`PATCH projects/${id}`, { name: "Market" }]]);
  expect(client.alerts()).toEqual([]);
});

test("a guest who is removed from one space remains a member of other spaces that are not loaded", async () => {
  const [id, gus] = [idOf("Website"), idOf("gus")];
  const anna = await client.signInElsewhere("anna");
  for (const space of ["Website", "Kitchen"]) {
    await anna.call(`PUT projects/${idOf(space)}/people/${gus}`, { role: "member" });
  }
  await switchWorkspace("acme");
  await client.control("DELETE requests");
  dispatch(projectsActions.onFetchProject(id, { metadata: ["projectPeople"] }));
  await until(() => getMemberNames("Website").includes("Gus"));
  dispatch(projectsActions.onMemberRemove(id, gus));
  await hasEnded("removeProjectPeopleRole", idOf("Website"));
  expect(await changes()).toEqual([[`DELETE projects/${id}/people/${gus}`, {}]]);
});

describe("permissions of a guest", () => {
  const id = idOf("Website");
  beforeAll(() => client.signIn("gus"));

  test.each([
    ["create a space", projectsActions.onProjectCreate({ id, name: "Mine" }), "createProject"],
    [
      "edit this space",
      projectsActions.onProjectUpdate(id, { name: "Mine" }, true),
      "updateProject",
    ],
    [
      "change member role in this space",
      projectsActions.onMemberUpdate(id, idOf("gus"), "owner"),
      "updateProjectPeopleRole",
    ],
    [
      "add member to this space",
      projectsActions.onMemberAdd(id, idOf("robo"), "member"),
      "addUserToProjectPeople",
    ],
    [
      "remove member from this space",
      projectsActions.onMemberRemove(id, idOf("mia")),
      "removeProjectPeopleRole",
    ],
  ] as const)("a guest may not %s", async (what, action, requestType) => {
    const before = state().ProjectsModel;
    dispatch(action);
    expect(client.alerts()).toEqual([`You don't have permission to ${what}!`]);
    const request = { requestType, objectId: id };
    expect(requestSelectors.selectIsRequestFinished(state(), request)).toBe(false);
    expect(state().ProjectsModel).toBe(before);
    expect(await changes()).toEqual([]);
  });
});
