import { Map as Table } from "immutable";
import { usersActions } from "@/models/accounts/users/actions";
import { activitiesActions } from "@/models/live/activities/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { makeObjectKeyPressId } from "@/store/keys";
import { annaSignedInActions, acmeOpenedActions } from "../../../../test/startActions";
import { stateAfter } from "../../../../test/state";
import { messagesActions } from "./actions";
import { chatSelectors } from "./chatSelectors";
import { messagesSelectors } from "./selectors";

const objectId = "website";
const parseMarchTime = (time: string) => new Date(`2026-03-${time}`).getTime();

/** Stores messages in a chat. The keys are message ids. */
const createMessagesAction = (messages: Record<string, readonly [userId: string, time: string]>) =>
  messagesActions.onBatchMessagesData(
    Object.entries(messages).map(([id, [userId]]) => ({
      id,
      userId,
      containerId: objectId,
      text: id,
    })),
    Table(Object.entries(messages).map(([id, [, time]]) => [id, parseMarchTime(time)])),
  );

test("sorts the messages and the history of a chat by time, with a separator for each day", () => {
  const state = stateAfter(
    createMessagesAction({
      late: ["mia", "29T00:01"], // daylight saving time starts on this day
      early: ["mia", "28T23:59"],
      next: ["mia", "29T23:59"],
    }),
    messagesActions.onBatchLatestActiveUserConversations(
      Table({ [objectId]: ["notFetched"] }),
      Table({ notFetched: parseMarchTime("30T08:00") }),
    ),
    activitiesActions.onCreateActivityData("created", {
      containerId: objectId,
      createdAt: parseMarchTime("30T07:00"),
      type: "create",
      containerType: "project",
      targetType: "task",
    }),
  );
  const rows = (withActivities?: boolean) =>
    chatSelectors
      .selectMessageList(state, { objectId, ...(withActivities === false && { withActivities }) })
      .map(({ id, type }) =>
        type === "date-separator" ? new Date(Number(id.split("::")[1])).getDate() : id,
      );
  expect(rows()).toEqual([28, "early", 29, "late", "next", "created"]);
  expect(rows(false)).toEqual([28, "early", 29, "late", "next"]);
  expect(chatSelectors.selectLastMessageId(state, { objectId })).toBe("created");
  expect(chatSelectors.selectLastMessageUserId(state, { objectId, withActivities: false })).toBe(
    "mia",
  );
});

test("hides the author's name if the same user has just written the previous message", () => {
  const state = stateAfter(
    createMessagesAction({
      a: ["mia", "01T10:00"],
      b: ["mia", "01T10:10"],
      c: ["mia", "01T10:21"],
      d: ["anna", "01T10:21"],
    }),
  );
  const continuations = messagesSelectors.selectMessagesIsContinuation(state, { objectId });
  expect([...continuations.keys()]).toEqual(["b"]);
});

test("returns the last message that each other user has read, and the users who are typing", () => {
  const now = Date.now();
  const joinsAcme = (userId: string) => [
    usersActions.onCreateUser({ id: userId }),
    organizationsActions.onCreateUserInOrganizationData({
      userId,
      organizationId: "acme",
      userInOrganization: { id: `${userId} in acme`, entityStatus: "exists" },
    }),
  ];
  const state = stateAfter(
    ...annaSignedInActions,
    ...acmeOpenedActions,
    ...joinsAcme("mia"),
    ...joinsAcme("igor"),
    createMessagesAction({ a: ["mia", "01T10:00"] }),
    messagesActions.onCreateMessageRead(objectId, "anna", "a"),
    messagesActions.onCreateMessageRead(objectId, "mia", "a"),
    messagesActions.onCreateMessageRead(objectId, "igor", "gone"),
    messagesActions.onBatchMessageKeyPressData(
      Table([
        [makeObjectKeyPressId(objectId, "anna"), now],
        [makeObjectKeyPressId(objectId, "mia"), now],
        [makeObjectKeyPressId(objectId, "igor"), now - 6000],
      ]),
    ),
  );
  expect(chatSelectors.selectLastReadMessageId(state, { objectId })).toBe("a");
  expect(chatSelectors.selectProjectMessagesUsersRead(state, { objectId }).toObject()).toEqual({
    a: ["mia"],
  });
  expect(chatSelectors.selectObjectUsersKeypress(state, { objectId })).toEqual(["mia"]);
});
