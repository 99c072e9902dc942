import { promiseOf } from "@/client/Callback";
import type { AnyAction } from "@/store/actions";
import { modalsActions } from "@/store/modals/actions";
import { idOf, PASSWORD } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { createIdentityToken } from "../../../../test/identityToken";
import { sendRetrySignal } from "../../../../test/platform/retrySignal";
import { until } from "../../../../test/until";
import { currentUserActions } from "./actions";
import { currentUserSelectors } from "./selectors";

const client = clientForTestFile();

const { state } = client;
const isSignedIn = () => currentUserSelectors.isAuthenticated(state());

/** Dispatches an action, and waits for one of the actions in `ends`. */
async function dispatchAndWait(action: AnyAction, ...ends: readonly { readonly type: string }[]) {
  client.actions.length = 0;
  client.dispatch(action);
  await until(() => ends.some(({ type }) => client.actions.includes(type)));
}

const getActionTypes = (...domains: readonly string[]) =>
  client.actions.filter((type) => domains.includes(type.split("/")[0] ?? ""));

const signIn = (name: string, password = PASSWORD) =>
  dispatchAndWait(
    currentUserActions.onSignIn(`${name}@vendaro.test`, password),
    currentUserActions.onSignInSuccess,
    currentUserActions.onSignInFailure,
  );
const signOut = () =>
  dispatchAndWait(currentUserActions.onSignOut(), currentUserActions.onAuthenticationDeleteSuccess);

/** Returns the requests to these paths, in the order in which the service received them. */
const getRequests = async (...paths: readonly string[]) =>
  (await client.requests()).filter(({ path }) => paths.includes(path));

beforeEach(async () => {
  if (isSignedIn()) await signOut();
  await client.control("POST reset");
});

test("clears the user's data when the user signs out", async () => {
  await signIn("anna");
  expect(getActionTypes("CurrentUserModel", "App")).toEqual([
    "CurrentUserModel/onSignIn",
    "App/onInitSuccess",
    "App/onSetDoUserWantToUseNotSupportedBrowser",
    "App/onInitSuccess",
    "CurrentUserModel/onSignInSuccess",
  ]);
  const paths = ["authenticate/password", "users/self", "users/self/initialData/null"];
  expect((await getRequests(...paths)).map(({ path }) => path)).toEqual(paths);
  expect(currentUserSelectors.selectIsLoggingIn(state())).toBe(false);
  expect(state().OrganizationsModel.currentOrganizationId).toBe(idOf("acme"));

  client.dispatch(modalsActions.onOpenModal("MOBILE_IMAGE_VIEW_MODAL"));
  await signOut();
  expect(getActionTypes("CurrentUserModel", "EntityModel", "UsersModel")).toEqual([
    "CurrentUserModel/onSignOut",
    "CurrentUserModel/onSignOutSuccess",
    "CurrentUserModel/onAuthenticationDelete",
    "EntityModel/onCloseActivityFeed",
    "UsersModel/currentUserId",
    "CurrentUserModel/onAuthenticationDeleteSuccess",
  ]);
  expect(isSignedIn()).toBe(false);
  expect(state().ModalsModel.modalsData.isEmpty()).toBe(true);
});

test("turns off push messages before the session ends", async () => {
  const { PushNotificationsClient } = client.container;
  const getDeviceInfo = jest.spyOn(PushNotificationsClient, "getDeviceInfo");
  getDeviceInfo.mockResolvedValue({ deviceId: "phone", deviceType: "ios" });
  const device = "users/self/pushDevices/phone";
  const getSuccessfulRequests = async (...paths: readonly string[]) =>
    (await getRequests(...paths)).filter(({ status }) => status === 200);
  await signIn("anna");
  // The device is registered twice: by the start of the app, and by the sign-in.
  await until(async () => (await getSuccessfulRequests(device)).length === 2);

  await client.control("DELETE requests");
  await client.control("POST faults", { path: device, delayMs: 300 });
  client.dispatch(currentUserActions.onSignOut());
  await until(async () => (await getRequests(device)).length > 0);
  await signOut(); // wait for the end: the second `onSignOut` is ignored
  await until(async () => (await getSuccessfulRequests(device, "deauthenticate")).length === 2);
  expect(await getRequests(device, "deauthenticate")).toMatchObject([
    { method: "DELETE", path: device },
    { path: "deauthenticate" },
  ]);
  getDeviceInfo.mockRestore();
});

test("ignores a response that arrives after the user has signed out", async () => {
  const path = `organizations/${idOf("acme")}/people`;
  await client.control("POST faults", { path, delayMs: 50 });
  await client.control("POST faults", { path: "deauthenticate", delayMs: 200 });
  await signIn("anna");
  await signOut();
  await until(async () => (await getRequests(path)).some(({ status }) => status === 200));
  expect(state().UsersModel.usersData.size).toBe(0);
});

test.each([
  ["a wrong password", "anna", "wrong", "Your email and password didn't match. Please try again."],
  ["a deleted account", "dora", PASSWORD, "Your account has been deleted"],
])("shows an error when a user signs in with %s", async (_what, name, password, text) => {
  await signIn(name, password);
  expect(currentUserSelectors.onSignInActionResult(state())).toMatchObject({
    isOk: false,
    humanMessage: { text },
  });
  expect(currentUserSelectors.selectIsLoggingIn(state())).toBe(false);
});

test("reports a failed sign-in when the user's data can't be fetched", async () => {
  await client.control("POST faults", { path: "users/self", status: 503, times: 1 });
  await signIn("anna");
  expect(currentUserSelectors.onSignInActionResult(state())?.isOk).toBe(false);
  client.actions.length = 0;
  sendRetrySignal();
  await until(() => client.actions.includes("App/onInitSuccess"));
  expect(isSignedIn()).toBe(false);
});

test("keeps the next user signed in when the previous sign-out got no response", async () => {
  await signIn("anna");
  await client.control("POST faults", { path: "deauthenticate", delayMs: 200, times: 1 });
  await signOut();
  await signIn("mia");
  expect(await getRequests("deauthenticate", "authenticate/password")).toMatchObject([
    { path: "authenticate/password" },
    { path: "deauthenticate" },
    { path: "authenticate/password" },
  ]);
  expect(state().UsersModel.currentUserId).toBe(idOf("mia"));

  await client.control("POST faults", { path: "deauthenticate", drop: true, times: 1 });
  await signOut();
  await client.control("POST faults", { path: "deauthenticate", drop: true, times: 1 });
  await signIn("anna");
  expect(state().UsersModel.currentUserId).toBe(idOf("anna"));
});

const signUp = (password = "hush-hush") =>
  dispatchAndWait(
    currentUserActions.onSignUp("zoe@vendaro.test", password, "Zoe", "Marsh"),
    currentUserActions.onSignUpSuccess,
    currentUserActions.onSignUpFailure,
  );

test("signs up a new user without storing the password", async () => {
  const { localStorage } = client.container;
  await promiseOf(localStorage.setItem, "__utm_source", "poster");
  await signUp();
  expect(currentUserSelectors.onSignUpActionResult(state())?.isOk).toBe(true);
  expect(await promiseOf(localStorage.getItem, "__utm_source")).toBeNull();
  expect(JSON.stringify(state())).not.toContain("hush-hush");

  const events = async () => JSON.stringify(await getRequests("usage/events"));
  await until(async () => (await events()).includes("Member Signed Up"));
  expect(await events()).toContain('"utm_source":"poster"');

  await signOut();
  await signUp("hush");
  expect(currentUserSelectors.onSignUpActionResult(state())?.humanMessage.text).toBe(
    "This email is already registered",
  );
  // If a sign-up got no response, the user may repeat it with the same password to sign in.
  await signUp();
  expect(isSignedIn()).toBe(true);
});

test.each(["users/*", "authenticate/password"])(
  "completes a sign-up at the second attempt when the request to %s got no response",
  async (path) => {
    await client.control("POST faults", { path, dropResponse: true, times: 1 });
    await signUp();
    expect(isSignedIn()).toBe(false);
    await signUp();
    expect(isSignedIn()).toBe(true);
  },
);

describe("with a Google account", () => {
  const { onSignInWithGoogleAccount, onSignUpWithGoogleAccount } = currentUserActions;
  const { onSignInWithGoogleAccountSuccess, onSignInWithGoogleAccountFailure } = currentUserActions;
  const result = () => currentUserSelectors.onSignInWithGoogleAccountActionResult(state());

  test("reports that a Google user has no account, and then signs the user up", async () => {
    const idToken = createIdentityToken("zoe");
    await dispatchAndWait(onSignInWithGoogleAccount(idToken), onSignInWithGoogleAccountSuccess);
    expect(result()).toMatchObject({ code: "account_does_not_exists", data: { idToken } });

    const signUp = onSignUpWithGoogleAccount(idToken);
    await dispatchAndWait(signUp, currentUserActions.onSignUpWithGoogleAccountSuccess);
    expect(isSignedIn()).toBe(true);

    await signOut();
    await dispatchAndWait(signUp, onSignInWithGoogleAccountSuccess);
    expect(isSignedIn()).toBe(true);
  });

  test.each([
    ["is closed", { error: "sign_in_cancelled" }, ""],
    ["fails", new Error("DEVELOPER_ERROR"), "Something went wrong and you can't sign in."],
    ["returns no token", null, "Something went wrong and you can't sign in."],
  ])("ends the sign-in when the account picker %s", async (_how, failure, text) => {
    const picker = jest.spyOn(client.container.GoogleApiClient, "signIn");
    if (failure) picker.mockRejectedValueOnce(failure);
    else picker.mockResolvedValueOnce({ idToken: null } as never);
    await dispatchAndWait(onSignInWithGoogleAccount(), onSignInWithGoogleAccountFailure);
    expect(result()?.humanMessage.text.startsWith(text)).toBe(true);
    expect(!text).toBe(result()?.humanMessage.text === "");
    expect(currentUserSelectors.selectIsLoggingIn(state())).toBe(false);
  });
});

describe("with an Apple account", () => {
  const { onSignInWithAppleAccount, onSignInWithAppleAccountFailure } = currentUserActions;

  test("creates an account when a user signs in who has none yet", async () => {
    const signIn = onSignInWithAppleAccount(createIdentityToken("zoe"), "Zoe", "Marsh");
    await dispatchAndWait(signIn, currentUserActions.onSignUpWithAppleAccountSuccess);
    const [user] = state().UsersModel.usersData.values();
    expect(user).toMatchObject({ firstName: "Zoe", lastName: "Marsh" });
  });

  test("reports a failure when the service refuses both the sign-in and the sign-up", async () => {
    await client.control("POST faults", { path: "authenticate/apple", status: 403 });
    await dispatchAndWait(
      onSignInWithAppleAccount(createIdentityToken("anna")),
      onSignInWithAppleAccountFailure,
    );
    expect(await getRequests("authenticate/apple")).toHaveLength(2);

    await dispatchAndWait(onSignInWithAppleAccount(null), onSignInWithAppleAccountFailure);
    expect(currentUserSelectors.selectIsLoggingIn(state())).toBe(false);
  });
});

test("deletes an account, but not while the user owns a workspace with other members", async () => {
  await signIn("anna");
  client.dispatch(currentUserActions.onDeleteAccount());
  await until(() => client.alerts().length > 0);
  expect(client.alerts()).toEqual([
    "Please pass workspace ownership to someone else before deleting your account",
  ]);
  expect(isSignedIn()).toBe(true);

  await signOut();
  await signIn("mia");
  client.dispatch(currentUserActions.onDeleteAccount());
  await until(() => client.alerts().length > 0);
  expect(client.alerts()).toEqual(["Your account has been deleted."]);
  expect([isSignedIn(), state().UsersModel.usersData.size]).toEqual([false, 0]);
});
