import { signIn } from "../test/person";
import { serviceForFile } from "../test/service";
import { idOf } from "./scenarios";

const service = serviceForFile();

const people = `organizations/${idOf("acme")}/people`;
const card = `tasks/${idOf("Dark theme")}`;
const newSpace = { projectType: "project", projectPeople: [] };
const newTag = { organizationId: idOf("acme"), name: "mine", color: "red" };

test.each<[string, string, string, object, number]>([
  ["anna", "a disabled owner", `PATCH ${people}/${idOf("igor")}/role`, { role: "owner" }, 403],
  ["anna", "a bot as the owner", `PATCH ${people}/${idOf("robo")}/role`, { role: "owner" }, 403],
  [
    "anna",
    "a card in another workspace",
    `PATCH ${card}`,
    { taskListId: idOf("Recordings To do") },
    403,
  ],
  [
    "anna",
    "a list in another workspace",
    `PATCH lists/${idOf("Website Ideas")}`,
    { projectId: idOf("Recordings") },
    403,
  ],
  [
    "anna",
    "a disabled person on a card",
    `PUT ${card}/people/${idOf("igor")}`,
    { role: "assignee" },
    404,
  ],
  [
    "anna",
    "a space in an archived workspace",
    `PUT projects/${idOf("new")}`,
    { ...newSpace, organizationId: idOf("oldies") },
    403,
  ],
  [
    "anna",
    "one more person in a conversation",
    `PUT projects/${idOf("anna mia")}/people/${idOf("adam")}`,
    {},
    403,
  ],
  ["gus", "a guest's tag", `PUT tags/${idOf("new")}`, newTag, 403],
  ["adam", "one more admin", `PATCH ${people}/${idOf("mia")}/role`, { role: "admin" }, 403],
  [
    "anna",
    "a guest in a private conversation",
    `POST ${people}/inviteGuests`,
    { guestMails: ["spy@vendaro.test"], projectIds: [idOf("anna mia")] },
    403,
  ],
  [
    "anna",
    "an address of blanks and signs",
    `POST ${people}/inviteGuests`,
    { guestMails: [`${"@".repeat(900_000)} a`], projectIds: [] },
    400,
  ],
  [
    "anna",
    "settings that nobody could read again",
    "PATCH extension/task-recurrence/settings",
    { id: idOf("new"), taskId: idOf("Dark theme"), value: "[".repeat(1e5) + "]".repeat(1e5) },
    400,
  ],
])("%s does not get %s", async (name, _what, endpoint, body, code) => {
  const person = await signIn(service.address, name);
  expect(await person.call(endpoint, body)).toMatchObject({ code });
});

test("a guest does not learn of a private card by being put on it", async () => {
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

test("whoever gives a workspace away and does not hear the answer can ask again", async () => {
  const anna = await signIn(service.address, "anna");
  const give = () => anna.call(`PATCH ${people}/${idOf("adam")}/role`, { role: "owner" });
  expect([await give(), await give()]).toMatchObject([{ code: 200 }, { code: 200 }]);
});

test("the tokens that let somebody in are not for every colleague", async () => {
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
