import { tagsActions } from "@/models/cards/tags/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { filesSelectors } from "@/models/chat/files/selectors";
import { clientForTestFile } from "../../../../test/client";
import type { OtherUser } from "../../../../test/otherUser";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { messagesActions } from "./actions";
import { chatSelectors } from "./chatSelectors";
import { messagesSelectors } from "./selectors";

const client = clientForTestFile();
const { dispatch, isIdle, state } = client;

const objectId = idOf("anna mia");
let mia: OtherUser;

const getShownTexts = (chatId = objectId) =>
  messagesSelectors
    .selectObjectMessageIdsInOrder(state(), { objectId: chatId })
    .map((messageId) => chatSelectors.selectParsedMessageText(state(), { messageId }));
const fetchStoredTexts = async () => {
  const board = await mia.call(`GET _internal/projects/${objectId}/messageBoard?limit=50`);
  return (board.response as { messages: { content: string }[] }).messages.map(
    ({ content }) => content,
  );
};

const writeAsMia = (content: string) => mia.write(content, objectId);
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

test("after missed updates, shows a chat without gaps and without deleted messages", async () => {
  dispatch(messagesActions.onFetchMessageBoardIfDidNotFetchAlready(objectId, 1));
  await until(isIdle);
  expect(getShownTexts()).toEqual(["Show me tomorrow.", "Lunch at one?"]);
  await fetchPage();
  expect(getShownTexts()).toHaveLength(4);

  await client.control("POST feed", { action: "silence" });
  const deletedId = await writeAsMia("No, at two");
  const readId = await writeAsMia("At three");
  const anna = await client.signInElsewhere("anna");
  await anna.call(`PATCH messages/project/${objectId}/messageRead`, { messageId: readId });
  await fetchPage(true);
  expect(getShownTexts()).toEqual(["No, at two", "At three"]); // older messages come back with the next page
  await fetchPage();
  expect(getShownTexts().slice(0, 2)).toEqual(["Show me tomorrow.", "Lunch at one?"]);

  await mia.call(`DELETE messages/${deletedId}`);
  await fetchPage(true);
  expect(getShownTexts()).toEqual(["Show me tomorrow.", "Lunch at one?", "At three"]);
  await client.control("POST feed", { action: "resume" });
});

test("fetches messages that were missed while offline, and shows them before the user's newer message", async () => {
  await client.control("POST feed", { action: "silence" });
  await writeAsMia("Missed");
  dispatch(messagesActions.onMessageSend("Mine", objectId));
  await until(isIdle);
  await client.control("POST feed", { action: "resume" });
  dispatch(messagesActions.onFetchMessageBoard(objectId, 1, undefined, true));
  await until(isIdle);
  expect(getShownTexts()).toEqual(["Mine"]);
  await fetchPage();
  expect(getShownTexts().slice(-2)).toEqual(["Missed", "Mine"]);
});

test("while offline, shows new messages immediately, and later sends each of them once and in order", async () => {
  await client.control("POST faults", { path: "messages/*", drop: true, times: 1 });
  await client.control("POST faults", { path: "messages/*", dropResponse: true, times: 1 });
  const texts = ["One", "Two <3", "Three"];
  for (const text of texts) dispatch(messagesActions.onMessageSend(text, objectId));
  expect(getShownTexts().slice(-3)).toEqual(texts);
  await until(async () => (await fetchStoredTexts()).includes("Three"));
  expect((await fetchStoredTexts()).slice(-3)).toEqual(texts);
  await until(isIdle);
  expect(getShownTexts().slice(-3)).toEqual(texts);
  expect(chatSelectors.selectLastReadMessageId(state(), { objectId })).toBe(
    messagesSelectors.selectObjectMessageIdsInOrder(state(), { objectId }).at(-1),
  );
});

test("shows a new message last, even if the clock of the device is slow", async () => {
  const chatId = idOf("Website");
  const receiveMessage = (content: string, inSeconds: number) => {
    const body = { containerType: "project", content, createdAt: Date.now() + inSeconds * 1000 };
    dispatch(messagesActions.onCreateMessageData({ entityId: content, optionalId: chatId, body }));
  };
  receiveMessage("Ready?", 60);
  dispatch(messagesActions.onMessageSend("Yes", chatId));
  receiveMessage("And now?", 70);
  expect(getShownTexts(chatId).slice(-3)).toEqual(["Ready?", "And now?", "Yes"]);
  await until(isIdle);
});

test("a message that the service has refused stays visible until the user deletes it", async () => {
  await client.control("POST faults", { path: "messages/*", status: 400, times: 1 });
  dispatch(messagesActions.onMessageSend("Refused", objectId));
  await until(isIdle);
  expect(client.takeAlerts()).toEqual(["Could not send message"]);
  await fetchPage(true);
  expect(getShownTexts().at(-1)).toBe("Refused");

  const [messageId = ""] = messagesSelectors
    .selectObjectMessageIdsInOrder(state(), { objectId })
    .slice(-1);
  dispatch(messagesActions.onMessageDelete(objectId, messageId));
  await until(isIdle);
  expect(getShownTexts()).not.toContain("Refused");
  expect(client.takeAlerts()).toEqual([]);
});

test("counts a reaction only once if the user has added it on two devices", async () => {
  const messageId = await writeAsMia("Shall we?");
  await until(() => getShownTexts().includes("Shall we?"));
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

test("sends each selected file as a message of its own, even if one upload fails", async () => {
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

test("writing in the chat of a card makes the user a follower, and attaches sent files to the card", async () => {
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

test("messages stay read when a late feed message reports only an older message as read", async () => {
  const olderId = await writeAsMia("Older");
  const messageId = await writeAsMia("Newer");
  await until(() => getShownTexts().includes("Newer"));
  await client.control("POST faults", {
    path: "messages/*/*/messageRead",
    responseDelayMs: 300,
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

test("messages stay read when an outdated response arrives", async () => {
  const messageId = await writeAsMia("Read this");
  await until(() => getShownTexts().includes("Read this"));
  const delay = (path: string, responseDelayMs: number) =>
    client.control("POST faults", { path, responseDelayMs, times: 1 });
  await delay("messages/*/*/metadata", 300);
  await delay("messages/*/*/messageRead", 600);
  dispatch(messagesActions.onFetchMessagesMetadata(objectId));
  await until(async () => (await client.requests()).some(({ path }) => path.endsWith("metadata")));
  dispatch(messagesActions.onUpdateMessageRead(objectId, messageId));
  await until(() => isIdle() && state().EditsModel.edits.length === 0);
  expect(chatSelectors.selectLastReadMessageId(state(), { objectId })).toBe(messageId);
});

test("reports only the last message as read when the user reads several messages quickly", async () => {
  const ids = [];
  for (const line of ["One", "Two", "Three", "Four"]) ids.push(await writeAsMia(line));
  await client.control("DELETE requests");
  await client.control("POST faults", { path: "messages/*/*/messageRead", responseDelayMs: 200 });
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

test("messages stay read if the newest one is deleted before the app reports it as read", async () => {
  const ids = [await writeAsMia("Look"), await writeAsMia("Oops")];
  const spaceId = idOf("Website");
  const otherId = await mia.write("Look here", spaceId);
  await until(() => getShownTexts().includes("Oops"));
  await client.control("POST faults", { path: "tags/*", delayMs: 1000, times: 1 });
  dispatch(tagsActions.onUpdateTagName(idOf("bug"), "slow"));
  for (const id of ids) dispatch(messagesActions.onUpdateMessageRead(objectId, id));
  await mia.call(`DELETE messages/${ids[1]}`);
  dispatch(messagesActions.onUpdateMessageRead(spaceId, otherId)); // the user has opened another chat
  await until(() => isIdle() && !getShownTexts().includes("Oops"));
  const board = await (
    await client.signInElsewhere("anna")
  ).call(`GET _internal/projects/${objectId}/messageBoard`);
  expect(board.response).toMatchObject({ lastRead: { messageId: ids[0] } });
  await until(() => chatSelectors.selectLastReadMessageId(state(), { objectId }) === ids[0]);
});

test("creates a card from a message, in a new list", async () => {
  const messageId = await writeAsMia("Order the cake");
  await until(() => getShownTexts().includes("Order the cake"));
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
