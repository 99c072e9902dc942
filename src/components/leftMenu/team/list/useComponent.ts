import { Routes } from "@/client/routes";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { useFetchOnWorkspaceChange } from "@/components/leftMenu/section/useFetchOnWorkspaceChange";
import { organizationDirectAndGroupChatQueryParams } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { useDataPersister, useDataProvider } from "./teamNavLinkListDataHooks";

const conversationsRefetchConfig = {
  action: projectsActions.onGetOrganizationProjects,
  paramsToInject: [{ key: "params", defaultValue: organizationDirectAndGroupChatQueryParams }],
} as const;

const settingsRefetchConfig = {
  action: projectsActions.onGetConversationSettings,
  paramsToInject: [],
} as const;

export function useComponent() {
  const {
    conversationDescriptors,
    currentScene,
    currentConversationId,
    currentOrganizationId,
    isLoading,
  } = useDataProvider();
  const { onFetchTeamList, onGetConversationSettings } = useDataPersister();

  useFetchOnWorkspaceChange(currentOrganizationId, () => {
    onFetchTeamList();
    onGetConversationSettings();
  });
  useRefetchOnReconnect({}, conversationsRefetchConfig);
  useRefetchOnReconnect({}, settingsRefetchConfig);

  return {
    conversationDescriptors,
    isLoading,
    isSelected: (conversationId: string) =>
      currentScene === Routes.CONVERSATION && conversationId === currentConversationId,
  };
}
