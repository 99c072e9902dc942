import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { FailurePlaceholder } from "@/components/common/FailurePlaceholder";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { Loader } from "@/components/common/indicators/Loader";
import { i18n } from "@/i18n/i18nSetup";
import { filesSelectors } from "@/models/chat/files/selectors";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useRoute } from "@/platform/navigators";
import { useSelector } from "@/store/views";
import type { ProjectViewProps } from "./ProjectView";
import { useResolvedProject, type ProjectRouteParams } from "./useResolvedProject";
import { useProjectVisit } from "./useProjectVisit";

interface ProjectScreenProps extends ProjectRouteParams {
  readonly selectedTab?: string | undefined;
}

/** Shows a loader until the space or conversation of the route can be opened. */
export const withProjectScreenData = (View: ComponentType<ProjectViewProps>) => {
  function OpenProject({ projectId, routeTab }: OpenProjectProps) {
    useProjectVisit(projectId);
    return <View {...useProjectViewData(projectId)} {...useSelectedTab(routeTab)} />;
  }

  function ProjectOpening({ selectedTab, ...route }: ProjectScreenProps) {
    const { projectId, failure } = useResolvedProject(route);
    if (failure) {
      return (
        <FailurePlaceholder
          text={failure}
          buttonText={i18n.t("Go to main page")}
          onPress={() => NavigationService.reset(Routes.PROJECT_LOADER)}
        />
      );
    }
    // The key remounts the view for another space or conversation, so that its own tab opens.
    return projectId ? (
      <OpenProject key={projectId} projectId={projectId} routeTab={selectedTab} />
    ) : (
      <Loader containerStyles={{ flex: 1, justifyContent: "center" }} />
    );
  }

  return function ProjectScreenData(route: ProjectScreenProps) {
    // The key remounts this view for each route. Otherwise, the view would start with outdated
    // state, and could report a conversation as missing that the user has just started.
    return <ProjectOpening key={route.conversationId ?? route.projectId} {...route} />;
  };
};

interface OpenProjectProps {
  readonly projectId: string;
  readonly routeTab: string | undefined;
}

const useProjectViewData = (projectId: string) => ({
  projectId,
  isGroupChat: useSelector((state) =>
    projectsSelectors.selectProjectIsGroupChat(state, { projectId }),
  ),
  fileNameInUpload: useSelector(filesSelectors.selectFileInUploadName),
});

function useSelectedTab(tabOfRoute: string | undefined) {
  const [selectedTab, onChangeTab] = useState(tabOfRoute ?? ProjectTabName.CHAT);
  // Show the board if the user opens a link to it while the chat of the same space is open.
  const { params } = useRoute();
  useChangeEffect(params, () => {
    if (tabOfRoute) onChangeTab(tabOfRoute);
  });
  return { selectedTab, onChangeTab };
}
