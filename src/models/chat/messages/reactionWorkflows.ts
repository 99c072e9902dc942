import { VendaroClient } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { edit, send } from "@/store/edits/edit";
import { put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { trackRequest } from "@/store/requests/trackRequest";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import { messagesActions, type MessagesAction } from "./actions";
import { resolveContainerType } from "./containers";
import { messagesSelectors } from "./selectors";
import { trackChatUsage } from "./trackChatUsage";

const { restApiClient } = VendaroClient;

/** Adds the user's reaction to a message, or removes the reaction if it already exists. */
export function* onMessageReactionAdd({
  messageId,
  emojiCode,
}: MessagesAction<"onMessageReactionAdd">): Workflow {
  const isDone = yield* trackRequest(
    "addMessageReaction",
    messageId,
    function* () {
      const userId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
      const ownIds = yield* select(messagesSelectors.selectUserMessageReactionIds, {
        messageId,
        userId,
      });
      const knownIds = ownIds.get(emojiCode);
      if (knownIds) {
        for (const id of knownIds) {
          yield* put(messagesActions.onMessageReactionRemove(messageId, id));
        }
        return;
      }
      const reactionId = generateUuid("reaction");
      const reactionRecord = { messageId, userId, emojiCode };
      const added = successResult("onMessageReactionAddSuccess", {
        messageId,
        reactionId,
        reactionRecord,
      });
      yield* edit([messagesActions.onMessageReactionAddSuccess(added)], () =>
        send(restApiClient.addMessageReaction, messageId, userId, reactionId, emojiCode),
      );
    },
    {
      data: { messageId },
      onFailure: (error) =>
        messagesActions.onMessageReactionAddFailure(
          createActionResult({ code: "onMessageReactionAddFailure", error }),
        ),
    },
  );
  if (!isDone) return;
  const objectId = yield* select(messagesSelectors.selectMessageContainerId, { messageId });
  if (objectId) yield* trackChatUsage("reaction", objectId, yield* resolveContainerType(objectId));
}

export function* onMessageReactionRemove({
  messageId,
  reactionId,
}: MessagesAction<"onMessageReactionRemove">): Workflow {
  yield* trackRequest(
    "removeMessageReaction",
    messageId,
    function* () {
      const removed = successResult("onMessageReactionRemoveSuccess", { messageId, reactionId });
      yield* edit([messagesActions.onMessageReactionRemoveSuccess(removed)], () =>
        send(restApiClient.removeMessageReaction, messageId, reactionId),
      );
    },
    {
      data: { messageId },
      onFailure: (error) =>
        messagesActions.onMessageReactionRemoveFailure(
          createActionResult({ code: "onMessageReactionRemoveFailure", error }),
        ),
    },
  );
}
