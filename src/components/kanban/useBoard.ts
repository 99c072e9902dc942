import { useEffect } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { projectViewRequestSelectors } from "@/models/loading/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { ExtensionNamespace } from "@/models/workspaces/extensions/extensionEnums";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";

const refetch = {
  action: viewDataActions.onFetchSpaceOrConversationViewData,
  paramsToInject: [{ key: "objectId" }],
} as const;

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
  const isLoading = useSelector((state) => selectIsLoading(state, objectId, isDirectChat));

  const dispatch = useDispatch();
  useEffect(() => {
    // Asked again once it is known that this is a chat.
    dispatch(viewDataActions.onFetchSpaceOrConversationViewData(objectId));
  }, [objectId, isDirectChat, dispatch]);
  useEffect(() => {
    dispatch(extensionsActions.onFetchOrganizationExtensions([ExtensionNamespace.AGILE]));
  }, [dispatch]);
  useRefetchOnReconnect({ objectId }, refetch);

  return { projectId: objectId, listIds, isLoading, isDirectChat, conversationUserId };
}

/** Only the first time, and also before the question is on its way. */
function selectIsLoading(state: RootState, projectId: string, isConversation: boolean): boolean {
  const view = { projectId, isConversation };
  return (
    projectViewRequestSelectors.selectProjectViewRequestStatus(state, view) === undefined ||
    projectViewRequestSelectors.selectProjectViewRequestIsLoadingInitially(state, view)
  );
}
