import { tagsActions } from "@/models/cards/tags/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { filesSelectors } from "@/models/chat/files/selectors";
import { clientForFile } from "../../../../test/client";
import type { Person } from "../../../../test/person";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { messagesActions } from "./actions";
import { chatSelectors } from "./chatSelectors";
import { messagesSelectors } from "./selectors";

const client = clientForFile();
const { dispatch, isIdle, state } = client;

const objectId = idOf("anna mia");
let mia: Person;

/** `shown` returns the messages that the app shows, `stored` returns those that the service has. */
const shown = (chatId = objectId) =>
  messagesSelectors
    .selectObjectMessageIdsInOrder(state(), { objectId: chatId })
    .map((messageId) => chatSelectors.selectParsedMessageText(state(), { messageId }));
const stored = async () => {
  const board = await mia.call(`GET _internal/projects/${objectId}/messageBoard?limit=50`);
  return (board.response as { messages: { content: string }[] }).messages.map(
    ({ content }) => content,
  );
};

const miaWrites = (content: string) => mia.write(content, objectId);
const fetchPage = async (force?: boolean) => {
  dispatch(messagesActions.onFetchMessageBoard(objectId, 2, undefined, force));
  await until(isIdle);
};

beforeAll(async () => {
  await client.signIn("anna");
  mia = await client.signInElsewhere("mia");
});
beforeEach(async () => {
  await client.control("DELETE requests");
  client.takeAlerts();
});

test("a chat opens with what is unread, and after a silence shows what is left", async () => {
  dispatch(messagesActions.onFetchMessageBoardIfDidNotFetchAlready(objectId, 1));
  await until(isIdle);
  expect(shown()).toEqual(["Show me tomorrow.", "Lunch at one?"]);
  await fetchPage();
  expect(shown()).toHaveLength(4);

  await client.control("POST feed", { action: "silence" });
  const deletedId = await miaWrites("No, at two");
  const readId = await miaWrites("At three");
  const anna = await client.signInElsewhere("anna");
  await anna.call(`PATCH messages/project/${objectId}/messageRead`, { messageId: readId });
  await fetchPage(true);
  expect(shown()).toEqual(["No, at two", "At three"]); // older ones are removed until they are fetched again
  await fetchPage();
  expect(shown().slice(0, 2)).toEqual(["Show me tomorrow.", "Lunch at one?"]);

  await mia.call(`DELETE messages/${deletedId}`);
  await fetchPage(true);
  expect(shown()).toEqual(["Show me tomorrow.", "Lunch at one?", "At three"]);
  await client.control("POST feed", { action: "resume" });
});

test("what others wrote before an own message is not missing after a silence", async () => {
  await client.control("POST feed", { action: "silence" });
  await miaWrites("Missed");
  dispatch(messagesActions.onMessageSend("Mine", objectId));
  await until(isIdle);
  await client.control("POST feed", { action: "resume" });
  dispatch(messagesActions.onFetchMessageBoard(objectId, 1, undefined, true));
  await until(isIdle);
  expect(shown()).toEqual(["Mine"]);
  await fetchPage();
  expect(shown().slice(-2)).toEqual(["Missed", "Mine"]);
});

test("what is written without a connection shows at once, and goes out once and in order", async () => {
  await client.control("POST faults", { path: "messages/*", drop: true, times: 1 });
  await client.control("POST faults", { path: "messages/*", dropAnswer: true, times: 1 });
  const texts = ["One", "Two <3", "Three"];
  for (const text of texts) dispatch(messagesActions.onMessageSend(text, objectId));
  expect(shown().slice(-3)).toEqual(texts);
  await until(async () => (await stored()).includes("Three"));
  expect((await stored()).slice(-3)).toEqual(texts);
  await until(isIdle);
  expect(shown().slice(-3)).toEqual(texts);
  expect(chatSelectors.selectLastReadMessageId(state(), { objectId })).toBe(
    messagesSelectors.selectObjectMessageIdsInOrder(state(), { objectId }).at(-1),
  );
});

test("what is written stands last until its time is known, also by a slow clock", async () => {
  const chatId = idOf("Website");
  const hear = (content: string, inSeconds: number) => {
    const body = { containerType: "project", content, createdAt: Date.now() + inSeconds * 1000 };
    dispatch(messagesActions.onCreateMessageData({ entityId: content, optionalId: chatId, body }));
  };
  hear("Ready?", 60);
  dispatch(messagesActions.onMessageSend("Yes", chatId));
  hear("And now?", 70);
  expect(shown(chatId).slice(-3)).toEqual(["Ready?", "And now?", "Yes"]);
  await until(isIdle);
});

test("a message that the service refuses stays, and can be deleted", async () => {
  await client.control("POST faults", { path: "messages/*", status: 400, times: 1 });
  dispatch(messagesActions.onMessageSend("Refused", objectId));
  await until(isIdle);
  expect(client.takeAlerts()).toEqual(["Could not send message"]);
  await fetchPage(true);
  expect(shown().at(-1)).toBe("Refused");

  const [messageId = ""] = messagesSelectors
    .selectObjectMessageIdsInOrder(state(), { objectId })
    .slice(-1);
  dispatch(messagesActions.onMessageDelete(objectId, messageId));
  await until(isIdle);
  expect(shown()).not.toContain("Refused");
  expect(client.takeAlerts()).toEqual([]);
});

test("a reaction counts once, also from both of one's phones, and goes when it is chosen again", async () => {
  const messageId = await miaWrites("Shall we?");
  await until(() => shown().includes("Shall we?"));
  const otherPhone = await client.signInElsewhere("anna");
  const people = () =>
    messagesSelectors.selectMessageReactions(state(), { messageId }).get(":+1:", []);
  dispatch(messagesActions.onMessageReactionAdd(messageId, ":+1:"));
  expect(people()).toEqual([idOf("anna")]);
  await otherPhone.call(`PUT messages/${messageId}/reactions/${idOf("other")}`, {
    emojiCode: ":+1:",
  });
  await until(() => messagesSelectors.selectReactionsDataDomain(state()).has(idOf("other")));
  expect(people()).toEqual([idOf("anna")]);
  await until(isIdle);
  dispatch(messagesActions.onMessageReactionAdd(messageId, ":+1:"));
  expect(people()).toEqual([]);
  await until(isIdle);
  const changes = (await client.requests()).map(({ method, path }) => `${method} ${path}`);
  expect(changes.filter((change) => change.includes("/reactions/"))).toEqual([
    expect.stringContaining("PUT"),
    expect.stringContaining("PUT"),
    expect.stringContaining("DELETE"),
    expect.stringContaining("DELETE"),
  ]);
});

test("each picked file becomes a message, past one that is refused, and goes with it", async () => {
  await client.control("POST faults", { path: "files/signature", delayMs: 1, times: 1 });
  await client.control("POST faults", { path: "files/signature", status: 500, times: 1 });
  const files = ["a", "b", "c"].map((name) => ({
    uri: `data:text/plain,${name}`,
    type: "text/plain",
    name,
    size: 1,
  }));
  dispatch(messagesActions.onCreateMessagesWithFiles(files, objectId));
  await until(() => filesSelectors.selectFileInUploadName(state()) === null && isIdle());
  const names = messagesSelectors
    .selectObjectMessageIdsInOrder(state(), { objectId })
    .flatMap(
      (messageId) => chatSelectors.selectMessageFirstAttachmentId(state(), { messageId }) ?? [],
    )
    .map((fileId) => filesSelectors.selectFileName(state(), { fileId }));
  expect(names).toEqual(["a", "c"]);

  const [messageId = ""] = messagesSelectors
    .selectObjectMessageIdsInOrder(state(), { objectId })
    .slice(-1);
  const fileId = chatSelectors.selectMessageFirstAttachmentId(state(), { messageId });
  dispatch(messagesActions.onMessageDelete(objectId, messageId));
  await until(isIdle);
  const paths = (await client.requests()).map(({ method, path }) => `${method} ${path}`);
  expect(paths).toEqual(
    expect.arrayContaining([`DELETE messages/${messageId}`, `DELETE files/${fileId}`]),
  );
});

test("who writes about a card follows it, and a file there becomes one of the card's", async () => {
  const card = { taskId: idOf("Dark theme") };
  dispatch(tasksActions.onFetchTaskDetails(card.taskId));
  await until(isIdle);
  const followers = () => tasksSelectors.selectTaskFollowerIds(state(), card);
  expect(followers()).toEqual([]);
  dispatch(messagesActions.onMessageSend("Here is how", card.taskId));
  await until(isIdle);
  expect(followers()).toEqual([idOf("anna")]);

  const file = { uri: "data:text/plain,a", type: "text/plain", name: "a", size: 1 };
  const attached = () => tasksSelectors.selectTaskAttachmentsIds(state(), card).length;
  const before = attached();
  dispatch(messagesActions.onCreateMessagesWithFiles([file], card.taskId));
  await until(() => attached() !== before);
  expect(attached()).toBe(before + 1);
});

test("the late echo of an older read mark does not move a newer one back", async () => {
  const olderId = await miaWrites("Older");
  const messageId = await miaWrites("Newer");
  await until(() => shown().includes("Newer"));
  await client.control("POST faults", {
    path: "messages/*/*/messageRead",
    answerDelayMs: 300,
    times: 1,
  });
  dispatch(messagesActions.onUpdateMessageRead(objectId, messageId));
  const mark = { containerId: objectId, containerType: "project", userId: idOf("anna") };
  await client.control("POST feed", {
    action: "send",
    userId: idOf("anna"),
    message: {
      type: "message",
      entityType: "messageRead",
      operation: "UPDATE",
      entityId: "mark",
      body: { ...mark, messageId: olderId },
    },
  });
  await until(isIdle);
  expect(client.actions).toContain(messagesActions.onUpdateMessageReadData.type);
  expect(chatSelectors.selectLastReadMessageId(state(), { objectId })).toBe(messageId);
});

test("a late answer to an older question does not move a read mark back", async () => {
  const messageId = await miaWrites("Read this");
  await until(() => shown().includes("Read this"));
  const delay = (path: string, answerDelayMs: number) =>
    client.control("POST faults", { path, answerDelayMs, times: 1 });
  await delay("messages/*/*/metadata", 300);
  await delay("messages/*/*/messageRead", 600);
  dispatch(messagesActions.onFetchMessagesMetadata(objectId));
  await until(async () => (await client.requests()).some(({ path }) => path.endsWith("metadata")));
  dispatch(messagesActions.onUpdateMessageRead(objectId, messageId));
  await until(() => isIdle() && state().EditsModel.edits.length === 0);
  expect(chatSelectors.selectLastReadMessageId(state(), { objectId })).toBe(messageId);
});

test("an own message does not wait for a mark of each message that was read", async () => {
  const ids = [];
  for (const line of ["One", "Two", "Three", "Four"]) ids.push(await miaWrites(line));
  await client.control("DELETE requests");
  await client.control("POST faults", { path: "messages/*/*/messageRead", answerDelayMs: 200 });
  for (const id of ids) dispatch(messagesActions.onUpdateMessageRead(objectId, id));
  dispatch(messagesActions.onMessageSend("Mine", objectId));
  const marks = await until(async () => {
    const requests = await client.requests();
    const own = requests.findIndex(({ method }) => method === "PUT");
    const isMark = ({ path }: { path: string }) => path.endsWith("messageRead");
    const marked = requests.slice(0, own).filter(isMark);
    return own >= 0 && marked.map(({ body }) => body);
  });
  expect(marks).toEqual([{ messageId: ids[0] }, { messageId: ids[3] }]);
  await client.control("DELETE faults");
});

test("what was read on a slow line stays read if the newest message is deleted meanwhile", async () => {
  const ids = [await miaWrites("Look"), await miaWrites("Oops")];
  const spaceId = idOf("Website");
  const otherId = await mia.write("Look here", spaceId);
  await until(() => shown().includes("Oops"));
  await client.control("POST faults", { path: "tags/*", delayMs: 1000, times: 1 });
  dispatch(tagsActions.onUpdateTagName(idOf("bug"), "slow"));
  for (const id of ids) dispatch(messagesActions.onUpdateMessageRead(objectId, id));
  await mia.call(`DELETE messages/${ids[1]}`);
  dispatch(messagesActions.onUpdateMessageRead(spaceId, otherId)); // the user has opened another chat
  await until(() => isIdle() && !shown().includes("Oops"));
  const board = await (
    await client.signInElsewhere("anna")
  ).call(`GET _internal/projects/${objectId}/messageBoard`);
  expect(board.response).toMatchObject({ lastRead: { messageId: ids[0] } });
  await until(() => chatSelectors.selectLastReadMessageId(state(), { objectId }) === ids[0]);
});

test("a message becomes the first card of a new list", async () => {
  const messageId = await miaWrites("Order the cake");
  await until(() => shown().includes("Order the cake"));
  const spaceId = idOf("Website");
  const cardName = "Order the cake";
  dispatch(messagesActions.onConvertConversationMessageToTask({ messageId, spaceId, cardName }));
  await until(async () => (await client.requests()).some(({ path }) => path.startsWith("tasks/")));
  const made = (await client.requests())
    .filter(({ method, path }) => method === "PUT" && /^(taskLists|lists|tasks)\/[^/]+$/.test(path))
    .map(({ body }) => body);
  expect(made).toMatchObject([
    { name: "New list", projectId: spaceId },
    { name: cardName, projectId: spaceId, sourceMessageId: messageId },
  ]);
});
