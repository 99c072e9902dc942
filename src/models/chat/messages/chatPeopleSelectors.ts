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
import { groupEntries } from "@/store/tables";
import { compareTexts } from "@/store/texts";
import { timestampNow } from "@/store/time";
import { messagesSelectors, type MessageProps, type ObjectProps } from "./selectors";

const { selectCurrentUserId } = usersSelectors;
const { selectAllUserIdsExceptCurrent } = userListSelectors;
const { selectMessagesData, selectObjectKeyPressDataDomain, selectObjectReadDataDomain } =
  messagesSelectors;

/** Who has pressed no key for so long has stopped typing. */
const TYPING_WINDOW = 5000;

const selectObjectId = (_state: RootState, { objectId }: ObjectProps) => objectId;

/** The last message that each of the others has read. */
const selectObjectUsersRead = createKeyedSelector(
  ["objectId"],
  [selectObjectId, selectAllUserIdsExceptCurrent, selectObjectReadDataDomain],
  (objectId, userIds, readMarks) =>
    userIds.flatMap((userId) => {
      const messageId = readMarks.get(makeObjectReadId(objectId, userId));
      return messageId ? [{ userId, messageId }] : [];
    }),
);

const selectLastReadMessageId = (state: RootState, { objectId }: ObjectProps) =>
  selectObjectReadDataDomain(state).get(makeObjectReadId(objectId, selectCurrentUserId(state)));

/** Who has read how far in a chat, and who is typing. */
export const chatPeopleSelectors = {
  selectLastReadMessageId,
  selectLastReadMessageUserId: (state: RootState, props: ObjectProps) =>
    selectMessagesData(state).get(selectLastReadMessageId(state, props) ?? "")?.userId,
  selectObjectUsersRead,
  /** By message, those of the others who have read no further. */
  selectProjectMessagesUsersRead: createKeyedSelector(
    ["objectId"],
    [selectObjectUsersRead, messagesSelectors.selectObjectMessageIds, selectMessagesData],
    (marks, messageIds, messages): Table<string, Ids> => {
      const ownIds = new Set(messageIds);
      return groupEntries(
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

  /** Found anew when somebody presses a key, not as time passes. */
  selectObjectUsersKeypress: createKeyedSelector(
    ["objectId"],
    [selectObjectId, selectAllUserIdsExceptCurrent, selectObjectKeyPressDataDomain],
    (objectId, userIds, keyPresses): Ids =>
      userIds.filter((userId) => {
        const time = keyPresses.get(makeObjectKeyPressId(objectId, userId));
        return time !== undefined && timestampNow() - time < TYPING_WINDOW;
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
