import { Routes } from "@/client/routes";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { useFetchOnWorkspaceChange } from "@/components/leftMenu/section/useFetchOnWorkspaceChange";
import { notificationsActions } from "@/models/notifications/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import {
  getOrganizationProjectsQueryParams,
  useDataPersister,
  useDataProvider,
} from "./spacesNavListDataHooks";

const notificationRefetchConfig = {
  action: notificationsActions.onFetchChatNotificationSettingsTypes,
  paramsToInject: [],
} as const;

const spacesRefetchConfig = {
  action: projectsActions.onGetOrganizationProjects,
  paramsToInject: [{ key: "params", defaultValue: getOrganizationProjectsQueryParams }],
} as const;

export function useSpacesNavList() {
  const { spaceList, currentScene, currentProjectId, currentOrganizationId, isLoading } =
    useDataProvider();
  const { onFetchChatNotificationSettingsTypes, onFetchOrganizationProjects } = useDataPersister();

  useFetchOnWorkspaceChange(currentOrganizationId, () => {
    onFetchChatNotificationSettingsTypes();
    onFetchOrganizationProjects();
  });
  useRefetchOnReconnect({}, notificationRefetchConfig);
  useRefetchOnReconnect({}, spacesRefetchConfig);

  return {
    spaceList,
    isLoading,
    isSelected: (spaceId: string) =>
      currentScene === Routes.PROJECT && spaceId === currentProjectId,
  };
}
