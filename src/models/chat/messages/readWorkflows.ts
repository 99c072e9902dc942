import { asOneWrite } from "@/client/Callback";
import { VendaroClient } from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { edit, sendReadMark } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import { ResponseCode } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { messagesActions, type MessagesAction } from "./actions";
import { chatPeopleSelectors } from "./chatPeopleSelectors";
import { readContainerType } from "./containers";
import { messagesSelectors } from "./selectors";

const { restApiClient } = VendaroClient;
const { selectCurrentUserId } = usersSelectors;

/** The person has read a chat up to a message. */
export function* onUpdateMessageRead({
  objectId,
  messageId,
  objectType,
}: MessagesAction<"onUpdateMessageRead">): Workflow {
  yield* trackRequest("updateMessageRead", messageId, function* () {
    const type = yield* readContainerType(objectId, objectType);
    const userId = (yield* select(selectCurrentUserId)) ?? "";
    const messageUserId = yield* select(messagesSelectors.selectMessageUser, { messageId });
    const messageIds = yield* select(messagesSelectors.selectObjectMessageIdsInOrder, { objectId });
    const older = messageIds.slice(0, Math.max(0, messageIds.indexOf(messageId)));
    // Alone, so that the workflow of the spaces learns of it.
    yield* put(
      messagesActions.onUpdateMessageReadSuccess(messageId, objectId, type, userId, messageUserId),
    );
    yield* edit([messagesActions.onCreateMessageRead(objectId, userId, messageId)], () =>
      sendReadMark(markRead, type, objectId, [messageId, ...older.slice(-MOST_DELETED).reverse()]),
    );
  });
}

/** So many of the newest messages may be deleted by the time that the service hears of a mark. */
const MOST_DELETED = 3;

/** Marks the newest that the service still has: marks of older ones did not go out because of this one. */
const markRead = asOneWrite<[type: string, objectId: string, newestFirst: Ids], unknown>(
  (type, objectId, [id = ""]) => restApiClient.updateMessageRead.requestOf?.(type, objectId, id),
  (type, objectId, [id = "", ...older], done) =>
    restApiClient.updateMessageRead(type, objectId, id, (error) =>
      older.length > 0 && isRefusal(error, ResponseCode.RESOURCE_NOT_FOUND)
        ? markRead(type, objectId, older, done)
        : done(error),
    ),
);

/** Somebody has read a chat, perhaps the person on another phone. */
export function* onUpdateMessageReadData({
  containerId,
  userId,
  messageId,
}: MessagesAction<"onUpdateMessageReadData">): Workflow {
  const storedId = yield* select(chatPeopleSelectors.selectLastReadMessageId, {
    objectId: containerId,
  });
  const isOwn = userId === (yield* select(selectCurrentUserId));
  const isSending = yield* select(requestSelectors.selectRequestIsLoading, {
    requestType: "updateMessageRead" as const,
    objectId: storedId,
  });
  // The echo of an older mark must not move back one that is on its way. Its own echo counts: the
  // answer to an older question may have moved it back already.
  if (isOwn && isSending && messageId !== storedId) return;
  yield* put(messagesActions.onCreateMessageRead(containerId, userId, messageId));
}

/** The person is typing. */
export function* onUpdateMessageKeyPress({
  objectId,
  timestamp,
}: MessagesAction<"onUpdateMessageKeyPress">): Workflow {
  yield* trackRequest("updateMessageKeyPress", objectId, function* () {
    const type = yield* readContainerType(objectId);
    yield* cps(restApiClient.updateMessageKeyPress, type, objectId, timestamp);
    const result = successResult("onUpdateMessageKeyPressSuccess", { objectId, timestamp });
    yield* put(messagesActions.onUpdateMessageKeyPressSuccess(result));
  });
}
