/*
 * Tests chats through the service's endpoints, with several users signed in at once. The first
 * test reads a chat page by page while messages are added and deleted. The second follows one
 * message in a card's chat, from sending to deletion, and compares the feeds of a user who sees
 * the card and one who doesn't. Both use `sendMessage`, which fails the test if the service
 * refuses a message.
 */
import { randomUUID } from "node:crypto";
import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import { idOf } from "./scenarios";

const service = serviceForTestFile();

const signInAs = (name: string) => signIn(service.address, name);
type TestUser = Awaited<ReturnType<typeof signInAs>>;

/**
 * `fields` replaces the default text rather than adding to it, so a message with attachments is
 * sent without `content`.
 */
async function sendMessage(
  person: TestUser,
  containerId: string,
  fields: object = { content: "Hello" },
) {
  const id = randomUUID();
  // Any container other than the card counts as a space. `card` is declared further down, which
  // works because this function is first called when a test runs.
  const containerType = containerId === card ? "task" : "project";
  const body = { containerType, containerId, ...fields };
  expect(await person.call(`PUT messages/${id}`, body)).toMatchObject({ code: 200 });
  return id;
}

const card = idOf("Dark theme");
const space = idOf("Mobile app");
const board = `GET _internal/projects/${space}/messageBoard`;

interface Board {
  readonly messages: readonly { readonly id: string }[];
  readonly nextPage: number | null;
}
const read = async (person: TestUser, query: string) => {
  const { response } = await person.call(`${board}?${query}`);
  const { messages, nextPage } = response as Board;
  return { ids: messages.map(({ id }) => id), nextPage };
};

test("returns all unread messages on the first page of a chat", async () => {
  const [anna, adam] = [await signInAs("anna"), await signInAs("adam")];
  const ids: string[] = [];
  // Sends one message at a time, so that the order of `ids` is the order in the chat.
  for (let count = 0; count < 9; count++) ids.push(await sendMessage(adam, space));
  // Messages 0 to 5 are now read, and 6 to 8 are unread.
  await anna.call(`PATCH messages/project/${space}/messageRead`, { messageId: ids[5] });

  // The limit of 1.5 is rounded up to 2 and comes on top of the 3 unread messages: 9 - 3 - 2 = 4,
  // so the page starts at message 4.
  const newest = await read(anna, "limit=1.5&fetchAllUnreadMessages=true");
  expect(newest.ids).toEqual(ids.slice(4));
  // New and deleted messages must not shift the next page.
  await sendMessage(adam, space);
  // Deletes the very message whose time is `nextPage`. The next page still works, as it needs only
  // the time.
  await adam.call(`DELETE messages/${ids[4]}`);
  // Four messages are older than that time. With a limit of 3, the page starts at 4 - 3 = 1 and
  // leaves message 0 for the last page.
  const older = await read(anna, `limit=3&page=${newest.nextPage}`);
  expect(older.ids).toEqual(ids.slice(1, 4));
  const oldest = await read(anna, `limit=3&page=${older.nextPage}`);
  expect(oldest).toEqual({ ids: ids.slice(0, 1), nextPage: null });
});

test("the feed sends all changes in a card's chat to users who see the card", async () => {
  const [anna, gus, mia] = [await signInAs("anna"), await signInAs("gus"), await signInAs("mia")];
  const file = { organizationId: idOf("acme"), url: "http://x.test/a.png", name: "a.png" };
  const fileId = randomUUID();
  await anna.call(`PUT files/${fileId}`, { ...file, contentType: "image/png", size: 5 });
  // Mia can't find the file until it is part of a message that she sees. After that, the same
  // request gets 403 instead of 404.
  expect(await mia.call(`DELETE files/${fileId}`)).toMatchObject({ code: 404 });

  // The feeds open after the upload, so the file's "INSERT" that Mia receives below comes from
  // sending the message.
  const [miasFeed, gusFeed] = [await mia.listen(), await gus.listen()];
  const messageId = await sendMessage(anna, card, { attachments: [fileId] });
  const reactionId = randomUUID();
  await mia.call(`PUT messages/${messageId}/reactions/${reactionId}`, { emojiCode: ":tada:" });
  await mia.call(`PATCH messages/task/${card}/messageKeyPress`, { keyPressTime: 5 });
  expect(await mia.call(`DELETE messages/${messageId}`)).toMatchObject({ code: 403 });
  expect(await mia.call(`DELETE files/${fileId}`)).toMatchObject({ code: 403 });
  expect(await mia.call(`GET _internal/tasks/${card}/messageBoard`)).toMatchObject({
    response: {
      messages: [{ id: messageId, senderId: idOf("anna") }],
      files: [{ id: fileId }],
      attachments: [{ messageId, fileId }],
      reactions: [{ id: reactionId, messageId }],
    },
  });
  await anna.call(`PATCH messages/${messageId}`, { content: "Look" });
  await anna.call(`DELETE messages/${messageId}`);
  // Gives the last changes time to arrive before the feeds close.
  await Promise.all([mia.call("GET users/self"), gus.call("GET users/self")]);
  [miasFeed, gusFeed].forEach(({ close }) => close());

  const change = (entityType: string, operation: string, body: object) =>
    expect.objectContaining({ entityType, operation, body: expect.objectContaining(body) });
  // The list must match exactly and in this order, so the two refused deletions must not appear in
  // it.
  expect(miasFeed.messages.filter(({ type }) => type === "entity")).toEqual([
    change("message", "INSERT", { containerType: "task", senderId: idOf("anna") }),
    change("file", "INSERT", { id: fileId }),
    change("messageAttachment", "INSERT", { messageAttachments: [fileId], containerId: card }),
    change("messageRead", "UPDATE", { messageId, messageUserId: idOf("anna") }),
    change("messageReaction", "INSERT", { messageId, emojiCode: ":tada:" }),
    change("messageKeyPress", "INSERT", { containerId: card, timestamp: 5 }),
    change("message", "UPDATE", { content: "Look", editorId: idOf("anna") }),
    change("message", "DELETE", { containerId: card, messageId }),
  ]);
  // Gus is a guest, and not a member of the card's space.
  expect(gusFeed.messages.filter(({ type }) => type === "entity")).toEqual([]);
});
