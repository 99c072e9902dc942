import { useEffect, useEffectEvent, useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { FailurePlaceholder } from "@/components/common/FailurePlaceholder";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { useChange } from "@/components/common/hooks/useChange";
import { whenIdle } from "@/components/common/hooks/whenIdle";
import { Loader } from "@/components/common/indicators/Loader";
import { i18n } from "@/i18n/i18nSetup";
import { filesSelectors } from "@/models/chat/files/selectors";
import {
  getProjectWithPeopleQueryParams,
  projectWithPeopleRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useRoute } from "@/platform/navigators";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";
import type { ProjectViewProps } from "./ProjectView";
import { useProjectOpening, type ProjectRouteParams } from "./useProjectOpening";

interface ProjectScreenProps extends ProjectRouteParams {
  readonly selectedTab?: string | undefined;
}

/** Waits until the project of the route is there, then fetches it and keeps the tab that is open. */
export const withProjectScreenData = (View: ComponentType<ProjectViewProps>) => {
  function OpenProject({ projectId, tabOfRoute }: OpenProjectProps) {
    useVisit(projectId);
    return <View {...useProject(projectId)} {...useSelectedTab(tabOfRoute)} />;
  }

  return function ProjectScreenData({ selectedTab, ...route }: ProjectScreenProps) {
    const { projectId, failure } = useProjectOpening(route);
    if (failure) {
      return (
        <FailurePlaceholder
          text={failure}
          buttonText={i18n.t("Go to main page")}
          onPress={() => NavigationService.reset(Routes.PROJECT_LOADER)}
        />
      );
    }
    // Another project begins anew, with its own tab.
    return projectId ? (
      <OpenProject key={projectId} projectId={projectId} tabOfRoute={selectedTab} />
    ) : (
      <Loader containerStyles={{ flex: 1, justifyContent: "center" }} />
    );
  };
};

interface OpenProjectProps {
  readonly projectId: string;
  readonly tabOfRoute: string | undefined;
}

const useProject = (projectId: string) => ({
  projectId,
  isGroupChat: useSelector((state) =>
    projectsSelectors.selectProjectIsGroupChat(state, { projectId }),
  ),
  fileNameInUpload: useSelector(filesSelectors.selectFileInUploadName),
});

const refetch = {
  action: projectsActions.onFetchProject,
  paramsToInject: [
    { key: "projectId" },
    { key: "queryParams", defaultValue: getProjectWithPeopleQueryParams },
  ],
} as const;

/** Fetches what the person opens, tells the service of the visit, and lists a hidden conversation. */
function useVisit(projectId: string) {
  const store = useStore();
  const dispatch = useDispatch();
  useRefetchOnReconnect({ projectId }, refetch);

  const fetchOnce = useEffectEvent(() => {
    const request = { requestType: projectWithPeopleRequestType, objectId: projectId };
    if (requestSelectors.selectIsRequestRepeatable(store.getState(), request)) {
      dispatch(projectsActions.onFetchProject(projectId, getProjectWithPeopleQueryParams));
    }
  });
  useEffect(() => whenIdle(() => fetchOnce()), []);

  const conversationId = useSelector((state) => selectConversationId(state, projectId));
  useEffect(() => {
    if (conversationId) dispatch(projectsActions.onSetIsConversationVisible(conversationId, true));
  }, [conversationId, dispatch]);

  useEffect(() => {
    dispatch(projectsActions.onSetProjectLatestVisit(projectId));
  }, [projectId, dispatch]);
}

/** Null for a space, and until it is known who talks. */
function selectConversationId(state: RootState, projectId: string): string | null {
  const project = { projectId };
  const isConversation =
    projectsSelectors.selectProjectIsGroupOrDirectChat(state, project) &&
    projectsSelectors.selectProjectPeople(state, project).length > 0;
  return isConversation ? projectsSelectors.selectConversationIdByProjectId(state, project) : null;
}

function useSelectedTab(tabOfRoute: string | undefined) {
  const [selectedTab, onChangeTab] = useState(tabOfRoute ?? ProjectTabName.CHAT);
  // A link to the board leads there also from the chat of the same space.
  const { params } = useRoute();
  useChange(params, () => {
    if (tabOfRoute) onChangeTab(tabOfRoute);
  });
  return { selectedTab, onChangeTab };
}
