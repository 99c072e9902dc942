import { defineActions, withImmediateViewUpdate } from "@/store/actions";
import type {
  ConversationViewData,
  LatestVisitedTasksData,
  ProjectListsData,
  ProjectTasksData,
  ProjectViewData,
  TasksData,
} from "./viewData";

export type ViewQuery = Readonly<{ fetchArchived: boolean }>;

const actions = defineActions("RequestModel", {
  onFetchUserInitialData: () => undefined,

  onFetchProjectViewData: (projectId: string, queryParams?: ViewQuery) => ({
    projectId,
    queryParams,
  }),
  onFetchProjectViewDataSuccess: (projectId: string, data: ProjectViewData) => ({
    projectId,
    data,
  }),
  onFetchConversationViewData: (
    projectId: string,
    conversationUserId: string,
    queryParams?: ViewQuery,
  ) => ({ projectId, conversationUserId, queryParams }),
  onFetchConversationViewDataSuccess: (projectId: string, data: ConversationViewData) => ({
    projectId,
    data,
  }),
  onFetchSpaceOrConversationViewData: (objectId: string, filterId?: string, force?: boolean) => ({
    objectId,
    filterId,
    force,
  }),

  onFetchProjectListsData: (projectId: string) => ({ projectId }),
  onFetchProjectListsDataSuccess: (projectId: string, data: ProjectListsData) => ({
    projectId,
    data,
  }),
  onFetchProjectTasksData: (projectId: string, queryParams: ViewQuery) => ({
    projectId,
    queryParams,
  }),
  onFetchProjectTasksDataSuccess: (projectId: string, data: ProjectTasksData) => ({
    projectId,
    data,
  }),
  onFetchProjectListsAndTasksData: (projectId: string) => ({ projectId }),
  onFetchListTasksData: (listId: string) => ({ listId }),
  onFetchListTasksDataSuccess: (data: TasksData) => ({ data }),

  // Only the web client dispatches these actions.
  onFetchUserLatestVisitedTasks: (count?: number) => ({ count }),
  onFetchUserLatestVisitedTasksSuccess: (data: LatestVisitedTasksData) => data,
  onFetchContainerFilesIfDidNotFetchAlready: (containerId: string, limit: number = 150) => ({
    containerId,
    limit,
  }),
  onFetchContainerFiles: (containerId: string, limit: number = 150) => ({ containerId, limit }),
  onFetchOrganizationTagsOverviewIfDidNotFetchAlready: (organizationId: string) => ({
    organizationId,
  }),
  onFetchLatestActiveUserConversations: (count: number = 20) => ({ count }),
  onInitDelayedRequests: () => undefined,
  onFetchArchivedProjectsViewData: () => undefined,
  onFetchExportedBoardCardsData: (projectId: string) => ({ projectId }),
});

/** Actions that fetch data for several domains at once, and that pass the responses to them. */
export const viewDataActions = {
  ...actions,
  onFetchLatestActiveUserConversations: withImmediateViewUpdate(
    actions.onFetchLatestActiveUserConversations,
  ),
  onInitDelayedRequests: withImmediateViewUpdate(actions.onInitDelayedRequests),
};
