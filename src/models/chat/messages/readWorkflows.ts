import { markAsSingleWrite } from "@/client/Callback";
import { VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { edit, sendMarkAsRead } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import { ResponseCode } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { messagesActions, type MessagesAction } from "./actions";
import { chatPeopleSelectors } from "./chatPeopleSelectors";
import { resolveContainerType } from "./containers";
import { messagesSelectors } from "./selectors";

const { restApiClient } = VendaroClient;
const { selectCurrentUserId } = usersSelectors;

/** Stores that the user has read a chat up to this message, and sends that to the service. */
export function* onUpdateMessageRead({
  objectId,
  messageId,
  objectType,
}: MessagesAction<"onUpdateMessageRead">): Workflow {
  yield* trackRequest("updateMessageRead", messageId, function* () {
    const type = yield* resolveContainerType(objectId, objectType);
    const userId = (yield* select(selectCurrentUserId)) ?? "";
    const messageUserId = yield* select(messagesSelectors.selectMessageUser, { messageId });
    const messageIds = yield* select(messagesSelectors.selectObjectMessageIdsInOrder, { objectId });
    const older = messageIds.slice(0, Math.max(0, messageIds.indexOf(messageId)));
    // Workflows don't receive the actions of an edit, but the one for unread chats needs this one.
    yield* put(
      messagesActions.onUpdateMessageReadSuccess(messageId, objectId, type, userId, messageUserId),
    );
    yield* edit([messagesActions.onCreateMessageRead(objectId, userId, messageId)], () =>
      sendMarkAsRead(reportLastReadMessage, type, objectId, [
        messageId,
        ...older.slice(-MAX_FALLBACK_MESSAGES).reverse(),
      ]),
    );
  });
}

/** Maximum number of earlier messages to try if the last read message was deleted. */
const MAX_FALLBACK_MESSAGES = 3;

/**
 * Reports the last message that the user has read. If it was deleted, reports the message before
 * it, because this report may have replaced an older, unsent report in the outbox.
 */
const reportLastReadMessage = markAsSingleWrite<
  [type: string, objectId: string, newestFirst: Ids],
  unknown
>(
  (type, objectId, [id = ""]) => restApiClient.updateMessageRead.buildRequest?.(type, objectId, id),
  (type, objectId, [id = "", ...older], done) =>
    restApiClient.updateMessageRead(type, objectId, id, (error) =>
      older.length > 0 && hasErrorCode(error, ResponseCode.RESOURCE_NOT_FOUND)
        ? reportLastReadMessage(type, objectId, older, done)
        : done(error),
    ),
);

/** Handles a feed message that a chat was read, maybe by the app's user on another device. */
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
  // While the app reports a message as read, ignore echoes of older reports. They would make newer
  // messages unread. But store the current report again, in case an old response overwrote it.
  if (isOwn && isSending && messageId !== storedId) return;
  yield* put(messagesActions.onCreateMessageRead(containerId, userId, messageId));
}

/** Reports to the service that the user is typing. */
export function* onUpdateMessageKeyPress({
  objectId,
  timestamp,
}: MessagesAction<"onUpdateMessageKeyPress">): Workflow {
  yield* trackRequest("updateMessageKeyPress", objectId, function* () {
    const type = yield* resolveContainerType(objectId);
    yield* cps(restApiClient.updateMessageKeyPress, type, objectId, timestamp);
    const result = successResult("onUpdateMessageKeyPressSuccess", { objectId, timestamp });
    yield* put(messagesActions.onUpdateMessageKeyPressSuccess(result));
  });
}
