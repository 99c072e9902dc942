import { usersSelectors } from "@/models/accounts/users/selectors";
import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { userAppsActions } from "./actions";
import { userAppsSelectors } from "./webSelectors";

const client = webClientForTestFile();
const { state, dispatch, hasEnded } = client;
const getAppIds = () => userAppsSelectors.selectCurrentUserAppIds(state());
const people = (appId: string) => userAppsSelectors.selectAppUserIds(state(), { appId });

beforeAll(() => client.signIn("anna"));

async function createApps(...names: readonly string[]) {
  const known = getAppIds().length;
  for (const name of names) {
    dispatch(userAppsActions.onCreateUserApp({ name, redirectUris: [] }));
  }
  await until(() => getAppIds().length === known + names.length);
}

test("keeps the new secret of an app when an older response arrives", async () => {
  await createApps("Calendar", "Reports");
  // Wait for the feed messages about new apps. Their old secrets would overwrite the new secret.
  const isAppMessage = (type: string) => type === "UserAppsModel/onCreateUserInApp";
  await until(() => client.actions.filter(isAppMessage).length === 2);
  const [appId = "", otherId = ""] = getAppIds();
  const clientId = userAppsSelectors.selectOAuthClientIdByAppId(state(), { appId }) ?? "";
  const secret = () => state().OAuthModel.clientsData.get(clientId)?.clientSecret;
  const before = secret();
  await client.control("POST faults", { path: "apps", responseDelayMs: 300, times: 1 });
  dispatch(userAppsActions.onFetchUserApps());
  await until(async () => (await client.requests()).some(({ path }) => path === "apps"));
  dispatch(userAppsActions.onRegenerateClientSecret(clientId));
  await hasEnded("regenerateOauthClientSecret", clientId);
  await hasEnded("getUserApps", idOf("anna"));
  // The response to the earlier fetch contains the old secret, which must not replace the new one.
  expect(secret()).not.toBe(before);
  expect(JSON.stringify(state().RequestModel)).not.toContain(secret());

  dispatch(userAppsActions.onDeleteUserApp(appId));
  await hasEnded("deleteUserApp", appId);
  expect(getAppIds()).toEqual([otherId]);
  expect(people(appId)).toEqual([]);
});

test("uploads only the last image that the user chose for each app", async () => {
  await createApps("Notes");
  await client.control("DELETE requests");
  const [appId = "", otherId = ""] = getAppIds();
  const file = { uri: "data:image/png;base64,AAAA", type: "image/png", name: "a.png", size: 3 };
  const picture = (id: string) => {
    const clientId = userAppsSelectors.selectOAuthClientIdByAppId(state(), { appId: id });
    return state().OAuthModel.clientsData.get(clientId ?? "")?.thumbnailUrl;
  };
  for (const id of [appId, otherId, appId]) {
    dispatch(userAppsActions.onUploadClientThumbnail(id, file));
  }
  await until(() => picture(appId) && picture(otherId));
  const changes = (await client.requests()).filter(({ method }) => method === "PATCH");
  expect(changes.map(({ path }) => path).sort()).toEqual(
    [`apps/${appId}`, `apps/${otherId}`].sort(),
  );
});

test("keeps a collaborator when the service refuses to remove the user", async () => {
  const [appId = ""] = getAppIds();
  const adam = idOf("adam");
  dispatch(userAppsActions.onAddCollaborator(appId, adam));
  dispatch(userAppsActions.onInviteCollaborator(appId, "zoe@vendaro.test"));
  await until(() => people(appId).length === 3);
  await hasEnded("addUserAppCollaborator", [appId, adam]);

  await client.control("POST faults", { path: "apps/*/people/*", status: 500, times: 1 });
  dispatch(userAppsActions.onRemoveCollaborator(appId, adam));
  expect(people(appId)).not.toContain(adam);
  await hasEnded("removeUserAppCollaborator", [appId, adam]);
  expect(people(appId)).toContain(adam);
  expect(userAppsSelectors.selectUserInAppRole(state(), { appId, userId: adam })).toBe(
    "collaborator",
  );
});

test("fetches apps that were created by other users", async () => {
  const adam = await client.signInElsewhere("adam");
  const appId = "00000000-0000-4000-8000-000000000000";
  await adam.call(`PUT apps/${appId}`, { name: "Adam's", redirectUris: [] });
  await adam.call(`PUT apps/${appId}/people/${idOf("anna")}`, { role: "collaborator" });
  dispatch(userAppsActions.onFetchUserApps());
  await hasEnded("getUserApps", usersSelectors.selectCurrentUserId(state()) ?? "");
  expect(people(appId)).toEqual([idOf("adam"), idOf("anna")]);
  expect(userAppsSelectors.selectIsCurrentUserAppOwner(state(), { appId })).toBe(false);
});
