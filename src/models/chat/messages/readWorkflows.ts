import { VendaroClient } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { edit, sendReadMark } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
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
    // Alone, so that the workflow of the spaces learns of it.
    yield* put(
      messagesActions.onUpdateMessageReadSuccess(messageId, objectId, type, userId, messageUserId),
    );
    yield* edit([messagesActions.onCreateMessageRead(objectId, userId, messageId)], () =>
      sendReadMark(restApiClient.updateMessageRead, type, objectId, messageId),
    );
  });
}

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
