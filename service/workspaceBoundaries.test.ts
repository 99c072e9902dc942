import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import { idOf } from "./scenarios";

const service = serviceForTestFile();

const people = `organizations/${idOf("acme")}/people`;
const card = `tasks/${idOf("Dark theme")}`;
const newSpace = { projectType: "project", projectPeople: [] };
const newTag = { organizationId: idOf("acme"), name: "mine", color: "red" };

test.each<[string, string, string, object, number]>([
  [
    "anna",
    "make a deactivated member the owner",
    `PATCH ${people}/${idOf("igor")}/role`,
    { role: "owner" },
    403,
  ],
  ["anna", "make a bot the owner", `PATCH ${people}/${idOf("robo")}/role`, { role: "owner" }, 403],
  [
    "anna",
    "move a card to another workspace",
    `PATCH ${card}`,
    { taskListId: idOf("Recordings To do") },
    403,
  ],
  [
    "anna",
    "move a list to another workspace",
    `PATCH lists/${idOf("Website Ideas")}`,
    { projectId: idOf("Recordings") },
    403,
  ],
  [
    "anna",
    "assign a deactivated member to a card",
    `PUT ${card}/people/${idOf("igor")}`,
    { role: "assignee" },
    404,
  ],
  [
    "anna",
    "create a space in an archived workspace",
    `PUT projects/${idOf("new")}`,
    { ...newSpace, organizationId: idOf("oldies") },
    403,
  ],
  [
    "anna",
    "add a member to a direct chat",
    `PUT projects/${idOf("anna mia")}/people/${idOf("adam")}`,
    {},
    403,
  ],
  ["gus", "create a tag as a guest", `PUT tags/${idOf("new")}`, newTag, 403],
  [
    "adam",
    "appoint an admin without being the owner",
    `PATCH ${people}/${idOf("mia")}/role`,
    { role: "admin" },
    403,
  ],
  [
    "anna",
    "invite a guest to a direct chat",
    `POST ${people}/inviteGuests`,
    { guestMails: ["spy@vendaro.test"], projectIds: [idOf("anna mia")] },
    403,
  ],
  [
    "anna",
    "invite an invalid email address of 900,000 characters",
    `POST ${people}/inviteGuests`,
    { guestMails: [`${"@".repeat(900_000)} a`], projectIds: [] },
    400,
  ],
  [
    "anna",
    "save settings that are nested too deeply",
    "PATCH extension/task-recurrence/settings",
    { id: idOf("new"), taskId: idOf("Dark theme"), value: "[".repeat(1e5) + "]".repeat(1e5) },
    400,
  ],
])("refuses forbidden requests: %s can't %s", async (name, _what, endpoint, body, code) => {
  const person = await signIn(service.address, name);
  expect(await person.call(endpoint, body)).toMatchObject({ code });
});

test("hides a private space's card from a guest who is assigned to the card", async () => {
  const [anna, gus] = [await signIn(service.address, "anna"), await signIn(service.address, "gus")];
  const { messages, close } = await gus.listen();
  const path = `tasks/${idOf("Read the new applications")}/people/${idOf("gus")}`;
  expect(await anna.call(`PUT ${path}`, { role: "assignee" })).toMatchObject({ code: 200 });
  expect(JSON.stringify(await gus.call("GET users/self/unreadNotifications"))).not.toContain(
    "applications",
  );
  close();
  expect(JSON.stringify(messages)).not.toContain("applications");
});

test("accepts a repeated request to transfer a workspace", async () => {
  const anna = await signIn(service.address, "anna");
  const give = () => anna.call(`PATCH ${people}/${idOf("adam")}/role`, { role: "owner" });
  expect([await give(), await give()]).toMatchObject([{ code: 200 }, { code: 200 }]);
});

test("hides the tokens of invitations and chat links from other members", async () => {
  const [anna, mia] = [await signIn(service.address, "anna"), await signIn(service.address, "mia")];
  const userId = idOf("yan");
  const users = [{ email: "yan@vendaro.test", userId }];
  await anna.call(`PUT organizations/${idOf("acme")}/conversations/people`, { users });
  const choosePassword = (token: string) =>
    mia.call("PATCH users/password/token", { token, password: "mine" });
  expect(await choosePassword(userId)).toMatchObject({ code: 403 });
  const link = await anna.call(`GET ${people}/${userId}/generateInvitationLink`);
  const token = new URL(String(link.response)).searchParams.get("invited") ?? "";
  expect(await choosePassword(token)).toMatchObject({ code: 200 });

  const userInOrganizationId = idOf("acme anna");
  await anna.call("PATCH extension/chat-with-me/token", { token: "chat", userInOrganizationId });
  const path = `extension/chat-with-me/user-in-organization/${userInOrganizationId}/relationData`;
  expect(JSON.stringify(await mia.call(`GET ${path}`))).not.toContain("chat");
  expect(JSON.stringify(await anna.call(`GET ${path}`))).toContain("chat");
});
