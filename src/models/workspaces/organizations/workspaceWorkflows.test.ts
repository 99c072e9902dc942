import { promiseOf } from "@/client/Callback";
import { guestsSelectors } from "@/models/accounts/guests/selectors";
import { tagsActions } from "@/models/cards/tags/actions";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { notificationsActions } from "@/models/notifications/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { clientForTestFile } from "../../../../test/client";
import { sendRetrySignal } from "../../../../test/platform/retrySignal";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { organizationsActions } from "./actions";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";
import { organizationsSelectors } from "./selectors";

const client = clientForTestFile();

const { hasEnded, state } = client;
const dispatch = (...actions: Parameters<typeof client.RootStore.dispatch>[0][]) =>
  actions.forEach((action) => client.dispatch(action));
const getCurrentWorkspaceId = () =>
  organizationsSelectors.selectCurrentOrganizationId(state()) ?? "";
const readStoredWorkspaceId = () =>
  promiseOf(client.container.localStorage.getItem, "currentOrganizationId");

/** Returns the writes for workspaces that the service has received. */
const getWorkspaceRequests = async () =>
  (await client.requests())
    .filter(({ method, path }) => method !== "GET" && path.startsWith("organizations/"))
    .map(({ method, path, body }) => [`${method} ${path}`, body]);

beforeAll(() => client.signIn("anna"));
beforeEach(async () => {
  client.actions.length = 0;
  await client.control("DELETE requests");
});

test("keeps the current workspace open when a new one can't be created", async () => {
  await client.control("POST faults", { path: "organizations/*/workspace", status: 500, times: 1 });
  dispatch(organizationsActions.onRegisterOrganization("Bakery"));
  await hasEnded("createWorkspace");
  expect([getCurrentWorkspaceId(), await readStoredWorkspaceId()]).toEqual([
    idOf("acme"),
    idOf("acme"),
  ]);
  expect(client.alerts()).toEqual(["Something went wrong and we can’t create new workspace"]);
  expect(client.actions).toContain("OrganizationsModel/onRegisterOrganizationFailure");
});

test("creates no second workspace when the user repeats a request that got no response", async () => {
  const fault = { path: "organizations/*/workspace", dropResponse: true, times: 1 };
  await client.control("POST faults", fault);
  for (const outcome of ["Failure", "Success"]) {
    dispatch(organizationsActions.onRegisterOrganization("Florist"));
    await until(() =>
      client.actions.includes(`OrganizationsModel/onRegisterOrganization${outcome}`),
    );
  }
  const made = [`PUT organizations/${getCurrentWorkspaceId()}/workspace`, { name: "Florist" }];
  expect(await getWorkspaceRequests()).toEqual([made, made]);
  client.takeAlerts();
});

test("creates only one workspace when the user taps twice", async () => {
  const steps = [
    "OrganizationsModel/onSetCurrentOrganizationId",
    "OrganizationsModel/onCreateUserInOrganizationData",
    "ProjectsModel/onCreateProjectData",
    "ProjectsModel/onUpdateProjectPeopleIds",
    "ProjectsModel/onUpdateProjectPeopleRole",
    "OrganizationsModel/onRegisterOrganizationSuccess",
    "OrganizationsModel/onInit",
  ];
  const create = organizationsActions.onRegisterOrganization("Bakery");
  dispatch(create, create);
  await until(() => client.actions.includes("OrganizationsModel/onInit"));
  const id = getCurrentWorkspaceId();
  expect(await getWorkspaceRequests()).toEqual([
    [`PUT organizations/${id}/workspace`, { name: "Bakery" }],
  ]);
  // Ignore later actions, because the feed reports the new workspaces again half a second later.
  expect(client.actions.filter((type) => steps.includes(type)).join()).toContain(steps.join());

  expect(await readStoredWorkspaceId()).toBe(id);
  expect(organizationsSelectors.selectCurrentOrganizationName(state())).toBe("Bakery");
  expect(organizationPeopleSelectors.selectIsCurrentUserCurrentOrganizationOwner(state())).toBe(
    true,
  );
  const space = projectsSelectors
    .selectProjectsData(state())
    .find(({ organizationId }) => organizationId === id);
  expect(projectsSelectors.selectProjectPeople(state(), { projectId: space?.id ?? "" })).toEqual([
    idOf("anna"),
  ]);
});

test("loads the users of the new workspace when the user switches workspaces", async () => {
  dispatch(organizationsActions.onSwitchOrganization(idOf("acme")));
  await until(() => client.actions.includes("App/onCleanModels"));
  await hasEnded("getOrganizationPeople", idOf("acme"));
  expect(await readStoredWorkspaceId()).toBe(idOf("acme"));
  expect(client.container.VendaroClient.userContext.getOrganizationId()).toBe(idOf("acme"));
  expect(organizationPeopleSelectors.selectCurrentOrganizationUserIds(state())).toEqual(
    ["anna", "adam", "mia", "gus", "igor", "robo"].map(idOf),
  );
  expect(organizationsSelectors.selectDeactivatedUserIds(state())).toEqual([idOf("igor")]);
  const place = { userId: idOf("gus"), projectId: idOf("Mobile app") };
  expect(guestsSelectors.selectGuestInProjectByUserIdAndProjectId(state(), place)).toBeDefined();
});

test("sends a new name and a new logo of a workspace in one request", async () => {
  const logo = { uri: "data:image/png,logo", type: "image/png", name: "logo.png", size: 4 };
  dispatch(
    organizationsActions.onUpdateWorkspaceName(idOf("acme"), "Acme & Co"),
    organizationsActions.onLogoUpload(logo),
  );
  expect(organizationsSelectors.selectCurrentOrganizationName(state())).toBe("Acme & Co");
  await hasEnded("updateOrganization", idOf("acme"));
  expect(await getWorkspaceRequests()).toEqual([
    [
      `PATCH organizations/${idOf("acme")}`,
      { name: "Acme & Co", logo: expect.stringMatching(/\?key=360x360_b\/[^/]+\.png$/) },
    ],
  ]);
});

test("lets only the owner archive a workspace", async () => {
  dispatch(organizationsActions.onFetchCurrentUserOrganizationRoles());
  await hasEnded("getUserOrganizationRoles", idOf("anna"));
  dispatch(
    organizationsActions.onSetOrganizationStatus(idOf("bolt"), "archived"),
    organizationsActions.onSetOrganizationStatus(idOf("acme"), "archived"),
  );
  await until(() => organizationsSelectors.selectCurrentOrganizationStatus(state()) === "archived");
  expect(client.alerts()).toEqual(["Only workspace owner can archive this workspace"]);
  expect(await getWorkspaceRequests()).toEqual([
    [`PATCH organizations/${idOf("acme")}`, { status: "archived" }],
  ]);
});

test("stops repeating a failed fetch when the user switches workspaces", async () => {
  const path = `organizations/${idOf("acme")}/tags`;
  await client.control("POST faults", { path, status: 503, times: 1 });
  dispatch(tagsActions.onInit());
  await hasEnded("getOrganizationTags", idOf("acme"));

  // Switch workspaces while the failed fetch is being repeated and an edit is still being sent.
  await client.control("POST faults", { path, delayMs: 300 });
  await client.control("POST faults", { path: "tags/*", delayMs: 200 });
  await client.control("POST faults", { path: "users/self/initialData/*", delayMs: 200 });
  dispatch(
    tagsActions.onUpdateTagName(idOf("bug"), "Bug"),
    organizationsActions.onSwitchOrganization(idOf("bolt")),
  );
  for (const step of ["App/onReloadModels", "App/onCleanModels"]) {
    await until(() => client.actions.includes(step));
    sendRetrySignal();
  }
  expect(await until(() => state().App.hasLoaded && client.isIdle())).toBe(true);
});

test("loads the notifications of two workspaces at the same time", async () => {
  const path = "users/self/*/notifications";
  await client.control("POST faults", { path, responseDelayMs: 800, times: 1 });
  dispatch(notificationsActions.onFetchNotifications());
  const nextId = getCurrentWorkspaceId() === idOf("acme") ? idOf("bolt") : idOf("acme");
  dispatch(organizationsActions.onSwitchOrganization(nextId, true, false));
  await until(() => getCurrentWorkspaceId() === nextId);
  dispatch(notificationsActions.onFetchNotifications());
  expect(await until(client.isIdle)).toBe(true);
});

test.each([
  ["leaves a workspace", appActions.onCleanModels()],
  ["signs out", onSignOutSuccess()],
])("clears cached results of selectors when the user %s", (_name, action) => {
  const selectAssignees = () => tasksDomainSelectors.selectTaskAssigneeIds(state(), { taskId: "" });
  const cached = selectAssignees();
  expect(selectAssignees()).toBe(cached);
  dispatch(action);
  expect(selectAssignees()).not.toBe(cached);
});
