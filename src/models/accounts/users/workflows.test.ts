import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { idOf, PASSWORD } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { usersActions } from "./actions";

const client = clientForTestFile();

const anna = idOf("anna");
const { state } = client;

/** Returns the profile changes that the app has sent. */
const getProfileRequests = async () =>
  (await client.requests())
    .filter(({ method, path }) => method !== "GET" && path.startsWith("users/self"))
    .map(({ method, body }) => ({ method, ...Object(body) }) as object);

const hasSaveEnded = () =>
  ["SUCCESS", "FAILURE"].includes(state().RequestModel.status.get("updateCurrentUser") ?? "");

beforeAll(async () => {
  client.dispatch(currentUserActions.onSignIn("anna@vendaro.test", PASSWORD));
  await until(() => client.actions.includes("CurrentUserModel/onSignInSuccess"));
});
/** Whether all edits have ended. Before that, they would hide the changes of the next test. */
const haveEditsEnded = () => state().EditsModel.edits.length === 0;

beforeEach(async () => {
  await until(haveEditsEnded);
  await client.control("DELETE requests");
  client.actions.length = 0;
});

test("sends several changes of the profile in one request", async () => {
  const { dispatch } = client.RootStore;
  dispatch(usersActions.onFirstNameUpdate(anna, "Ann"));
  dispatch(usersActions.onLastNameUpdate(anna, "Lee"));
  expect(hasSaveEnded()).toBe(false);
  dispatch(usersActions.onUpdateUser(null, true));
  await until(hasSaveEnded);
  expect(await getProfileRequests()).toEqual([
    {
      method: "PATCH",
      firstName: "Ann",
      lastName: "Lee",
      avatarUrl: null,
      nickname: "anna",
      email: "anna@vendaro.test",
      locale: "en",
    },
  ]);
});

test("shows an alert after a new email address is saved, except when a profile screen saves it", async () => {
  const { dispatch } = client.RootStore;
  dispatch(usersActions.onUpdateUser({ email: "mia@vendaro.test" }, true));
  await until(() => client.actions.includes("UsersModel/onUpdateUserFailure"));
  expect(client.alerts()).toEqual(["Something went wrong and we can’t update your profile"]);

  dispatch(usersActions.onUpdateUser({ email: "ann@vendaro.test" }, true));
  await until(() => client.takeAlerts().includes("Your email is changed"));

  dispatch(usersActions.onEmailUpdate(anna, "anna@vendaro.test"));
  dispatch(usersActions.onUpdateUser(null, true));
  await until(haveEditsEnded);
  expect(client.takeAlerts()).toEqual([]);
});

test("reverts an email address that the service refuses", async () => {
  const { dispatch } = client;
  const email = state().UsersModel.usersData.get(anna)?.email;
  dispatch(usersActions.onEmailUpdate(anna, "mia@vendaro.test"));
  dispatch(usersActions.onUpdateUser(null, true));
  await until(() => state().UsersModel.usersData.get(anna)?.email === email);

  await client.control("POST faults", { path: "users/self", responseDelayMs: 100, times: 1 });
  dispatch(usersActions.onFirstNameUpdate(anna, "Anna"));
  dispatch(usersActions.onUpdateUser(null, true));
  dispatch(usersActions.onNicknameUpdate(anna, "nan"));
  dispatch(usersActions.onUpdateUser(null, true));
  await until(hasSaveEnded);
  const saved = { firstName: "Anna", nickname: "nan", email };
  expect((await getProfileRequests()).at(-1)).toMatchObject(saved);
  expect(state().UsersModel.usersData.get(anna)).toMatchObject(saved);
});

test("uploads an avatar, and removes it again", async () => {
  const file = { uri: "data:image/png;base64,AAAA", type: "image/png", name: "me.png", size: 3 };
  client.dispatch(usersActions.onAvatarUpload({ ...file, type: "application/pdf" }));
  await until(() => client.alerts().includes("Error while uploading avatar"));
  client.dispatch(usersActions.onAvatarUpload(file));
  await until(async () => (await getProfileRequests()).length > 0);
  expect(await getProfileRequests()).toMatchObject([
    { avatarUrl: expect.stringMatching(/\/files\?key=360x360_b\/.+\.png$/) },
  ]);

  const getAvatarUrl = () => state().UsersModel.usersData.get(anna)?.avatarUrl;
  const uploaded = getAvatarUrl();
  await until(haveEditsEnded);
  await client.control("POST faults", { path: "users/self/deleteAvatar", status: 403, times: 1 });
  client.dispatch(usersActions.onAvatarUpdate(anna, null));
  expect(getAvatarUrl()).toBe(null);
  await until(() => getAvatarUrl() === uploaded);

  await client.control("DELETE requests");
  client.dispatch(usersActions.onAvatarUpdate(anna, null));
  await until(async () => (await getProfileRequests()).length === 2);
  expect(await getProfileRequests()).toMatchObject([{ method: "DELETE" }, { avatarUrl: null }]);
});
