import { listsSelectors } from "@/models/cards/lists/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { viewDataActions } from "@/models/loading/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { dropCookies } from "@/platform/http";
import { clientForFile } from "../../../../test/client";
import { wakeUp } from "../../../../test/platform/wakeUps";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const client = clientForFile();
beforeAll(() => client.signIn("anna"));

const projectId = idOf("Website");

const tell = (entityType: string, entityId: string, body: object, operation = "UPDATE") => {
  const message = { type: "entity", entityType, operation, entityId, body };
  return client.control("POST feed", { action: "send", message });
};

test("stores feed messages together and in order, but dispatches those for workflows immediately", async () => {
  const [acme, mia] = [idOf("acme"), idOf("mia")];
  client.actions.length = 0;
  const ending = { type: "@@redux-saga/CHANNEL_END" };
  await client.control("POST feed", { action: "send", message: ending });
  await tell("project", projectId, { id: projectId, name: "Site" });
  await tell("project", projectId, {}, "MOVE"); // an unknown operation must not stop the feed
  await tell("organization", acme, { id: acme, name: "Acme" });
  await tell("userInOrganization", idOf("acme mia"), { userId: mia, organizationId: acme });
  await tell("project", projectId, { id: projectId, name: "Shop window" });
  const nameOf = () => projectsSelectors.selectProjectName(client.state(), { projectId });
  await until(() => nameOf() === "Shop window");
  expect(client.actions).toEqual([
    "OrganizationsModel/onUpdateUserInOrganizationData",
    "OrganizationsModel/onUpdateUserInOrganizationDataSuccess",
    "ProjectsModel/onUpdateProjectData",
    "OrganizationsModel/onUpdateOrganizationData",
    "ProjectsModel/onUpdateProjectData",
  ]);
});

test("removes a member who was added immediately before", async () => {
  const userId = idOf("robo");
  const people = () => projectsSelectors.selectProjectPeople(client.state(), { projectId });
  client.actions.length = 0;
  await tell("projectPerson", projectId, { projectId, userId, role: "member" }, "INSERT");
  await tell("projectPerson", projectId, { projectId, userId }, "DELETE");
  await until(() => client.actions.includes("ProjectsModel/onRemoveProjectPerson"));
  // Wait until all buffered changes have reached the store.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(client.actions).toContain("ProjectsModel/onAddProjectPerson");
  expect(people()).not.toContain(userId);
});

const next = (event: "closed" | "reconnected") =>
  new Promise<void>((done) => client.container.ActivityFeed.attachOnceListener(event, done));

async function loseFeed() {
  const closed = next("closed");
  await client.control("POST feed", { action: "drop" });
  await closed;
}

test("reconnects the feed when the user returns to the app, and refetches open screens", async () => {
  await loseFeed();
  client.actions.length = 0;
  const reconnected = next("reconnected");
  wakeUp();
  await reconnected;
  expect(client.actions).toContain("RequestModel/onSetDirtyRequests");
});

async function rename(name: string) {
  const adam = await client.signInElsewhere("adam");
  await adam.call(`PATCH projects/${projectId}`, { name });
  return () => projectsSelectors.selectProjectName(client.state(), { projectId }) === name;
}

test.each([
  ["a delayed response", 1500],
  ["buffered feed messages", 0],
])("after a reconnect, newer changes are not overwritten by %s", async (name, answerDelayMs) => {
  const path = `_internal/projects/${idOf("Hiring")}/viewData`;
  await client.control("POST faults", { path, answerDelayMs, times: 1 });
  client.dispatch(viewDataActions.onFetchSpaceOrConversationViewData(idOf("Hiring")));
  const isTold = await rename("Told");
  if (answerDelayMs) await until(isTold);
  await loseFeed();
  const reconnected = next("reconnected");
  const isNew = await rename(name);
  wakeUp();
  await reconnected;
  client.dispatch(projectsActions.onFetchProject(projectId));
  await until(isNew);
  // Wait until all responses and feed messages have arrived.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(isNew()).toBe(true);
});

test("opens a board even if the feed disconnects repeatedly", async () => {
  const projectId = idOf("Mobile app");
  const path = `_internal/projects/${projectId}/viewData`;
  await client.control("POST faults", { path, answerDelayMs: 600 });
  client.dispatch(viewDataActions.onFetchSpaceOrConversationViewData(projectId));
  for (let loss = 0; loss < 4; loss++) {
    await loseFeed();
    const reconnected = next("reconnected");
    wakeUp();
    await reconnected;
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
  const listId = idOf("Mobile app Next");
  expect(listsSelectors.selectListName(client.state(), { listId })).toBe("Next");
  await client.control("DELETE faults");
});

test("signs the user out after the session has ended, but not during a service restart or while typing", async () => {
  const isSignedIn = () => !!client.state().UsersModel.currentUserId;
  const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  const type = (insert: string) =>
    client.dispatch(
      messagesActions.newMessageUpdated({ content: { ops: [{ insert }] } }, projectId, "anna"),
    );
  await dropCookies();
  await loseFeed();
  wakeUp();
  await pause(4000); // as long as a restart of the service
  expect(isSignedIn()).toBe(true);

  type("Half a mess");
  wakeUp();
  await pause(4000);
  expect(isSignedIn()).toBe(true);
  type("");
  await until(async () => {
    wakeUp();
    await pause(500);
    return !isSignedIn();
  });
});
