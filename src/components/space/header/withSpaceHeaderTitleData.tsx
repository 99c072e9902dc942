import type { ComponentType } from "react";
import { i18n } from "@/i18n/i18nSetup";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector } from "@/store/views";

interface SpaceHeaderTitleProps {
  readonly projectId?: string | null | undefined;
  readonly conversationId?: string;
  readonly taskId?: string;
}

/** At most one of these. */
export interface SpaceHeaderTitleViewProps {
  readonly spaceName?: string;
  /** Of a group. */
  readonly conversationId?: string;
  readonly conversationWithUserId?: string | null | undefined;
}

export const withSpaceHeaderTitleData = (View: ComponentType<SpaceHeaderTitleViewProps>) => {
  const CardTitle = ({ taskId }: CardProps) => (
    <View spaceName={useSelector((state) => selectCardTitle(state, taskId))} />
  );
  const ProjectTitle = ({ id }: { readonly id: string }) => <View {...useProjectTitle(id)} />;

  return function SpaceHeaderTitleData({
    taskId,
    conversationId,
    projectId,
  }: SpaceHeaderTitleProps) {
    return taskId ? (
      <CardTitle taskId={taskId} />
    ) : (
      <ProjectTitle id={conversationId ?? projectId ?? ""} />
    );
  };
};

interface CardProps {
  readonly taskId: string;
}

/** Blank until the card has been fetched. */
function selectCardTitle(state: RootState, taskId: string): string {
  const details = { requestType: "getTaskDetails" as const, objectId: taskId };
  if (!requestSelectors.selectRequestIsSuccess(state, details)) return "";
  // A card may have moved since its route was opened.
  const projectId = tasksSelectors.selectProjectIdByTaskId(state, { taskId });
  return tasksSelectors.selectHasAccessToTask(state, { taskId })
    ? projectsSelectors.selectProjectName(state, { projectId })
    : i18n.t("Forbidden");
}

/** Takes the id of a space or conversation, or a conversation's id by its people. */
function useProjectTitle(objectId: string): SpaceHeaderTitleViewProps {
  const projectId = useSelector((state) =>
    projectsSelectors.selectProjectIdByObjectId(state, { objectId }),
  );
  const project = { projectId };
  const spaceName = useSelector((state) => projectsSelectors.selectProjectName(state, project));
  const isConversation = useSelector((state) =>
    projectsSelectors.selectProjectIsGroupOrDirectChat(state, project),
  );
  const people = useSelector((state) => projectsSelectors.selectProjectPeople(state, project));
  const conversationId = useSelector((state) =>
    projectsSelectors.selectConversationIdByProjectId(state, project),
  );
  const conversationWithUserId = useSelector((state) =>
    projectsSelectors.selectProjectChatPartner(state, project),
  );

  if (!isConversation) return spaceName ? { spaceName } : {};
  if (people.length > 2) return { conversationId };
  return { conversationWithUserId };
}
