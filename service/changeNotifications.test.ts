/*
 * Checks which notifications reach Anna when Adam changes something. Each row of the table gives a
 * request and the notifications that it must cause, where an empty list means none at all. The
 * shared test body opens Anna's feed, sends the request as Adam, and compares what the feed has
 * received. The ids and times in the rows are computed once, when the table is built.
 */
import { randomUUID } from "node:crypto";
import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import { idOf } from "./scenarios";

const service = serviceForTestFile();

const [website, card] = [idOf("Website"), idOf("Write the text of the pricing page")];
/**
 * Must lie less than a day ahead, or the row about the due date would get no reminder of type 14.
 */
const inOneHour = new Date(Date.now() + 3_600_000).toISOString();
/**
 * The name is sent but stays the same, so the expected changes are only `status` and `progress`.
 */
const done = { name: "Write the text of the pricing page", status: "complete", progress: 100 };
/**
 * Each entry may have more fields than `propertyName`, but the array must match in length and
 * order. An additional changed property therefore fails the test.
 */
const props = (...names: readonly string[]) => ({
  changedProps: names.map((propertyName) => expect.objectContaining({ propertyName })),
});
/**
 * Returns the endpoint and the body as a pair, which a row spreads into its second and third
 * places.
 */
const createMessageRequest = (place: string, content: string, containerType = "project") =>
  [`PUT messages/${randomUUID()}`, { containerType, containerId: idOf(place), content }] as const;

/** A notification that Anna receives: its type, and some of its data. */
type ExpectedNotification = readonly [type: number, data: object];

// Anna follows the space "Website" and the card. She wants notifications for mentions in the chat
// of "Website", and none for the chat of "Mobile app".
test.each<readonly [string, string, object, readonly ExpectedNotification[]]>([
  [
    "is notified of a new card in a followed space",
    `PUT tasks/${randomUUID()}`,
    { taskListId: idOf("Website Ideas") },
    [[0, {}]],
  ],
  [
    "is notified of a completed card",
    `PATCH tasks/${card}`,
    done,
    [[1, props("status", "progress")]],
  ],
  [
    "is not notified of a card's new position in the same list",
    `PATCH tasks/${card}`,
    { order: 5 },
    [],
  ],
  [
    "is notified of a card that moved to another list",
    `PATCH tasks/${card}`,
    { taskListId: idOf("Website Done"), order: 5 },
    [[1, { taskListValue: "Done", ...props("order") }]],
  ],
  [
    "is notified of a card that is due soon",
    `PATCH tasks/${idOf("Contact form loses long messages")}`,
    { dueDate: inOneHour },
    [
      [1, props("dueDate")],
      [14, {}],
    ],
  ],
  [
    "is notified of a space's new name",
    `PATCH projects/${website}`,
    { name: "Site" },
    [[4, props("name")]],
  ],
  [
    "is notified of another user's assignment to a followed card",
    `PUT tasks/${card}/people/${idOf("adam")}`,
    { role: "assignee" },
    [[5, { userValue: "Adam Kowalski", taskId: card, projectId: website }]],
  ],
  [
    "is notified when she is assigned to a checklist item",
    `PUT checklists/${idOf("Write the text of the pricing page 1")}/people/${idOf("anna")}`,
    {},
    [[17, { checklistItemValue: "Compare with last year", taskId: card }]],
  ],
  [
    "is notified of a comment on a followed card",
    ...createMessageRequest("Plan the launch party", "Cake?", "task"),
    [[9, { messageValue: "Cake?" }]],
  ],
  [
    "is not notified of a space's message that does not mention her",
    ...createMessageRequest("Website", "Hello"),
    [],
  ],
  [
    "is notified when she is mentioned in a space",
    ...createMessageRequest("Website", `Hello <@${idOf("anna")}> and <!space>`),
    [[12, {}]],
  ],
  [
    "is notified of a message that mentions all members of a space",
    ...createMessageRequest("Website", "Hello <!space>"),
    [[13, {}]],
  ],
  [
    "is not notified when she is mentioned in a muted space",
    ...createMessageRequest("Mobile app", `Hello <@${idOf("anna")}>`),
    [],
  ],
  [
    "is notified of a message in a conversation",
    ...createMessageRequest("anna adam", "Hello"),
    [[11, { projectType: "direct-chat", conversationId: expect.any(String) }]],
  ],
])("notifies users only of relevant changes: Anna %s", async (_what, endpoint, body, hears) => {
  const [anna, adam] = [
    await signIn(service.address, "anna"),
    await signIn(service.address, "adam"),
  ];
  // Listen before the request, because the notifications are sent as a result of it.
  const feed = await anna.listen();
  // Without this check, a refused request would pass in the rows that expect no notification.
  expect(await adam.call(endpoint, body)).toMatchObject({ code: 200 });
  // One more round trip gives the notifications time to arrive before the feed closes.
  await anna.call("GET users/self");
  feed.close();
  // The feed also carries entity changes, which are left out here. The order of notifications
  // counts: the update (1) comes before the reminder (14), which has no actor.
  expect(feed.messages.filter(({ type }) => type === "notification")).toEqual(
    hears.map(([notificationType, data]) =>
      expect.objectContaining({
        notification: expect.objectContaining({
          notificationType,
          actorId: notificationType === 14 ? null : idOf("adam"),
          data: expect.objectContaining(data),
        }),
      }),
    ),
  );
});
