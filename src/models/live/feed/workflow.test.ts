import { listsSelectors } from "@/models/cards/lists/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { viewDataActions } from "@/models/loading/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { deleteCookies } from "@/platform/http";
import { clientForTestFile } from "../../../../test/client";
import { sendRetrySignal } from "../../../../test/platform/retrySignal";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";

const client = clientForTestFile();
beforeAll(() => client.signIn("anna"));

const projectId = idOf("Website");

const sendEntityMessage = (
  entityType: string,
  entityId: string,
  body: object,
  operation = "UPDATE",
) => {
  const message = { type: "entity", entityType, operation, entityId, body };
  return client.control("POST feed", { action: "send", message });
};

test("dispatches feed messages in batches, except for those that trigger workflows", async () => {
  const [acme, mia] = [idOf("acme"), idOf("mia")];
  client.actions.length = 0;
  const ending = { type: "@@redux-saga/CHANNEL_END" };
  await client.control("POST feed", { action: "send", message: ending });
  await sendEntityMessage("project", projectId, { id: projectId, name: "Site" });
  await sendEntityMessage("project", projectId, {}, "MOVE"); // an unknown operation must not stop the feed
  await sendEntityMessage("organization", acme, { id: acme, name: "Acme" });
  await sendEntityMessage("userInOrganization", idOf("acme mia"), {
    userId: mia,
    organizationId: acme,
  });
  await sendEntityMessage("project", projectId, { id: projectId, name: "Shop window" });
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

test("removes a member if the feed reports the removal immediately after the addition", async () => {
  const userId = idOf("robo");
  const people = () => projectsSelectors.selectProjectPeople(client.state(), { projectId });
  client.actions.length = 0;
  await sendEntityMessage(
    "projectPerson",
    projectId,
    { projectId, userId, role: "member" },
    "INSERT",
  );
  await sendEntityMessage("projectPerson", projectId, { projectId, userId }, "DELETE");
  await until(() => client.actions.includes("ProjectsModel/onRemoveProjectPerson"));
  // Wait until all buffered changes have reached the store.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(client.actions).toContain("ProjectsModel/onAddProjectPerson");
  expect(people()).not.toContain(userId);
});

const waitForFeedEvent = (event: "closed" | "reconnected") =>
  new Promise<void>((done) => client.container.ActivityFeed.attachOnceListener(event, done));

async function disconnectFeed() {
  const closed = waitForFeedEvent("closed");
  await client.control("POST feed", { action: "drop" });
  await closed;
}

test("reconnects the feed and refetches open screens when the user returns to the app", async () => {
  await disconnectFeed();
  client.actions.length = 0;
  const reconnected = waitForFeedEvent("reconnected");
  sendRetrySignal();
  await reconnected;
  expect(client.actions).toContain("RequestModel/onSetDirtyRequests");
});

async function renameProject(name: string) {
  const adam = await client.signInElsewhere("adam");
  await adam.call(`PATCH projects/${projectId}`, { name });
  return () => projectsSelectors.selectProjectName(client.state(), { projectId }) === name;
}

test.each([
  ["a delayed response", 1500],
  ["buffered feed messages", 0],
])("after a reconnect, newer changes are not overwritten by %s", async (name, responseDelayMs) => {
  const path = `_internal/projects/${idOf("Hiring")}/viewData`;
  await client.control("POST faults", { path, responseDelayMs, times: 1 });
  client.dispatch(viewDataActions.onFetchSpaceOrConversationViewData(idOf("Hiring")));
  const isTold = await renameProject("Told");
  if (responseDelayMs) await until(isTold);
  await disconnectFeed();
  const reconnected = waitForFeedEvent("reconnected");
  const isNew = await renameProject(name);
  sendRetrySignal();
  await reconnected;
  client.dispatch(projectsActions.onFetchProject(projectId));
  await until(isNew);
  // Wait until all responses and feed messages have arrived.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(isNew()).toBe(true);
});

test("loads a board even if the feed disconnects repeatedly", async () => {
  const projectId = idOf("Mobile app");
  const path = `_internal/projects/${projectId}/viewData`;
  await client.control("POST faults", { path, responseDelayMs: 600 });
  client.dispatch(viewDataActions.onFetchSpaceOrConversationViewData(projectId));
  for (let loss = 0; loss < 4; loss++) {
    await disconnectFeed();
    const reconnected = waitForFeedEvent("reconnected");
    sendRetrySignal();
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
  // Without cookies, the service refuses the session, as it may also do while it restarts. So a
  // second signal must not sign the user out before a restart would be over.
  await deleteCookies();
  await disconnectFeed();
  sendRetrySignal();
  await pause(500);
  sendRetrySignal();
  await pause(3500);
  expect(isSignedIn()).toBe(true);

  type("Half a mess");
  sendRetrySignal();
  await pause(4000);
  expect(isSignedIn()).toBe(true);
  type("");
  await until(async () => {
    sendRetrySignal();
    await pause(500);
    return !isSignedIn();
  });
});
