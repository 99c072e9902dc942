import { clientForFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { popUpAlertsActions } from "../../../store/alerts/actions";
import { requestSelectors } from "../../../store/requests/selectors";
import { organizationsActions } from "./actions";
import { organizationsSelectors } from "./selectors";

const client = clientForFile();

const state = () => client.RootStore.getState();
const takeAlerts = () => {
  const alerts = [...state().PopUpAlertsModel.values()];
  alerts.forEach(({ id }) => client.RootStore.dispatch(popUpAlertsActions.onRemoveAlert(id)));
  return alerts.map(({ text }) => text);
};
const acme = idOf("acme");
const roleOf = (name: string) =>
  organizationsSelectors.selectUserOrganizationRole(state(), { userId: idOf(name) });
const requests = async () =>
  ((await client.control("GET requests")) as { method: string; path: string }[]).map(
    ({ method, path }) => `${method} ${path}`,
  );

beforeAll(() => client.signIn("anna"));
beforeEach(async () => {
  client.actions.length = 0;
  await client.control("DELETE requests");
});

const { onUpdateUserRole, onDeactivateUserFromOrganization, onReactivateUserFromOrganization } =
  organizationsActions;

test.each([
  {
    what: "a workspace given away",
    action: onUpdateUserRole(idOf("adam"), acme, "owner"),
    request: { requestType: "updateUserRole", objectId: idOf("adam") },
    alerts: ["Something went wrong and we can't update user's role"],
  },
  {
    what: "a person deactivated",
    action: onDeactivateUserFromOrganization(idOf("mia")),
    request: { requestType: "deactivateUserFromOrganization", objectId: [idOf("mia"), acme] },
    alerts: ["Something went wrong and we can’t delete user from workspace."],
  },
  {
    what: "a person reactivated",
    action: onReactivateUserFromOrganization(idOf("igor")),
    request: { requestType: "reactivateUserFromOrganization", objectId: [idOf("igor"), acme] },
    alerts: [],
  },
] as const)("$what: shown at once, and taken back when refused", async (given) => {
  const rolesAndStates = () => {
    const { organizationsPeopleRole, organizationPeopleStatus } = state().OrganizationsModel;
    return [organizationsPeopleRole.toJS(), organizationPeopleStatus.toJS()];
  };
  const before = rolesAndStates();
  await client.control("POST faults", {
    path: "organizations/*/people/*/*",
    status: 500,
    times: 1,
  });
  client.RootStore.dispatch(given.action);
  expect(rolesAndStates()).not.toEqual(before);
  await until(() => requestSelectors.selectIsRequestFinished(state(), given.request));
  expect(rolesAndStates()).toEqual(before);
  expect(takeAlerts()).toEqual(given.alerts);
});

test("nobody becomes a guest who would see nothing", async () => {
  client.RootStore.dispatch(onUpdateUserRole(idOf("robo"), acme, "guest"));
  expect([roleOf("robo"), takeAlerts()]).toEqual([
    "member",
    ["You need to assign user to a space first"],
  ]);
  expect(await requests()).toEqual([]);
});

test("the people are fetched anew when one becomes a guest oneself, and not when others do", async () => {
  const adam = await client.signInElsewhere("adam");
  const giveRole = (name: string, role: string) =>
    adam.call(`PATCH organizations/${acme}/people/${idOf(name)}/role`, { role });
  const fetch = `GET organizations/${acme}/people`;

  await giveRole("mia", "guest");
  client.RootStore.dispatch(onUpdateUserRole(idOf("adam"), acme, "owner"));
  await until(() => roleOf("mia") === "guest" && !state().RequestModel.status.includes("LOADING"));
  expect(await requests()).not.toContain(fetch);

  await giveRole("anna", "guest");
  await giveRole("mia", "member");
  await until(() => client.actions.includes("OrganizationsModel/onFetchOrganizationPeopleSuccess"));
  expect(await requests()).toContain(fetch);
  expect(client.actions).toContain("OrganizationsModel/onPurgeUsersInOrganizationData");
  await until(() => roleOf("anna") === "guest" && roleOf("mia") === "member");
});
