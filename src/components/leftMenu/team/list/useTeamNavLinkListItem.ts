import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import { useDispatch, useSelector } from "@/store/views";

interface ConversationProps {
  readonly conversationId: string;
  readonly people: Ids;
}

export function useTeamNavLinkListItem({ conversationId, people }: ConversationProps) {
  const dispatch = useDispatch();
  const conversation = { conversationId };
  const conversationUserId = useSelector((state) =>
    projectsSelectors.selectDirectChatPartner(state, conversation),
  );
  const partner = { userId: conversationUserId };
  return {
    conversationUserId,
    /** A conversation has no project ID until it is first opened. Use its own ID until then. */
    projectId:
      useSelector((state) =>
        projectsSelectors.selectProjectIdByConversationId(state, conversation),
      ) ?? conversationId,
    isUserActive: useSelector((state) =>
      organizationsSelectors.selectIsUserActiveInCurrentOrganization(state, partner),
    ),
    isUserGuest: useSelector((state) =>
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
