import { useEffect, useEffectEvent } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { messagesActions } from "@/models/chat/messages/actions";
import { selectProjectOfChat, type ContainerType } from "@/models/chat/messages/containers";
import { FIRST_PROJECT_NAME } from "@/models/spaces/projects/projectEnums";
import { paginationSelectors } from "@/store/pagination/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";

const messagesRefetchConfig = {
  action: messagesActions.onFetchMessageBoardIfDidNotFetchAlready,
  paramsToInject: [
    { key: "objectId" },
    { key: "limit", defaultValue: 20 },
    { key: "objectType" },
    { key: "force", defaultValue: true },
  ],
} as const;

export interface ChatObject {
  readonly objectId: string;
  readonly objectType: ContainerType;
}

/** Fetches the newest messages when a chat opens, and older messages on request. */
export function useMessageFetch({ objectId, objectType }: ChatObject, pageSize: number) {
  const store = useStore();
  const dispatch = useDispatch();
  const newestPage = { requestType: "initiallyFetchChatItems", objectId } as const;
  const olderPage = { requestType: "fetchMoreChatItems", objectId } as const;

  // Cursor for older messages. Undefined before the first response, null if there are none.
  const cursor = useSelector((state) =>
    paginationSelectors.selectEntityContainedRequestPageLastNext(state, {
      requestType: "getMessageBoard",
      objectId,
      ...selectProjectOfChat(state, objectId),
    }),
  );
  const isUpToDate = useSelector(
    (state) =>
      requestSelectors.selectRequestIsSuccess(state, newestPage) &&
      !requestSelectors.selectIsRequestDirty(state, newestPage),
  );
  const hasNewestFailed = useSelector((state) =>
    requestSelectors.selectRequestIsFailure(state, newestPage),
  );
  const hasOlderFailed = useSelector((state) =>
    requestSelectors.selectRequestIsFailure(state, olderPage),
  );
  const isFetchingOlder = useSelector((state) =>
    requestSelectors.selectRequestIsLoading(state, olderPage),
  );

  const fetchNewest = () => {
    if (objectId === FIRST_PROJECT_NAME) return;
    dispatch(
      messagesActions.onFetchMessageBoardIfDidNotFetchAlready(objectId, pageSize, objectType),
    );
  };
  const onFetchOlder = () => {
    // Read the store, because views receive changes with a delay, and could fetch a page twice.
    if (requestSelectors.selectRequestIsLoading(store.getState(), olderPage)) return;
    dispatch(messagesActions.onFetchMessageBoard(objectId, pageSize, objectType));
  };
  const isLoaded = cursor !== undefined;
  // If the user leaves a public space, the loaded pages of its chat become invalid, but the user
  // can still read the chat. So fetch it again. Select the number of the invalid fetch: a boolean
  // would not change if the next fetch became invalid before this view updates.
  const lostFetch = useSelector(
    (state) =>
      !isLoaded &&
      requestSelectors.selectRequestIsSuccess(state, newestPage) &&
      requestSelectors.selectRequestCount(state, newestPage),
  );
  const fetchNow = useEffectEvent(fetchNewest);
  useEffect(() => fetchNow(), []);
  useEffect(() => {
    if (lostFetch) fetchNow();
  }, [lostFetch]);
  useRefetchOnReconnect({ objectId, objectType }, messagesRefetchConfig);
  useChangeEffect(isUpToDate, () => {
    if (isUpToDate && hasOlderFailed) onFetchOlder();
  });

  return {
    isLoaded,
    isUpToDate,
    hasOlder: isLoaded && cursor !== null,
    isFetchingOlder,
    hasFailed: isLoaded ? hasOlderFailed : hasNewestFailed,
    onFetchOlder,
    onRetry: isLoaded ? onFetchOlder : fetchNewest,
  };
}
