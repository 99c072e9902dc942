import { promiseOf } from "@/client/Callback";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { listsActions } from "@/models/cards/lists/actions";
import { tagsActions } from "@/models/cards/tags/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationCenterType } from "@/models/notifications/notificationEnums";
import { deviceStorage } from "@/platform/deviceStorage";
import { onSignOutSuccess } from "@/store/app/actions";
import { PASSWORD } from "../../../service/scenarios";
import { clientForTestFile } from "../../../test/client";
import type { OtherUser } from "../../../test/otherUser";
import { sendRetrySignal } from "../../../test/platform/retrySignal";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";
import { editsActions } from "./actions";

const client = clientForTestFile();
let adam: OtherUser;

beforeAll(async () => {
  await client.signIn("anna");
  adam = await client.signInElsewhere("adam");
});

async function fetchTagNames() {
  const { response } = await adam.call(`GET organizations/${idOf("acme")}/tags`);
  const tags = response as { id: string; name: string }[];
  return ["bug", "copy"].map((tag) => tags.find(({ id }) => id === idOf(tag))?.name);
}

const offlineAlertText = "Your phone seems to be offline. We are trying to reconnect...";
const listCreationAlertText = "Something went wrong and we can’t create list";
const tagUpdateAlertText = "Something went wrong and we can’t update tag";

test.each([
  ["sign-in page of a public network", 200, "edit 200", offlineAlertText],
  ["403 page of a public network", 403, "edit 403", offlineAlertText],
  ["gateway error", 502, "edit 502", offlineAlertText],
  ["edit too large for a proxy", 413, "edit 502", tagUpdateAlertText],
])("retries a blocked edit unless it is too large: %s", async (_name, status, name, alert) => {
  const fault = { method: "PATCH", path: "tags/*", status, page: "<p>Sorry", times: 1 };
  await client.control("POST faults", fault);
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), `edit ${status}`));
  client.dispatch(tagsActions.onUpdateTagName(idOf("copy"), `after ${status}`));
  await until(async () => (await fetchTagNames())[1] === `after ${status}`);
  expect((await fetchTagNames())[0]).toBe(name);
  expect(client.takeAlerts()).toEqual([alert]);
});

test("retries an edit that a public network blocks during a session check", async () => {
  const fault = { method: "PATCH", status: 403, page: "<p>Sorry", delayMs: 500, times: 1 };
  await client.control("POST faults", fault);
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), "on its way"));
  client.dispatch(editsActions.onCheckSession());
  await until(async () => (await fetchTagNames())[0] === "on its way");
  expect(client.takeAlerts()).toEqual([offlineAlertText]);
});

test("sends the next edit after one that a firewall always blocks", async () => {
  const path = `tags/${idOf("bug")}`;
  await client.control("POST faults", { method: "PATCH", path, status: 403, page: "<p>Blocked" });
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), "<script>"));
  client.dispatch(tagsActions.onUpdateTagName(idOf("copy"), "after a firewall"));
  await until(async () => (await fetchTagNames())[1] === "after a firewall");
  expect(client.takeAlerts()).toEqual([offlineAlertText, tagUpdateAlertText]);
  await client.control("DELETE faults");
});

test("sends the next edit after one that always causes a server error", async () => {
  const path = `tags/${idOf("bug")}`;
  await client.control("POST faults", { path, status: 502, page: "<p>Bad gateway" });
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), "breaks the service"));
  client.dispatch(tagsActions.onUpdateTagName(idOf("copy"), "after a break"));
  await until(async () => {
    sendRetrySignal();
    return (await fetchTagNames())[1] === "after a break";
  });
  expect(client.takeAlerts()).toEqual([offlineAlertText, tagUpdateAlertText]);
  await client.control("DELETE faults");
});

const createConflictResponse = (message: string) => ({
  status: "error",
  code: 409,
  message,
  params: {},
});

test.each([
  ["the list exists already", "LIST_ALREADY_EXISTS", []],
  ["another list has its position", "LIST_WITH_ORDER_ALREADY_EXISTS", [listCreationAlertText]],
])("shows an error for a refused list unless it exists: %s", async (_case, message, alerts) => {
  const body = createConflictResponse(message);
  await client.control("POST faults", { method: "PUT", status: 409, body, times: 1 });
  client.dispatch(
    listsActions.onCreateList({ id: message, name: "List", projectId: idOf("Website") }),
  );
  await client.hasEnded("createList", message);
  expect(client.takeAlerts()).toEqual(alerts);
});

test("restores the old email address when a retry finds that the new one is already in use", async () => {
  const email = () => usersSelectors.selectCurrentUserEmail(client.state());
  await client.control("POST faults", {
    method: "PATCH",
    path: "users/self",
    drop: true,
    times: 1,
  });
  client.dispatch(usersActions.onUpdateUser({ email: "adam@vendaro.test" }, true));
  await until(() => email() === "adam@vendaro.test");
  await until(() => email() === "anna@vendaro.test");
  expect(client.takeAlerts()).not.toContain("Your email is changed");
});

const card = idOf("Dark theme");
async function fetchCardName() {
  const { response } = await adam.call(`GET _internal/tasks/${card}`);
  return (response as { task: { name: string } }).task.name;
}
const isSignedOut = () => !client.state().UsersModel.currentUserId;

test("sends unsent edits when the same user signs in again after the session has ended", async () => {
  const writeAsSessionEnds = async (name: string) => {
    await client.control("POST faults", { status: 401 });
    client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), name));
    await until(isSignedOut);
    await client.control("DELETE faults");
  };
  // A session check while the outbox is empty must not affect later writes.
  await client.control("DELETE requests");
  client.dispatch(editsActions.onCheckSession());
  await until(async () => (await client.requests()).some(({ status }) => status === 200));
  // This edit is still debounced when the session ends.
  client.dispatch(tasksActions.onTaskUpdate(card, { name: "Typed last" }));
  await writeAsSessionEnds("Anna's");
  await client.signIn("anna");
  await until(async () => (await fetchTagNames())[0] === "Anna's");
  await until(async () => (await fetchCardName()) === "Typed last");

  await writeAsSessionEnds("Not Mia's");
  await client.signIn("mia");
  client.dispatch(tagsActions.onUpdateTagName(idOf("copy"), "Mia's"));
  await until(async () => (await fetchTagNames())[1] === "Mia's");
  expect((await fetchTagNames())[0]).toBe("Anna's");
});

test("does not send a user's queued edits after another user has signed in in another tab", async () => {
  client.dispatch(tasksActions.onTaskUpdate(card, { name: "Mia's card" }));
  const { authenticateWithCookie } = client.container.VendaroClient.restApiClient;
  await promiseOf(authenticateWithCookie, "anna@vendaro.test", PASSWORD);
  await client.control("DELETE requests");
  client.dispatch(editsActions.onCheckSession());
  await until(isSignedOut);
  expect((await client.requests()).filter(({ method }) => method === "PATCH")).toEqual([]);
  await client.signIn("mia");
  await until(async () => (await fetchCardName()) === "Mia's card");
});

test("keeps the user signed in when the service refuses a single edit", async () => {
  // On a slow connection, the session is only confirmed after the write has been sent again.
  const fault = { method: "PATCH", path: "tags/*", status: 401, delayMs: 1000, times: 2 };
  await client.control("POST faults", fault);
  await client.control("POST faults", { path: "users/self", delayMs: 1500, times: 1 });
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), "refused"));
  client.dispatch(tagsActions.onUpdateTagName(idOf("copy"), "accepted"));
  await until(async () => (await fetchTagNames())[1] === "accepted");
  expect((await fetchTagNames())[0]).not.toBe("refused");
  expect(client.takeAlerts()).toEqual([tagUpdateAlertText]);
});

const readStoredWrites = () => deviceStorage.getItem("unsentWrites");
const createListFields = (name: string) => ({ id: idOf(name), name, projectId: idOf("Website") });

test("stores a change to a new list on the device until the service has accepted it", async () => {
  await client.control("POST faults", { method: "PATCH", path: "lists/*", drop: true });
  client.dispatch(listsActions.onCreateList(createListFields("Ideas")));
  client.dispatch(listsActions.onUpdateList(idOf("Ideas"), { name: "Better ideas" }));
  await until(async () =>
    (await client.requests()).some(
      ({ path, method }) => method === "PATCH" && path === `lists/${idOf("Ideas")}`,
    ),
  );
  expect(await readStoredWrites()).toContain("Better ideas");
  await client.control("DELETE faults");
  await until(async () => !(await readStoredWrites()));
});

test("does not store a request on the device if it only marks something as read", async () => {
  const chatId = idOf("anna mia");
  const messageId = await (await client.signInElsewhere("mia")).write("Hello", chatId);
  await client.control("POST faults", { path: "messages/*/*/messageRead", drop: true, times: 1 });
  client.dispatch(messagesActions.onUpdateMessageRead(chatId, messageId));
  client.dispatch(notificationsActions.onSetUnreadNotificationsDisplay(NotificationCenterType.ALL));
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), "kept"));
  await until(async () => (await readStoredWrites())?.includes("kept"));
  expect(await readStoredWrites()).not.toMatch(/messageRead|latestNotificationDisplays/);
  await until(async () => !(await readStoredWrites()));
});

test("deletes stored edits on sign-out, even after the session has ended", async () => {
  await client.control("POST faults", { status: 401 });
  client.dispatch(listsActions.onCreateList(createListFields("Secrets")));
  client.dispatch(currentUserActions.onSignOut());
  await until(async () => !(await readStoredWrites()));
  expect(client.state().UsersModel.currentUserId).toBeFalsy();
  await client.control("DELETE faults");
});

const signInWithStoredText = async (text: string) => {
  client.dispatch(onSignOutSuccess());
  await deviceStorage.setItem("unsentWrites", text);
  await client.signIn("anna");
  await until(async () => !(await readStoredWrites()));
};

test("retries a stored edit after a rate limit error", async () => {
  const { id, ...list } = createListFields("Written in a tunnel");
  const path = `lists/${id}`;
  const body = JSON.stringify({ ...list, order: 1 });
  const request = { method: "PUT", target: path, body, credentials: "include" };
  await client.control("POST faults", { method: "PUT", path, status: 429, times: 1 });
  await signInWithStoredText(JSON.stringify({ owner: idOf("anna"), requests: [request] }));
  const attempts = (await client.requests()).filter((one) => one.path === path);
  expect(attempts.map(({ status }) => status)).toEqual([429, 200]);
});

const discardedEditAlertText = "Something that you wrote offline could not be saved";

test("shows an alert when stored edits can't be read", async () => {
  client.takeAlerts();
  await signInWithStoredText('{ "owner": ');
  expect(client.takeAlerts()).toEqual([discardedEditAlertText]);
});

const createStoredRequest = (target: string, fields: object, expiresAt?: number) => ({
  method: "PATCH",
  target,
  body: JSON.stringify(fields),
  credentials: "include",
  expiresAt,
});
const signInWithStoredRequests = (...requests: readonly object[]) =>
  signInWithStoredText(JSON.stringify({ owner: idOf("anna"), requests }));

test("sends a stored edit at the next start unless it has expired", async () => {
  await signInWithStoredRequests(
    createStoredRequest(`tags/${idOf("bug")}`, { name: "too old" }, Date.now() - 1),
    createStoredRequest(`tags/${idOf("copy")}`, { name: "in time" }, Date.now() + 10_000),
  );
  const [bug, copy] = await fetchTagNames();
  expect(copy).toBe("in time");
  expect(bug).not.toBe("too old");
  expect(client.takeAlerts()).toEqual([discardedEditAlertText]);
});

test("appends an unsent card description to a newer one by another user", async () => {
  await client.control("POST faults", { path: `tasks/${card}`, method: "PATCH", drop: true });
  client.dispatch(tasksActions.onTaskUpdate(card, { description: "Mine" }, true));
  await until(async () => (await readStoredWrites())?.includes("Mine"));
  const text = (await readStoredWrites()) ?? "";
  await client.control("DELETE faults");
  await adam.call(`PATCH tasks/${card}`, { description: "Theirs" });
  await signInWithStoredText(text);
  const { response } = await adam.call(`GET _internal/tasks/${card}`);
  expect(response).toMatchObject({ task: { description: "Theirs\n\nMine" } });
});

async function signInHoursLater() {
  client.takeAlerts();
  const { now } = Date;
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now() + 7_200_000);
  await client.signIn("anna");
  await until(() => client.alerts().length > 0);
  clock.mockRestore();
}

test("discards an edit that expires while the user is signed out", async () => {
  await client.control("POST faults", { status: 401 });
  client.dispatch(tagsActions.onUpdateTagName(idOf("bug"), "hours ago"));
  await until(isSignedOut);
  await client.control("DELETE faults");
  await signInHoursLater();
  expect((await fetchTagNames())[0]).not.toBe("hours ago");
  expect(client.takeAlerts()).toEqual([discardedEditAlertText]);
});

test("discards an unsent deletion if its author signs in again hours after another user", async () => {
  const path = `projects/${idOf("Website")}/people/${idOf("mia")}`;
  const deletion = { method: "DELETE", target: path, credentials: "include" };
  const text = JSON.stringify({ owner: idOf("anna"), requests: [deletion] });
  client.dispatch(onSignOutSuccess());
  await deviceStorage.setItem("unsentWrites", text);
  await client.signIn("mia");
  await until(async () => !(await readStoredWrites()));
  client.dispatch(onSignOutSuccess());
  await client.control("DELETE requests");
  await signInHoursLater();
  expect((await client.requests()).filter((request) => request.path === path)).toEqual([]);
  expect(client.takeAlerts()).toEqual([discardedEditAlertText]);
});
