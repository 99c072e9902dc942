import { EntityType } from "@/client/entityEnums";
import { ActivityFeed, VendaroClient } from "@/client/serviceContainer";
import { call, cps, put, select, type Workflow } from "@/store/effects";
import { paginationSelectors } from "@/store/pagination/selectors";
import { RequestStatus } from "@/store/requests/requestEnums";
import type { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { messagesActions, type MessagesAction } from "./actions";
import { resolveContainerType, selectProjectOfChat } from "./containers";
import { parseMessageBoard, createReadAndTypingActions } from "./parseMessageBoard";
import { selectSortedMessages } from "./selectors";

const { restApiClient } = VendaroClient;

type BoardQuery = Pick<
  MessagesAction<"onFetchMessageBoard">,
  "containerId" | "limit" | "containerType" | "force"
>;

/** Fetches the newest messages. Later messages arrive through the feed, so one fetch is enough. */
export function* onFetchMessageBoardIfDidNotFetchAlready(query: BoardQuery): Workflow {
  const requestType = "initiallyFetchChatItems";
  const isRepeatable = yield* select(requestSelectors.selectIsEntityContainedRequestRepeatable, {
    requestType,
    objectId: query.containerId,
    ...(yield* select(selectProjectOfChat, query.containerId)),
  });
  if (!isRepeatable && !query.force) return;
  const isFeedOpening = ActivityFeed.isOpening();
  const isDone = yield* onFetchMessageBoard(query, requestType);
  if (!isDone || !isFeedOpening) return;
  // During the start of the app, another user may write after this response, but before the feed is
  // connected. Fetch the chat again, so that such a message is not missing.
  if (yield* call(ActivityFeed.waitForWelcome)) return; // after a reconnect, open chats are fetched anyway
  yield* onFetchMessageBoard({ ...query, force: true }, requestType);
}

/** Fetches the next older page of a chat, or the newest if none is stored or `force` is set. */
export function* onFetchMessageBoard(
  { containerId, limit = 20, containerType, force = false }: BoardQuery,
  requestType: RequestType = "fetchMoreChatItems",
): Workflow<boolean> {
  const stored = yield* select(paginationSelectors.selectEntityContainedRequestPageLastNext, {
    requestType: "getMessageBoard",
    objectId: containerId,
    ...(yield* select(selectProjectOfChat, containerId)),
  });
  const cursor = force ? undefined : stored;
  if (cursor === null) return false;
  return yield* trackFetch(
    requestType,
    containerId,
    function* () {
      const type = yield* resolveContainerType(containerId, containerType);
      const known = yield* select(selectMessagesOnService, containerId);
      const getMessageBoard =
        type === EntityType.TASK_DATA
          ? restApiClient.getTaskMessageBoard
          : restApiClient.getProjectMessageBoard;
      const isNewest = cursor === undefined;
      const response = yield* cps(getMessageBoard, containerId, cursor, limit, isNewest);
      yield* put(messagesActions.onFetchMessagesMetadata(containerId, type));
      return parseMessageBoard(response, { containerId, containerType: type, isNewest, known });
    },
    { data: { containerId }, isVital: true },
  );
}

/**
 * Returns the stored messages that the service has received. If a response does not contain one of
 * them, the message was deleted. This is not true of messages that are still being sent.
 */
function selectMessagesOnService(state: RootState, objectId: string) {
  return selectSortedMessages(state, { objectId }).flatMap(({ id, timestamp }) => {
    const status = requestSelectors.selectRequestStatus(state, {
      requestType: "sendMessage",
      objectId: id,
    });
    const isSentHere = status === RequestStatus.SUCCESS;
    return isSentHere || status === undefined ? [{ id, timestamp, isSentHere }] : [];
  });
}

/** Fetches the last message that each user has read in a chat, and who is typing. */
export function* onFetchMessagesMetadata({
  containerId,
  containerType,
}: MessagesAction<"onFetchMessagesMetadata">): Workflow {
  yield* trackFetch(
    "getMessagesMetadata",
    containerId,
    function* () {
      const type = yield* resolveContainerType(containerId, containerType);
      return createReadAndTypingActions(
        yield* cps(restApiClient.getMessagesMetadata, type, containerId),
        type,
      );
    },
    { data: { containerId } },
  );
}
