import { signIn } from "../test/person";
import { idOf } from "./scenarios";
import { startService } from "./startService";

let service: Awaited<ReturnType<typeof startService>>;
beforeAll(async () => {
  service = await startService(0);
});
afterAll(() => service.close());

const open = (name: string) => signIn(service.address, name);
const card = idOf("Dark theme");
const secret = idOf("Read the new applications");

test.each([
  ["mia", "a space", `_internal/projects/${idOf("Website")}/viewData`, 200],
  ["mia", "a private space", `_internal/projects/${idOf("Hiring")}/viewData`, 404],
  ["mia", "a card's fields in a private space", `customFields/task/${secret}`, 404],
  ["mia", "somebody else's conversation", `projects/${idOf("anna adam")}`, 404],
  ["gus", "a guest's own space", `projects/${idOf("Mobile app")}/tasks`, 200],
  ["gus", "a space that a guest is not in", `projects/${idOf("Website")}/lists`, 404],
  ["nora", "a workspace of others", `organizations/${idOf("acme")}/people`, 404],
])("%s and %s", async (name, _what, path, code) => {
  expect(await (await open(name)).call(`GET ${path}`)).toMatchObject({ code });
});

/** What the feed tells somebody of what `work` changes. */
async function newsFor(name: string, work: () => Promise<unknown>) {
  const person = await open(name);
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
    "only what changed on a card, with times in milliseconds",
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
    "all tags of a card",
    `DELETE tasks/${idOf("New navigation for small screens")}/tags/${idOf("design")}`,
    undefined,
    { entityType: "taskTags", operation: "DELETE", body: [idOf("urgent")] },
  ],
  [
    "of people under the id of what they are on",
    `PUT projects/${idOf("Website")}/followers/${idOf("adam")}`,
    undefined,
    {
      entityType: "projectFollower",
      entityId: idOf("Website"),
      body: expect.objectContaining({ userId: idOf("adam") }),
    },
  ],
])("the feed tells %s", async (_what, endpoint, body, message) => {
  const adam = await open("adam");
  const news = await newsFor("mia", () => adam.call(endpoint, body));
  expect(news).toEqual([expect.objectContaining(message)]);
});

test("a card that leaves or enters a private space does so for everybody", async () => {
  const anna = await open("anna");
  const moveTo = (list: string) => () =>
    anna.call(`PATCH tasks/${secret}`, { taskListId: idOf(list) });
  expect(await newsFor("mia", moveTo("Hiring Offers"))).toEqual([]);
  expect(await newsFor("mia", moveTo("Website Ideas"))).toMatchObject([
    { operation: "INSERT", body: { name: "Read the new applications" } },
  ]);
  expect(await newsFor("mia", moveTo("Hiring Offers"))).toMatchObject([
    { operation: "UPDATE", body: { id: secret, projectId: idOf("Hiring") } },
  ]);
});

test("whoever comes into a private space hears of the space, and whoever goes of that", async () => {
  const anna = await open("anna");
  const place = `projects/${idOf("Hiring")}/people/${idOf("mia")}`;
  const came = await newsFor("mia", () => anna.call(`PUT ${place}`, { role: "member" }));
  expect(came).toMatchObject([
    { entityType: "project", operation: "INSERT", body: { name: "Hiring" } },
    { entityType: "projectPeople", body: { length: 3 } },
  ]);
  const gone = await newsFor("mia", () => anna.call(`DELETE ${place}`));
  expect(gone).toMatchObject([
    { entityType: "projectPerson", operation: "DELETE", entityId: idOf("Hiring") },
  ]);
});
