import { EntityType } from "@/client/entityEnums";
import { messagesActions } from "@/models/chat/messages/actions";
import { clientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";
import { projectsActions } from "./projects/actions";
import { projectsSelectors } from "./selectors";

const client = clientForTestFile();
beforeAll(() => client.signIn("anna"));
// After a deletion, the app checks for unread messages within 10 seconds. Make that 1 second.
beforeAll(() => void jest.spyOn(Math, "random").mockReturnValue(0.1));

const projectId = idOf("Website");
const createMessageAction = (id: string, userId: string) =>
  messagesActions.onCreateMessageData({
    entityId: id,
    optionalId: projectId,
    body: {
      containerType: EntityType.PROJECT_DATA,
      senderId: idOf(userId),
      createdAt: Number(id),
    },
  });
const read = (messageId: string, author: string, reader = "anna") =>
  messagesActions.onUpdateMessageReadSuccess(
    messageId,
    projectId,
    EntityType.PROJECT_DATA,
    idOf(reader),
    idOf(author),
  );
const hasUnreadMessages = () =>
  projectsSelectors.selectProjectHasUnreadMessages(client.state(), { projectId });

/** Returns the number of requests for the list of chats with unread messages. */
const countUnreadRequests = async () =>
  (await client.requests()).filter(({ path }) => path.endsWith("/unreadMessages")).length;

test.each([
  {
    name: "unread after another user writes a message",
    news: [createMessageAction("2", "mia")],
    isUnread: true,
  },
  {
    name: "still read after the user writes a message",
    news: [createMessageAction("2", "anna")],
    isUnread: false,
  },
  {
    name: "read after the user reads the last message",
    news: [createMessageAction("2", "mia"), read("2", "mia")],
    isUnread: false,
  },
  {
    name: "unread if the user has read only an older message",
    news: [createMessageAction("2", "mia"), read("2", "mia"), read("1", "mia")],
    isUnread: true,
  },
  {
    name: "still unread after another user reads it",
    news: [createMessageAction("2", "mia"), read("2", "mia", "adam")],
    isUnread: true,
  },
])("marks the chat of a space as $name", ({ news, isUnread }) => {
  client.dispatch(createMessageAction("1", "mia"));
  client.dispatch(projectsActions.onSetProjectHasUnreadMessages(projectId, false));
  news.forEach(client.dispatch);
  expect(hasUnreadMessages()).toBe(isUnread);
});

/** Sends messages from Mia while the feed is silent, so that the app does not receive them. */
async function writeMissedMessages(...lines: readonly string[]) {
  const mia = await client.signInElsewhere("mia");
  await client.control("POST feed", { action: "silence" });
  const messageIds: string[] = [];
  for (const line of lines) messageIds.push(await mia.write(line));
  await client.control("POST feed", { action: "resume" });
  await client.control("DELETE requests");
  return messageIds;
}

async function markReadOnOtherDevice(...messageIds: readonly string[]) {
  const anna = await client.signInElsewhere("anna");
  for (const messageId of messageIds) {
    await anna.call(`PATCH messages/project/${projectId}/messageRead`, { messageId });
  }
}

test("asks the service whether a chat has unread messages if some of its messages are not loaded", async () => {
  const missedIds = await writeMissedMessages("Missed");
  const mia = await client.signInElsewhere("mia");
  const newestId = await mia.write("Newest");
  await until(hasUnreadMessages);

  await markReadOnOtherDevice(...missedIds);
  await until(countUnreadRequests);
  await until(client.isIdle);
  expect(hasUnreadMessages()).toBe(true);

  await mia.call(`DELETE messages/${newestId}`);
  await until(() => !hasUnreadMessages());
});

test("checks for unread messages only once after several messages were deleted", async () => {
  const mia = await client.signInElsewhere("mia");
  const messageIds = [await mia.write("Oops"), await mia.write("Sorry"), await mia.write("Again")];
  await until(hasUnreadMessages);
  await client.control("DELETE requests");
  const time = Date.now();
  for (const messageId of messageIds) await mia.call(`DELETE messages/${messageId}`);
  await until(() => !hasUnreadMessages());
  expect(await countUnreadRequests()).toBe(1);
  expect(Date.now() - time).toBeGreaterThan(1000);
});

test("checks for unread messages again if the user has read more of them during the first check", async () => {
  const [first = "", ...others] = await writeMissedMessages("One", "Two", "Three", "Four", "Five");
  client.dispatch(projectsActions.onSetProjectHasUnreadMessages(projectId, true));
  await client.control("POST faults", {
    path: "organizations/*/projects/*",
    responseDelayMs: 1000,
  });
  await markReadOnOtherDevice(first);
  await until(countUnreadRequests);
  await markReadOnOtherDevice(...others);
  await until(() => !hasUnreadMessages());
  expect(await countUnreadRequests()).toBe(2);
  await client.control("DELETE faults");
});

test("shows no alert if the check for unread messages fails after another user has deleted a message", async () => {
  const mia = await client.signInElsewhere("mia");
  const messageId = await mia.write("Oops");
  await until(hasUnreadMessages);
  await client.control("DELETE requests");
  await client.control("POST faults", {
    path: "organizations/*/projects/*",
    status: 500,
    times: 1,
  });
  await mia.call(`DELETE messages/${messageId}`);
  await until(() => !hasUnreadMessages());
  expect(await countUnreadRequests()).toBe(2);
  expect(client.alerts()).toEqual([]);
});
