import { useEffect, useEffectEvent, useState } from "react";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { projectViewRequestSelectors as selectors } from "@/models/loading/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { ExtensionNamespace } from "@/models/workspaces/extensions/extensionEnums";
import { RequestStatus } from "@/store/requests/requestEnums";
import type { RootState } from "@/store/rootState";
import { timestampNow } from "@/store/time";
import { useDispatch, useSelector, useStore } from "@/store/views";

/**
 * Cards that somebody moves here one by one may each ask for the whole board, on every phone that shows
 * it. For so many milliseconds after a fetch, the next one waits for more of them.
 */
const PAUSE = 5000;

/** What the board of a space or direct chat shows, which is fetched unless it is known. */
export function useBoard(objectId: string) {
  const project = { projectId: objectId };
  const isDirectChat = useSelector((state) =>
    projectsSelectors.selectProjectIsDirectChat(state, project),
  );
  const conversationUserId = useSelector((state) =>
    isDirectChat ? (projectsSelectors.selectProjectChatPartner(state, project) ?? null) : null,
  );
  const listIds = useSelector((state) =>
    isDirectChat
      ? listsSelectors.selectConversationListIds(state, { userId: conversationUserId })
      : listsSelectors.selectFilteredListIdsInOrder(state, project),
  );
  const isLoading = useIsLoading(objectId, isDirectChat, listIds.length === 0);

  const view = { ...project, isConversation: isDirectChat };
  // Which fetch is stale, and not just whether: the next one may be so too before this view hears of it.
  const staleFetch = useSelector(
    (state) =>
      selectors.selectProjectViewRequestIsDirty(state, view) &&
      selectors.selectProjectViewRequestCount(state, view),
  );
  const store = useStore();
  const dispatch = useDispatch();
  const isStale = useEffectEvent(() =>
    selectors.selectProjectViewRequestIsDirty(store.getState(), view),
  );
  const findPause = useEffectEvent(() => {
    if (!staleFetch) return 0;
    const lastTime = selectors.selectProjectViewRequestTimestamp(store.getState(), view);
    return Math.min(PAUSE, lastTime + PAUSE - timestampNow()); // the clock may have been set back
  });
  useEffect(() => {
    // Asked again once it is known that this is a chat, and whenever something may be missing.
    const fetchBoard = () =>
      void dispatch(viewDataActions.onFetchSpaceOrConversationViewData(objectId));
    const pause = findPause();
    if (pause <= 0) return fetchBoard();
    // The person may sign out meanwhile: then nothing is stale any more.
    const timer = setTimeout(() => isStale() && fetchBoard(), pause);
    return () => clearTimeout(timer);
  }, [objectId, isDirectChat, staleFetch, dispatch]);
  useEffect(() => {
    dispatch(extensionsActions.onFetchOrganizationExtensions([ExtensionNamespace.AGILE]));
  }, [dispatch]);

  return { projectId: objectId, listIds, isLoading, isDirectChat, conversationUserId };
}

/**
 * Only until the first answer. A board without lists that comes of a failure would look as if all were
 * lost, so that waits for the next try.
 */
function useIsLoading(projectId: string, isConversation: boolean, isEmpty: boolean): boolean {
  const [isAnswered, setIsAnswered] = useState(false);
  const progress = useSelector((state) => selectProgress(state, projectId, isConversation));
  if (progress === "answered" && !isAnswered) setIsAnswered(true);
  return progress === "first" || (progress === "again" && isEmpty && !isAnswered);
}

/** Which try is under way, or waits for its turn. */
function selectProgress(state: RootState, projectId: string, isConversation: boolean) {
  const view = { projectId, isConversation };
  const status = selectors.selectProjectViewRequestStatus(state, view);
  if (!status || selectors.selectProjectViewRequestIsLoadingInitially(state, view)) return "first";
  const isAnswered =
    status === RequestStatus.SUCCESS || selectors.selectProjectViewRequestIsRefused(state, view);
  return isAnswered ? "answered" : "again";
}
