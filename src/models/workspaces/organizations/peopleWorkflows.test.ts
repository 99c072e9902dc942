/*
 * Runs the people workflows against a service and checks what the app shows, which alerts appear
 * and which requests go out. One client stays signed in for the whole run, so roles changed by one
 * test are the starting point of the next. Changes made on this client are expected in the state
 * at once, whereas changes made by a second client arrive later and are awaited with until.
 */
import { valueEquals } from "@/store/valueEquals";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { organizationsActions } from "./actions";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";
import { organizationsSelectors } from "./selectors";

const client = clientForTestFile();

const { state } = client;
const { selectCurrentUserOrganizationRole } = organizationPeopleSelectors;
const acme = idOf("acme");
/**
 * Reads the role in the current workspace, so a role in another workspace needs a selector that
 * takes the workspace id.
 */
const getRole = (name: string) =>
  organizationsSelectors.selectUserOrganizationRole(state(), { userId: idOf(name) });
const getRequests = async () =>
  (await client.requests()).map(({ method, path }) => `${method} ${path}`);

beforeAll(() => client.signIn("anna"));
beforeEach(async () => {
  // Setting the length to zero empties the existing array, so the client can go on recording into
  // it.
  client.actions.length = 0;
  await client.control("DELETE requests");
});

const { onUpdateUserRole, onDeactivateUserFromOrganization, onReactivateUserFromOrganization } =
  organizationsActions;
const [mia, adam] = [idOf("mia"), idOf("adam")];

const getRolesAndStatuses = () => {
  const { organizationsPeopleRole, organizationPeopleStatus } = state().OrganizationsModel;
  return [organizationsPeopleRole.toJS(), organizationPeopleStatus.toJS()];
};

// The order of the rows matters: each test starts with the state that the previous one has left.
test.each([
  {
    what: "a deactivated user",
    action: onDeactivateUserFromOrganization(mia),
    request: { requestType: "deactivateUserFromOrganization", objectId: [mia, acme] },
    path: `deactivate/${mia}`,
    refusal: ["Something went wrong and we can’t delete user from workspace."],
    success: [],
  },
  {
    what: "a reactivated user",
    action: onReactivateUserFromOrganization(mia),
    request: { requestType: "reactivateUserFromOrganization", objectId: [mia, acme] },
    path: `reactivate/${mia}`,
    refusal: [],
    success: [],
  },
  {
    what: "a new role",
    action: onUpdateUserRole(mia, acme, "admin"),
    request: { requestType: "updateUserRole", objectId: mia },
    path: `${mia}/role`,
    refusal: ["Something went wrong and we can't update user's role"],
    success: ["Successfully updated user's workspace role"],
  },
  {
    what: "a new workspace owner",
    action: onUpdateUserRole(adam, acme, "owner"),
    request: { requestType: "updateUserRole", objectId: adam },
    path: `${adam}/role`,
    refusal: ["Something went wrong and we can't update user's role"],
    success: ["Successfully updated user's workspace role"],
  },
] as const)(
  "shows $what immediately, and reverts the change when the service refuses it",
  async (given) => {
    const attempt = async () => {
      client.dispatch(given.action);
      // Read before the first await, so this is the state without any answer from the service.
      const shown = getRolesAndStatuses();
      await client.hasEnded(given.request.requestType, given.request.objectId);
      return shown;
    };
    const before = getRolesAndStatuses();
    const path = `organizations/${acme}/people/${given.path}`;
    // Only the first request to this path fails, so the same action succeeds on the second
    // attempt.
    await client.control("POST faults", { path, status: 500, times: 1 });
    const shown = await attempt();
    expect(shown).not.toEqual(before);
    // After the refusal, the app fetches the users again, which reverts the change.
    await until(() => valueEquals(getRolesAndStatuses(), before));
    expect(client.takeAlerts()).toEqual(given.refusal);

    expect(await attempt()).toEqual(shown);
    expect(getRolesAndStatuses()).toEqual(shown);
    expect(client.takeAlerts()).toEqual(given.success);
    // The fetch that follows the refusal is a request too, so the log is narrowed to the path of
    // the change itself.
    const changes = (await client.requests()).filter((request) => request.path === path);
    expect(changes).toMatchObject([{ status: 500 }, { status: 200 }]);
  },
);

test("shows an error when a member tries to change a role", async () => {
  // The table above has left "mia" as an admin and made "adam" the owner, and "anna" is a member
  // by now, so the service refuses this change.
  client.dispatch(onUpdateUserRole(mia, acme, "member"));
  await until(() => client.alerts().length > 0);
  expect(client.takeAlerts()).toEqual(["Something went wrong and we can't update user's role"]);
  await until(() => getRole("mia") === "admin");
  expect(getRole("anna")).toBe("member");
});

test("shows an error instead of making a user without a space a guest", async () => {
  client.dispatch(onUpdateUserRole(idOf("robo"), acme, "guest"));
  // Nothing is awaited after the dispatch, so the alert must come from the app itself and not from
  // an answer of the service.
  expect([getRole("robo"), client.takeAlerts()]).toEqual([
    "member",
    ["You need to assign user to a space first"],
  ]);
  expect(await getRequests()).toEqual([]);
});

test("fetches the users again when the signed-in user becomes a guest of the current workspace", async () => {
  const owner = await client.signInElsewhere("adam");
  const giveRole = (name: string, role: string, organizationId = acme) =>
    owner.call(`PATCH organizations/${organizationId}/people/${idOf(name)}/role`, { role });
  const fetch = `GET organizations/${acme}/people`;

  const elsewhere = { organizationId: idOf("bolt") };
  // Gives "anna" a known member role in the other workspace. The later guest role is then a real
  // conversion there, and the missing fetch can be put down to the workspace alone.
  client.dispatch(
    organizationsActions.onSetUserRole(idOf("anna"), elsewhere.organizationId, "member"),
  );
  // Another user becoming a guest, or the signed-in user becoming one elsewhere, must not cause a
  // fetch.
  await giveRole("mia", "guest");
  await giveRole("anna", "guest", elsewhere.organizationId);
  await until(() => selectCurrentUserOrganizationRole(state(), elsewhere) === "guest");
  // Waits until running work has ended, since a fetch that starts late would otherwise go
  // unnoticed below.
  await until(client.isIdle);
  await until(() => getRole("mia") === "guest");
  expect(await getRequests()).not.toContain(fetch);

  await giveRole("anna", "guest");
  // This change may arrive while the fetch is still running, and both roles have to be right in
  // the end.
  await giveRole("mia", "member");
  await until(() => client.actions.includes("OrganizationsModel/onFetchOrganizationPeopleSuccess"));
  expect(await getRequests()).toContain(fetch);
  expect(client.actions).toContain("OrganizationsModel/onPurgeUsersInOrganizationData");
  await until(() => getRole("anna") === "guest" && getRole("mia") === "member");
});
