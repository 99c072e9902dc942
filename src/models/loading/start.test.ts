import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { messagesActions } from "@/models/chat/messages/actions";
import { deviceStorage } from "@/platform/deviceStorage";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { requestSelectors } from "@/store/requests/selectors";
import { idOf, PASSWORD } from "../../../service/scenarios";
import { clientForTestFile } from "../../../test/client";
import { sendRetrySignal } from "../../../test/platform/retrySignal";
import { until } from "../../../test/until";
import { viewDataActions } from "./actions";
import { projectViewRequestSelectors } from "./selectors";

const client = clientForTestFile();

const { state } = client;
const start = async () => {
  client.actions.length = 0;
  client.dispatch(appActions.onInit());
  await until(() => state().App.hasLoaded);
};
const signIn = (name: string) =>
  new Promise((done) => {
    const { authenticateWithCookie } = client.container.VendaroClient.restApiClient;
    authenticateWithCookie(`${name}@vendaro.test`, PASSWORD, done);
  });

test("deletes the id of the last workspace when the app starts without a session", async () => {
  await deviceStorage.setItem(CURRENT_ORGANIZATION_KEY, idOf("acme"));
  await start();
  expect(await deviceStorage.getItem(CURRENT_ORGANIZATION_KEY)).toBeNull();
  expect(await client.requests()).toMatchObject([{ path: "users/self", status: 401 }]);
  expect([state().App.hasError, client.alerts()]).toEqual([false, []]);
});

test("shows an alert and retries when the app gets no response at the start", async () => {
  await signIn("anna");
  await client.control("POST faults", { path: "users/self", drop: true, times: 1 });
  const nothing = { status: 200, body: { status: "ok", code: 200 } };
  const path = "users/self/initialData/*";
  await client.control("POST faults", { path, ...nothing, times: 1 });
  await start();
  expect(client.alerts()).toEqual([
    "We couldn't connect to our server - give another try in a few minutes.",
  ]);
  expect(state().UsersModel.currentUserId).toBeFalsy();

  await until(() => state().UsersModel.currentUserId === idOf("anna"));
  await until(() => client.alerts().length === 2);
  expect(state().OrganizationsModel.currentOrganizationId).toBeUndefined();

  client.actions.length = 0;
  sendRetrySignal();
  await until(() => client.actions.includes("ExtensionsModel/onInit"));
  expect(state().OrganizationsModel.currentOrganizationId).toBe(idOf("acme"));
});

test("retries a failed start as soon as another request succeeds", async () => {
  const path = "users/self";
  await client.control("POST faults", { path, drop: true, times: 2 });
  await client.control("DELETE requests");
  await start();
  const tries = async () => (await client.requests()).filter((request) => request.path === path);
  await until(async () => (await tries()).length === 2);
  const time = Date.now();
  client.dispatch(messagesActions.onFetchMessageBoard(idOf("Website"), 20, "project"));
  await until(() => client.actions.includes("UsersModel/onCreateUser"));
  expect(Date.now() - time).toBeLessThan(3000); // otherwise, the next attempt starts after 4 s
});

test("shows an alert when the workspace in the response has no id", async () => {
  const body = { status: "ok", code: 200, response: { currentOrganization: { name: "Larkspur" } } };
  const path = "users/self/initialData/*";
  await client.control("POST faults", { path, status: 200, body, times: 1 });
  client.takeAlerts();
  await start();
  await until(() => client.alerts().length > 0);
  expect(client.alerts()).toEqual(["Something went wrong and we couldn't fetch initial data."]);
});

test("the first usage event contains a session id", async () => {
  const find = async () => (await client.requests()).find(({ path }) => path === "usage/events");
  await until(find);
  expect((await find())?.body).toMatchObject({ events: [{ sessionId: expect.any(String) }] });
});

test("loads the current user, then the workspace, and then all other data", async () => {
  const steps = [
    "App/onInit",
    "UsersModel/onCreateUser",
    "UsersModel/currentUserId",
    "UsersModel/onSetIsUserOnline",
    "EntityModel/onInitActivityFeed",
    "EntityModel/onInitActivityFeedSuccess",
    "OrganizationsModel/onCreateOrganizationData",
    "OrganizationsModel/onSetCurrentOrganizationId",
    "OrganizationsModel/onSetCurrentUserInOrganizationId",
    "ProjectsModel/onCreateProjectData",
    "ProjectsModel/onCreateProjectPeopleIds",
    "ProjectsModel/onCreateProjectPeopleRole",
    "ProjectsModel/onGetFirstProjectSuccess",
    "App/onInitSuccess",
    "App/onSetDoUserWantToUseNotSupportedBrowser",
    "NotificationsModel/onUnmutePushNotifications",
    "App/onInitSuccess",
    "OrganizationsModel/onInit",
    "GuestsModel/onInit",
    "TagsModel/onInit",
    "NotificationsModel/onInit",
    "ExtensionsModel/onInit",
  ];
  await start();
  await until(() => client.actions.includes("ExtensionsModel/onInit"));
  // Ignore all other actions, because the order in which the domains send them varies.
  expect(client.actions.filter((type) => steps.includes(type))).toEqual(steps);
});

test("loads the names of users before the workspace", async () => {
  client.dispatch(onSignOutSuccess());
  const path = "users/self/initialData/*";
  await client.control("POST faults", { path, delayMs: 1000, times: 1 });
  client.dispatch(appActions.onInit());
  await until(() => state().UsersModel.usersData.get(idOf("mia"))?.firstName === "Mia");
  expect(state().OrganizationsModel.currentOrganizationId).toBeUndefined();
  await until(() => state().OrganizationsModel.currentOrganizationId);
});

test("shows changes by other users on a board that loaded at the second attempt", async () => {
  const open = viewDataActions.onFetchSpaceOrConversationViewData(idOf("Website"));
  const path = "_internal/projects/*/viewData";
  await client.control("POST faults", { path, status: 503, times: 1 });
  client.dispatch(open);
  await until(() => state().RequestModel.status.includes("FAILURE"));
  sendRetrySignal();
  await until(() => state().TasksModel.tasksData.size > 0);
  const [cardId = ""] = state().TasksModel.tasksData.keys();

  await client.control("DELETE requests");
  client.dispatch(open);
  const adam = await client.signInElsewhere("adam");
  await adam.call(`PATCH tasks/${cardId}`, { name: "Renamed elsewhere" });
  await until(() => state().TasksModel.tasksData.get(cardId)?.name === "Renamed elsewhere");
  expect(await client.requests()).not.toContainEqual(
    expect.objectContaining({ path: expect.stringContaining("viewData") }),
  );
});

test("does not fetch a board again after the service has refused it", async () => {
  const projectId = idOf("Mobile app");
  client.takeAlerts();
  const path = "_internal/projects/*/viewData";
  await client.control("POST faults", { path, drop: true, times: 1 });
  await client.control("POST faults", { path, status: 403, times: 1 });
  client.dispatch(viewDataActions.onFetchSpaceOrConversationViewData(projectId));
  await until(() => client.takeAlerts().length > 0);
  sendRetrySignal();
  await until(() =>
    projectViewRequestSelectors.selectProjectViewRequestIsRefused(state(), { projectId }),
  );
  expect(client.alerts()).toEqual([]);
});

test("sends each retry only once when the user has opened a failed board several times", async () => {
  const path = `_internal/projects/${idOf("Hiring")}/viewData`;
  await client.control("POST faults", { path, status: 500 });
  await client.control("DELETE requests");
  const countRequests = async () =>
    (await client.requests()).filter((request) => request.path === path).length;
  for (let visit = 1; visit <= 3; visit++) {
    client.dispatch(viewDataActions.onFetchSpaceOrConversationViewData(idOf("Hiring")));
    await until(async () => (await countRequests()) >= visit && client.isIdle());
  }
  await until(async () => (await countRequests()) > 3);
  await new Promise((done) => setTimeout(done, 1000)); // the next retry follows after 4 seconds
  expect(await countRequests()).toBe(4);
  await client.control("DELETE faults");
});

test("loads the lists of a space even if the request for its cards fails", async () => {
  const projectId = idOf("Mobile app");
  const request = { requestType: "getProjectListsAndTasks", objectId: projectId } as const;
  await client.control("POST faults", { path: "projects/*/tasks", status: 500 });
  client.dispatch(viewDataActions.onFetchProjectListsAndTasksData(projectId));
  await until(() => requestSelectors.selectRequestIsSuccess(state(), request));
  expect(state().ListsModel.listIdsOrderByProject.get(projectId)?.size).toBe(3);
  await client.control("DELETE faults");
});
