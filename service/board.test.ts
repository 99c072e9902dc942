import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import type { Task } from "./entities";
import { idOf } from "./scenarios";

const service = serviceForTestFile();

const signInAs = (name: string) => signIn(service.address, name);
const card = idOf("Dark theme");
const secret = idOf("Read the new applications");

test.each([
  ["mia", "can open a space", `_internal/projects/${idOf("Website")}/viewData`, 200],
  [
    "mia",
    "can't open a private space without being a member",
    `_internal/projects/${idOf("Hiring")}/viewData`,
    404,
  ],
  [
    "mia",
    "can't open the custom fields of a card in a private space",
    `customFields/task/${secret}`,
    404,
  ],
  ["mia", "can't open a conversation of other users", `projects/${idOf("anna adam")}`, 404],
  [
    "gus",
    "can open a space as a guest who is a member",
    `projects/${idOf("Mobile app")}/tasks`,
    200,
  ],
  [
    "gus",
    "can't open a space as a guest who is not a member",
    `projects/${idOf("Website")}/lists`,
    404,
  ],
  [
    "nora",
    "can't open a workspace without being a member",
    `organizations/${idOf("acme")}/people`,
    404,
  ],
])("lets users fetch only data that they may see: %s %s", async (name, _what, path, code) => {
  expect(await (await signInAs(name)).call(`GET ${path}`)).toMatchObject({ code });
});

/** Returns the feed messages that a user receives while `work` runs. */
async function collectFeedMessages(name: string, work: () => Promise<unknown>) {
  const person = await signInAs(name);
  const feed = await person.listen();
  await work();
  await person.call("GET users/self");
  feed.close();
  return feed.messages.filter(
    ({ type, entityType }) => type === "entity" && entityType !== "activity",
  );
}

test.each([
  [
    "only the changed fields of a card, with times in milliseconds",
    `PATCH tasks/${card}`,
    { name: "Dark colours", dueDate: "2027-01-02T10:00:00.000Z", startDate: null },
    {
      entityType: "task",
      operation: "UPDATE",
      entityId: card,
      body: { id: card, name: "Dark colours", dueDate: 1798884000000, startDate: null },
    },
  ],
  [
    "the remaining tags of a card when one is removed",
    `DELETE tasks/${idOf("New navigation for small screens")}/tags/${idOf("design")}`,
    undefined,
    { entityType: "taskTags", operation: "DELETE", body: [idOf("urgent")] },
  ],
  [
    "a space's new follower with the id of the space",
    `PUT projects/${idOf("Website")}/followers/${idOf("adam")}`,
    undefined,
    {
      entityType: "projectFollower",
      entityId: idOf("Website"),
      body: expect.objectContaining({ userId: idOf("adam") }),
    },
  ],
])("after a change, the feed sends %s", async (_what, endpoint, body, message) => {
  const adam = await signInAs("adam");
  const news = await collectFeedMessages("mia", () => adam.call(endpoint, body));
  expect(news).toEqual([expect.objectContaining(message)]);
});

test("the feed notifies users when a card leaves or enters a private space", async () => {
  const anna = await signInAs("anna");
  const moveTo = (list: string) => () =>
    anna.call(`PATCH tasks/${secret}`, { taskListId: idOf(list), order: 9 });
  expect(await collectFeedMessages("mia", moveTo("Hiring Offers"))).toEqual([]);
  expect(await collectFeedMessages("mia", moveTo("Website Ideas"))).toMatchObject([
    { operation: "INSERT", body: { name: "Read the new applications" } },
  ]);
  expect(await collectFeedMessages("mia", moveTo("Hiring Offers"))).toMatchObject([
    { operation: "UPDATE", body: { id: secret, projectId: idOf("Hiring") } },
  ]);
});

test("the feed notifies a user who is added to or removed from a private space", async () => {
  const anna = await signInAs("anna");
  const place = `projects/${idOf("Hiring")}/people/${idOf("mia")}`;
  const came = await collectFeedMessages("mia", () =>
    anna.call(`PUT ${place}`, { role: "member" }),
  );
  expect(came).toMatchObject([
    { entityType: "project", operation: "INSERT", body: { name: "Hiring" } },
    { entityType: "projectPeople", body: { length: 3 } },
  ]);
  const gone = await collectFeedMessages("mia", () => anna.call(`DELETE ${place}`));
  expect(gone).toMatchObject([
    { entityType: "projectPerson", operation: "DELETE", entityId: idOf("Hiring") },
  ]);
});

test("a direct chat's board omits cards from spaces that the user may not see", async () => {
  const cardsFor = async (name: string) => {
    const path = `_internal/conversationViewData/${idOf("acme")}/${idOf("adam")}`;
    const { response } = await (await signInAs(name)).call(`GET ${path}`);
    return (response as { tasks: readonly Task[] }).tasks.map((task) => task.name);
  };
  const own = ["Pictures load slowly on old phones", "Crash when the camera is refused"];
  expect(await cardsFor("gus")).toEqual(own);
  expect(await cardsFor("mia")).toEqual(
    expect.arrayContaining([...own, "Check all links in the footer"]),
  );
  expect(await cardsFor("mia")).not.toContain("Read the new applications");
  expect(await cardsFor("anna")).toContain("Read the new applications");
});

test("copies or moves all cards of a list", async () => {
  const anna = await signInAs("anna");
  const [list, copy] = [idOf("Mobile app In progress"), idOf("copy")];
  const cardsIn = async (listId: string) =>
    ((await anna.call(`GET lists/${listId}/tasks`)).response as Task[])
      .sort((a, b) => a.order - b.order)
      .map(({ name }) => name);
  await anna.call(`POST lists/${list}/copy`, { name: "Again", order: 9, newListId: copy });
  expect(await cardsIn(copy)).toEqual(await cardsIn(list));

  const both = [...(await cardsIn(copy)), ...(await cardsIn(list))];
  await anna.call(`POST lists/${list}/moveAllTasks`, { destinationListId: copy });
  expect([await cardsIn(copy), await cardsIn(list)]).toEqual([both, []]);
});

test("moves the following cards when a new card takes their position", async () => {
  const anna = await signInAs("anna");
  const [first, next] = [
    idOf("Second talk with the designer"),
    idOf("Prepare a task for developers"),
  ];
  const place = { taskListId: idOf("Hiring Interviews"), order: 65536, name: "Invite her" };
  const news = await collectFeedMessages("adam", () =>
    anna.call(`PUT tasks/${idOf("new card")}`, place),
  );
  expect(news).toMatchObject([
    { operation: "UPDATE", body: { id: first, order: 2 * 65536 } },
    { operation: "UPDATE", body: { id: next, order: 3 * 65536 } },
    { operation: "INSERT", body: { name: "Invite her", order: 65536 } },
  ]);
});

test("shows a card's attached files to all users who may see the card", async () => {
  const anna = await signInAs("anna");
  const [file, copy] = [idOf("photo"), idOf("copied card")];
  await anna.call(`PUT files/${file}`, {
    organizationId: idOf("acme"),
    url: "https://files/photo.png",
    name: "photo.png",
    contentType: "image/png",
    size: 9,
  });
  const news = await collectFeedMessages("mia", () =>
    anna.call(`PUT tasks/${card}/attachments/${file}`),
  );
  expect(news).toMatchObject([
    { entityType: "file", body: { name: "photo.png" } },
    { entityType: "taskAttachments", entityId: card, body: [file] },
  ]);
  const options = { withAttachments: true };
  await anna.call(`POST tasks/${card}/copy`, { name: "Dark", order: 7, newTaskId: copy, options });
  expect(await (await signInAs("mia")).call(`GET _internal/tasks/${copy}`)).toMatchObject({
    response: {
      task: { name: "Dark" },
      attachments: [{ id: file }],
      parentList: { name: "Ideas" },
    },
  });
});
