import { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import type { AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { createActionResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { messagesActions } from "./actions";
import { messagesFeedHandlers } from "./feed";
import { Message } from "./Message";
import { messagesReducer, type MessagesState } from "./reducer";

const initialState = messagesReducer(undefined, { type: "" });
const getMessagesStateAfter = (...actions: readonly AnyAction[]) =>
  stateAfter(...actions).MessagesModel;

const createFeedMessage = (body: object): EntityActivity => ({
  type: "message",
  entityType: "message",
  operation: "INSERT",
  entityId: "m1",
  optionalId: "s",
  body,
});
const serviceMessage = {
  id: "m1",
  senderId: "ann",
  containerType: "project",
  content: "Hi",
  createdAt: 5,
  // Fields that the app must ignore
  attachments: ["f1"],
  isBeingEdited: true,
};
const createMessageAction = messagesFeedHandlers.message.INSERT(createFeedMessage(serviceMessage));

test("shows the user's own message only once, even when the feed reports it again", () => {
  const sent = messagesActions.onMessageSendSuccess(
    createActionResult({
      isOk: true,
      data: {
        messageId: "m1",
        objectId: "s",
        message: Message.make({ id: "m1", userId: "ann", text: "H" }),
        createdAt: 4,
      },
    }),
  );
  const expected = {
    objectMessages: Table({ s: ["m1"] }),
    objectReadData: Table({ "messageRead::s::ann": "m1" }),
    messagesCreatedAt: Table({ m1: 5 }),
  };
  expect(getMessagesStateAfter(sent, createMessageAction)).toMatchObject(expected);
  expect(getMessagesStateAfter(createMessageAction, sent).objectMessages.get("s")).toEqual(["m1"]);
});

test("keeps the fields of a message that a feed update does not contain", () => {
  const hidden = messagesActions.onDeleteLinkPreviewSuccess("m1");
  const edited = messagesFeedHandlers.message.UPDATE(
    createFeedMessage({ id: "m1", content: "Ho", editedAt: 9 }),
  );
  expect(getMessagesStateAfter(createMessageAction, hidden, edited).messagesData.get("m1")).toEqual(
    Message.make({
      id: "m1",
      userId: "ann",
      text: "Ho",
      editTime: 9,
      containerId: "s",
      containerType: "project",
      isLinkPreviewEnabled: false,
    }),
  );
});

const page = (...ids: readonly string[]) =>
  messagesActions.onBatchMessagesData(
    ids.map((id) => ({ id, containerId: "s", text: { ops: [{ insert: id }] } })),
    Table(ids.map((id, place) => [id, place])),
  );

test("marks the previous message as last read when the last read message is deleted", () => {
  const read = messagesActions.onCreateMessageRead("s", "ann", "m2");
  const deleted = messagesFeedHandlers.message.DELETE(
    createFeedMessage({ containerId: "s", messageId: "m2" }),
  );
  const { objectReadData } = getMessagesStateAfter(page("m1", "m2", "m3"), read, deleted);
  expect(objectReadData).toEqual(Table({ "messageRead::s::ann": "m1" }));
});

const reactions = (...ids: readonly string[]) =>
  messagesActions.onBatchMessageReactionData(
    ids.map((id) => ({ id, messageId: "m1", userId: "ann", emojiCode: ":heart:" })),
  );

test("merges the pages of a chat, and does not change the state if a page is fetched again", () => {
  const state = getMessagesStateAfter(page("m2", "m3"), page("m1", "m2"), reactions("r1"));
  expect(state.objectMessages.get("s")).toEqual(["m2", "m3", "m1"]);
  const refetched = [page("m1", "m2"), reactions("r1")].reduce(messagesReducer, state);
  expect(refetched).toBe(state);
});

test("replaces stored reactions with fetched ones, and adds each reaction from the feed once", () => {
  const reaction = {
    ...createFeedMessage({ messageId: "m1", userId: "bob", emojiCode: ":+1:" }),
    entityId: "r3",
  };
  const { INSERT, UPDATE } = messagesFeedHandlers.messageReaction;
  const listed = (state: MessagesState) => state.messagesReactions.get("m1");
  const state = getMessagesStateAfter(reactions("r1", "r2"), reactions("r2"), INSERT(reaction));
  expect(listed(state)).toEqual(["r2", "r3"]);
  expect(messagesReducer(state, UPDATE(reaction))).toBe(state);
  expect(messagesReducer(state, UPDATE({ ...reaction, body: {} }))).toBe(state);
  const emptied = messagesActions.onBatchMessageReactionData([], ["m1"]);
  expect(listed(messagesReducer(state, emptied))).toEqual([]);
});

test("deletes all messages from the store when the user switches the workspace", () => {
  expect(
    getMessagesStateAfter(createMessageAction, reactions("r1"), appActions.onCleanModels()),
  ).toBe(initialState);
});
