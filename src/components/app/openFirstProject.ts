import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import { isProjectOrConversationOpen } from "@/navigation/isProjectOrConversationOpen";
import type { RootState } from "@/store/rootState";

/** Opens the user's first space or conversation, or a screen on which the user can create one. */
export function openFirstProject(state: RootState): void {
  const first = sortedSpacesSelectors.selectFirstProjectData(state);
  if (!first) {
    const [workspaceId] = userListSelectors.selectCurrentUserExistingOrganizationIds(state);
    NavigationService.reset(
      workspaceId ? Routes.FIRST_PROJECT_PLACEHOLDER : Routes.CREATE_NEW_WORKSPACE,
    );
    return;
  }
  if (isProjectOrConversationOpen()) return;
  const { projectId, projectType, conversationHash } = first;
  if (projectType === ProjectType.PROJECT) {
    NavigationService.navigate(Routes.PROJECT, { projectId });
  } else if (isProjectGroupOrDirectChatByType(projectType) && conversationHash) {
    NavigationService.navigate(Routes.CONVERSATION, { conversationId: conversationHash });
  } else {
    NavigationService.navigate(Routes.FIRST_PROJECT_PLACEHOLDER);
  }
}
