import { runSaga } from "redux-saga";
import { requestSelectors } from "@/store/requests/selectors";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { organizationsActions } from "./actions";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";
import { organizationsSelectors } from "./selectors";

const client = clientForTestFile();

const { state } = client;
const getUserEmails = () =>
  new Set(
    state()
      .UsersModel.usersData.map(({ email }) => email)
      .values(),
  );

/** Invites users, and returns the status and the data of the request. */
async function invite(...names: readonly string[]) {
  const users = names.map((name) => ({ email: `${name}@vendaro.test` }));
  client.dispatch(organizationsActions.onInviteUsersToOrganization(users));
  const request = {
    requestType: "inviteUsersToConversations",
    objectId: organizationsSelectors.selectCurrentOrganizationId(state()),
  } as const;
  await until(() => requestSelectors.selectIsRequestFinished(state(), request));
  return {
    status: requestSelectors.selectRequestStatus(state(), request),
    data: requestSelectors.selectRequestData(state(), request),
  };
}

beforeAll(() => client.signIn("anna"));

test("creates a conversation with each user whose invitation succeeded", async () => {
  const people = getUserEmails();
  // Nora and Dora already have accounts, but Dora's account is deleted.
  expect(await invite("Nora", "dora", "zoe")).toEqual({
    status: "SUCCESS",
    data: [
      { email: "Nora@vendaro.test", isInvited: true },
      { email: "dora@vendaro.test", isInvited: false },
      { email: "zoe@vendaro.test", isInvited: true },
    ],
  });
  expect(client.takeAlerts()).toEqual([
    "Something went wrong and we can’t invite dora@vendaro.test to conversation",
  ]);
  expect(getUserEmails()).toEqual(new Set([...people, "nora@vendaro.test", "zoe@vendaro.test"]));
  const roles = state().ProjectsModel.projectPeopleRole.find((table) => table.has(idOf("nora")));
  expect(roles?.toObject()).toEqual({ [idOf("anna")]: "manager", [idOf("nora")]: "member" });
});

test("lists an invited user at the same position before and after a restart", async () => {
  const team = () => organizationPeopleSelectors.selectCurrentOrganizationUserIds(state());
  await until(() => team().includes(idOf("nora")));
  const shown = team();
  client.actions.length = 0;
  client.dispatch(organizationsActions.onInit());
  await until(() => client.actions.includes("OrganizationsModel/onBatchOrganizationsPeople"));
  expect(team()).toEqual(shown);
});

test("sends an invitation again", async () => {
  client.dispatch(organizationsActions.onResendInvitation(idOf("nora")));
  await client.hasEnded("resendInvitationToOrganization", idOf("nora"));
  expect(client.takeAlerts()).toEqual(["Invitation to workspace sent successfully"]);
  const path = `organizations/${idOf("acme")}/people/${idOf("nora")}/resendInvitation`;
  expect(await client.requests()).toContainEqual(expect.objectContaining({ path, status: 200 }));
});

test("can invite a user again after the service has refused the first invitation", async () => {
  const body = { status: "ok", code: 200, response: [{ status: "INTERNAL" }] };
  const path = "organizations/*/conversations/people";
  await client.control("POST faults", { path, status: 200, body, times: 1 });
  const email = "yan@vendaro.test";
  expect(await invite("yan")).toMatchObject({ data: [{ email, isInvited: false }] });
  expect(await invite("yan")).toMatchObject({ data: [{ email, isInvited: true }] });
});

test("sends no invitations when one of the users is already a member", async () => {
  client.takeAlerts();
  await client.control("DELETE requests");
  expect(await invite("ben", "mia")).toEqual({ status: "FAILURE" });
  expect(client.takeAlerts()).toEqual(["This user already is a member of your workspace."]);
  expect(getUserEmails()).not.toContain("ben@vendaro.test");
  expect(await client.requests()).toEqual([]);
});

test("invites a user who is only in another workspace", async () => {
  client.dispatch(organizationsActions.onRegisterOrganization("Bakery"));
  await until(() => client.actions.includes("OrganizationsModel/onRegisterOrganizationSuccess"));
  const { createUserIfNotExisting } =
    require("./invitationWorkflows") as typeof import("./invitationWorkflows");
  const find = async (name: string) => {
    await client.control("DELETE requests");
    const email = `${name}@vendaro.test`;
    const id = await runSaga(client.RootStore, createUserIfNotExisting, email).toPromise();
    const requests = await client.requests();
    return [id, requests.some(({ path }) => path.endsWith("/conversations/people"))];
  };
  expect(await find("mia")).toEqual([idOf("mia"), true]);
  expect(await find("anna")).toEqual([idOf("anna"), false]);
});
