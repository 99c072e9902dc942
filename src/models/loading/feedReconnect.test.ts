import { AppEventType } from "@/client/appEnums";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { clientForTestFile } from "../../../test/client";
import { sendRetrySignal } from "../../../test/platform/retrySignal";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

const client = clientForTestFile();
const { state, dispatch } = client;

/** Fetches the spaces, as the side menu does at first and when the feed has reconnected. */
const fetchSpaces = () =>
  dispatch(
    projectsActions.onGetOrganizationProjects({
      isMember: true,
      projectType: ["project"],
      status: "exists",
    }),
  );

test("removes data that was deleted while the feed was disconnected", async () => {
  await client.signIn("mia");
  client.container.AppEventEmitter.on(AppEventType.APP_RECONNECTED, fetchSpaces);
  fetchSpaces();
  const ownSpaces = () =>
    projectsSelectors.selectAvailableVisibleSpaces(state()).map(({ name }) => name);
  const objectId = idOf("Website");
  const openChat = () =>
    dispatch(messagesActions.onFetchMessageBoardIfDidNotFetchAlready(objectId));
  const question = idOf("Great! Which one goes on the *front page*?");
  const isAsked = () =>
    messagesSelectors.selectObjectMessageIdsInOrder(state(), { objectId }).includes(question);
  openChat();
  await until(() => ownSpaces().includes("Mobile app") && isAsked());
  const adam = await client.signInElsewhere("adam");
  const mia = idOf("mia");
  const missNewsOf = async (...calls: readonly string[]) => {
    await client.control("POST feed", { action: "silence" });
    for (const call of calls) expect(await adam.call(call, {})).toMatchObject({ status: "ok" });
    await client.control("POST feed", { action: "resume" });
    client.container.AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
  };

  await missNewsOf(
    `DELETE projects/${idOf("Mobile app")}/people/${mia}`,
    `DELETE tags/${idOf("bug")}`,
    `DELETE messages/${question}`,
  );
  openChat();
  await until(() => !isAsked());
  await until(() => !ownSpaces().includes("Mobile app"));
  await until(() => !state().TagsModel.tagsData.has(idOf("bug")));
  expect(ownSpaces()).toEqual(["Website"]);

  await missNewsOf(`PATCH organizations/${idOf("acme")}/people/deactivate/${mia}`);
  const { selectCurrentUserStatusInCurrentOrganization } = organizationPeopleSelectors;
  await until(() => selectCurrentUserStatusInCurrentOrganization(state()) === "deleted");
});

test("lists a restored space that was archived while the feed was disconnected", async () => {
  jest.spyOn(Math, "random").mockReturnValue(0.1); // shortens random delays
  dispatch(currentUserActions.onSignOut());
  await until(() => !state().UsersModel.currentUserId);
  await client.signIn("anna");
  fetchSpaces();
  const space = idOf("Website");
  const isListed = () => projectsSelectors.selectAvailableVisibleSpacesIds(state()).includes(space);
  await until(isListed);
  const adam = await client.signInElsewhere("adam");
  await client.control("POST feed", { action: "silence" });
  await adam.call(`PATCH projects/${space}`, { status: "archived" });
  await client.control("POST feed", { action: "resume" });
  client.container.AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
  await until(() => !isListed());
  await adam.call(`PATCH projects/${space}`, { status: "exists" });
  await until(isListed);
  const roles = state().ProjectsModel.projectPeopleRole.get(space);
  expect(roles?.get(idOf("anna"))).toBe("manager");
});

/** Signs in a user while the service accepts feed connections, but sends no welcome message. */
async function signInWithoutFeed(name: string) {
  dispatch(currentUserActions.onSignOut());
  await until(() => !state().UsersModel.currentUserId);
  await client.control("POST feed", { action: "silence" });
  await client.signIn(name);
}

test("shows changes that were made before the feed was connected", async () => {
  await signInWithoutFeed("adam");
  const anna = await client.signInElsewhere("anna");
  const call = `PATCH tags/${idOf("copy")}`;
  expect(await anna.call(call, { name: "text" })).toMatchObject({ status: "ok" });
  await client.control("POST feed", { action: "resume" });
  await client.control("POST feed", { action: "send", message: { type: "welcome" } });
  await until(() => state().TagsModel.tagsData.get(idOf("copy"))?.name === "text");
});

test("fetches data again only once when the feed connects after several attempts", async () => {
  const next = (event: "started" | "closed") =>
    new Promise<void>((done) => client.container.ActivityFeed.attachOnceListener(event, done));
  await signInWithoutFeed("anna");
  const closed = next("closed");
  await client.control("POST feed", { action: "drop" });
  await closed;
  const started = next("started");
  sendRetrySignal();
  await started;
  await client.control("POST feed", { action: "resume" });
  await client.control("DELETE requests");
  sendRetrySignal();
  const fetches = async () =>
    (await client.requests()).filter(({ path }) => path === `organizations/${idOf("acme")}/tags`);
  await until(async () => (await fetches()).length > 0 && client.isIdle());
  expect(await fetches()).toHaveLength(1);
});
