import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { appActions } from "@/store/app/actions";
import { PASSWORD } from "../../../service/scenarios";
import { clientForTestFile } from "../../../test/client";
import { sendRetrySignal } from "../../../test/platform/retrySignal";
import { until } from "../../../test/until";

const client = clientForTestFile();

const { state } = client;
const signIn = () => client.dispatch(currentUserActions.onSignIn("anna@vendaro.test", PASSWORD));
const signOut = async () => {
  client.dispatch(currentUserActions.onSignOut());
  await until(() => client.actions.includes("CurrentUserModel/onAuthenticationDeleteSuccess"));
  client.actions.length = 0;
};

/** Returns how many requests to this path have got a response. */
const countResponses = async (path: string) => {
  const requests = await client.requests();
  return requests.filter((request) => request.path === path && request.status).length;
};

test("does not retry a failed start while the user signs in", async () => {
  await client.control("POST faults", { path: "users/self", drop: true, times: 1 });
  client.dispatch(appActions.onInit());
  await until(() => state().App.hasLoaded);

  await client.control("DELETE requests");
  await client.control("POST faults", { path: "authenticate/password", delayMs: 100 });
  signIn();
  sendRetrySignal();
  await until(() => client.actions.includes("CurrentUserModel/onSignInSuccess"));
  expect(await countResponses("users/self")).toBe(1);
  await signOut();
});

test("does not open the workspace when the user signs out during the start", async () => {
  const path = "users/self/initialData/null";
  await client.control("DELETE requests");
  await client.control("POST faults", { path, delayMs: 500 });
  signIn();
  await until(() => state().UsersModel.currentUserId);
  await signOut();
  expect(await countResponses(path)).toBe(0);
  await until(() => countResponses(path));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(client.actions).toEqual([]);
});
