import { useState, type ComponentType } from "react";
import type { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";

interface ProjectTabsProps {
  readonly projectId: string;
  readonly selectedTab: string;
  readonly onChangeTab: (tab: string) => void;
}

interface MoreMenuItem {
  readonly routeName: typeof Routes.PROJECT_SETTINGS | typeof Routes.PROJECT_MEMBERS;
}

export type ProjectTabsViewProps = Omit<ProjectTabsProps, "projectId"> &
  ReturnType<typeof useProjectTabs>;

export const withProjectTabsData = (View: ComponentType<ProjectTabsViewProps>) =>
  function ProjectTabsData({ projectId, ...tabs }: ProjectTabsProps) {
    return <View {...tabs} {...useProjectTabs(projectId)} />;
  };

function useProjectTabs(projectId: string) {
  const project = { projectId };
  const [isPopoverVisible, onSetIsPopoverVisible] = useState(false);
  const projectIsDirectChat = useSelector((state) =>
    projectsSelectors.selectProjectIsDirectChat(state, project),
  );
  return {
    projectColor: useSelector((state) => projectsSelectors.selectProjectColor(state, project)),
    projectIsGroupOrDirectChat: useSelector((state) =>
      projectsSelectors.selectProjectIsGroupOrDirectChat(state, project),
    ),
    projectIsDirectChat,
    isCurrentUserOwnConversation: useSelector((state) => {
      const [userId, partnerId] = projectsSelectors.selectProjectPeople(state, project);
      const isAlone = !partnerId && userId === usersSelectors.selectCurrentUserId(state);
      return projectIsDirectChat && isAlone;
    }),
    isPopoverVisible,
    onSetIsPopoverVisible,
    onMoreMenuItemClick: ({ routeName }: MoreMenuItem) => {
      onSetIsPopoverVisible(false);
      NavigationService.navigate(routeName, { projectId });
    },
  };
}
