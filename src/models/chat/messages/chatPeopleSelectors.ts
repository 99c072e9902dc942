import type { Map as Table } from "immutable";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import {
  projectsDomainSelectors,
  type ProjectProps,
} from "@/models/spaces/projects/domainSelectors";
import { makeObjectKeyPressId, makeObjectReadId } from "@/store/keys";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { groupIntoTable } from "@/store/tables";
import { compareTexts } from "@/store/texts";
import { timestampNow } from "@/store/time";
import { messagesSelectors, type MessageProps, type ObjectProps } from "./selectors";

const { selectCurrentUserId } = usersSelectors;
const { selectAllUserIdsExceptCurrent } = userListSelectors;
const { selectMessagesData, selectObjectKeyPressDataDomain, selectObjectReadDataDomain } =
  messagesSelectors;

/** Time without a key press after which a user no longer counts as typing. */
const TYPING_TIMEOUT_MS = 5000;

const getObjectIdProp = (_state: RootState, { objectId }: ObjectProps) => objectId;

/** The last message that each other user has read in a chat. */
const selectObjectUsersRead = createKeyedSelector(
  ["objectId"],
  [getObjectIdProp, selectAllUserIdsExceptCurrent, selectObjectReadDataDomain],
  (objectId, userIds, readMarks) =>
    userIds.flatMap((userId) => {
      const messageId = readMarks.get(makeObjectReadId(objectId, userId));
      return messageId ? [{ userId, messageId }] : [];
    }),
);

const selectLastReadMessageId = (state: RootState, { objectId }: ObjectProps) =>
  selectObjectReadDataDomain(state).get(makeObjectReadId(objectId, selectCurrentUserId(state)));

/** Selectors for the messages that users have read in a chat, and for users who are typing. */
export const chatPeopleSelectors = {
  selectLastReadMessageId,
  selectLastReadMessageUserId: (state: RootState, props: ObjectProps) =>
    selectMessagesData(state).get(selectLastReadMessageId(state, props) ?? "")?.userId,
  selectObjectUsersRead,
  /** Ids of other users, by the id of the last message that they have read. */
  selectProjectMessagesUsersRead: createKeyedSelector(
    ["objectId"],
    [selectObjectUsersRead, messagesSelectors.selectObjectMessageIds, selectMessagesData],
    (marks, messageIds, messages): Table<string, Ids> => {
      const ownIds = new Set(messageIds);
      return groupIntoTable(
        marks
          .filter(({ messageId }) => ownIds.has(messageId) && messages.has(messageId))
          .map(({ messageId, userId }) => [messageId, userId]),
      );
    },
  ),
  selectUsersThatReadMessage: createKeyedSelector(
    ["messageId", "objectId"],
    [selectObjectUsersRead, (_state: RootState, { messageId }: MessageProps) => messageId],
    (marks, messageId): Ids =>
      marks
        .filter((mark) => mark.messageId === messageId)
        .map(({ userId }) => userId)
        .sort(compareTexts),
  ),

  /** Users who are typing. Updated only on a key press, so some may have stopped typing already. */
  selectObjectUsersKeypress: createKeyedSelector(
    ["objectId"],
    [getObjectIdProp, selectAllUserIdsExceptCurrent, selectObjectKeyPressDataDomain],
    (objectId, userIds, keyPresses): Ids =>
      userIds.filter((userId) => {
        const time = keyPresses.get(makeObjectKeyPressId(objectId, userId));
        return time !== undefined && timestampNow() - time < TYPING_TIMEOUT_MS;
      }),
  ),
  selectObjectLastKeyPressTimestamp: createKeyedSelector(
    ["projectId"],
    [
      (_state: RootState, { projectId }: ProjectProps) => projectId,
      projectsDomainSelectors.selectProjectPeople,
      selectObjectKeyPressDataDomain,
      selectCurrentUserId,
    ],
    (projectId, people, keyPresses, currentUserId) => {
      const times = people
        .filter((userId) => userId !== currentUserId)
        .flatMap((userId) => keyPresses.get(makeObjectKeyPressId(projectId, userId)) ?? []);
      return times.length > 0 ? Math.max(...times) : undefined;
    },
  ),
};
