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
 * Minimum time in milliseconds between two fetches of an open board. Without this limit, each card
 * that another user moves to the board could trigger a fetch on every device that shows it.
 */
const MIN_FETCH_INTERVAL_MS = 5000;

/** Returns the data for a board. Fetches the board if it is not loaded yet or may be outdated. */
export function useKanbanBoard(objectId: string) {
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
  const isLoading = useIsBoardLoading(objectId, isDirectChat, listIds.length === 0);

  const view = { ...project, isConversation: isDirectChat };
  // Select which fetch is outdated, and not only whether one is. Views receive changes with a
  // delay, so a boolean could seem unchanged although the next fetch is outdated too.
  const outdatedFetchNumber = useSelector(
    (state) =>
      selectors.selectProjectViewRequestIsDirty(state, view) &&
      selectors.selectProjectViewRequestCount(state, view),
  );
  const store = useStore();
  const dispatch = useDispatch();
  const isOutdated = useEffectEvent(() =>
    selectors.selectProjectViewRequestIsDirty(store.getState(), view),
  );
  const getFetchDelay = useEffectEvent(() => {
    if (!outdatedFetchNumber) return 0;
    const lastTime = selectors.selectProjectViewRequestTimestamp(store.getState(), view);
    // Never wait longer than usual, even if the device's clock was set back since the last fetch.
    return Math.min(MIN_FETCH_INTERVAL_MS, lastTime + MIN_FETCH_INTERVAL_MS - timestampNow());
  });
  useEffect(() => {
    // Fetch on mount, when a direct chat is recognised, and whenever the board may be outdated.
    const fetchBoard = () =>
      void dispatch(viewDataActions.onFetchSpaceOrConversationViewData(objectId));
    const fetchDelay = getFetchDelay();
    if (fetchDelay <= 0) return fetchBoard();
    // Check again, because the board may have been updated, or the user may have signed out.
    const timer = setTimeout(() => isOutdated() && fetchBoard(), fetchDelay);
    return () => clearTimeout(timer);
  }, [objectId, isDirectChat, outdatedFetchNumber, dispatch]);
  useEffect(() => {
    dispatch(extensionsActions.onFetchOrganizationExtensions([ExtensionNamespace.AGILE]));
  }, [dispatch]);

  return { projectId: objectId, listIds, isLoading, isDirectChat, conversationUserId };
}

/**
 * Whether to show a loader instead of the board. After the first response, the board stays visible.
 * If the first fetch fails and no lists are stored, the loader stays until a later fetch succeeds.
 * An empty board would look as if all lists had been deleted.
 */
function useIsBoardLoading(projectId: string, isConversation: boolean, isEmpty: boolean): boolean {
  const [isAnswered, setIsAnswered] = useState(false);
  const progress = useSelector((state) =>
    selectBoardFetchProgress(state, projectId, isConversation),
  );
  if (progress === "answered" && !isAnswered) setIsAnswered(true);
  return progress === "first" || (progress === "again" && isEmpty && !isAnswered);
}

/** Returns "answered" after a response, "first" until the first fetch ends, or else "again". */
function selectBoardFetchProgress(state: RootState, projectId: string, isConversation: boolean) {
  const view = { projectId, isConversation };
  const status = selectors.selectProjectViewRequestStatus(state, view);
  if (!status || selectors.selectProjectViewRequestIsLoadingInitially(state, view)) return "first";
  const isAnswered =
    status === RequestStatus.SUCCESS || selectors.selectProjectViewRequestIsRefused(state, view);
  return isAnswered ? "answered" : "again";
}
