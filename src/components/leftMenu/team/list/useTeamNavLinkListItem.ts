import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useStoreSelector } from "@/components/common/hooks/useStoreSelector";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import { useDispatch } from "@/store/views";

interface ConversationProps {
  readonly conversationId: string;
  readonly people: Ids;
}

export function useTeamNavLinkListItem({ conversationId, people }: ConversationProps) {
  const dispatch = useDispatch();
  const conversation = { conversationId };
  const conversationUserId = useStoreSelector((state) =>
    projectsSelectors.selectDirectChatPartner(state, conversation),
  );
  const partner = { userId: conversationUserId };
  return {
    conversationUserId,
    /** One that nobody has begun has no other id yet. */
    projectId:
      useStoreSelector((state) =>
        projectsSelectors.selectProjectIdByConversationId(state, conversation),
      ) ?? conversationId,
    isUserActive: useStoreSelector((state) =>
      organizationsSelectors.selectIsUserActiveInCurrentOrganization(state, partner),
    ),
    isUserGuest: useStoreSelector((state) =>
      organizationsSelectors.selectIsUserOrganizationGuest(state, partner),
    ),
    onPress: () => {
      dispatch(projectsActions.onCreateConversationIfDoesNotExist(people));
      requestAnimationFrame(() => {
        NavigationService.navigate(Routes.CONVERSATION, { conversationId });
        NavigationService.onCloseDrawer();
      });
    },
  };
}
