import type { ComponentType } from "react";
import { selectCardScreenState } from "@/components/card/opening/cardScreenState";
import { i18n } from "@/i18n/i18nSetup";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector } from "@/store/views";

interface SpaceHeaderTitleProps {
  readonly projectId?: string | null | undefined;
  readonly conversationId?: string;
  readonly taskId?: string;
}

/** Name for the header's title. At most one of these fields is set. */
export interface SpaceHeaderTitleViewProps {
  readonly spaceName?: string;
  /** ID of a group chat. */
  readonly conversationId?: string;
  readonly conversationWithUserId?: string | null | undefined;
}

export const withSpaceHeaderTitleData = (View: ComponentType<SpaceHeaderTitleViewProps>) => {
  const CardTitle = ({ taskId }: CardTitleProps) => (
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

interface CardTitleProps {
  readonly taskId: string;
}

/**
 * Returns the title above a card: empty while the card is loading, "Forbidden" without access, and
 * otherwise the name of the card's space. Later fetches of the card don't change the title.
 */
function selectCardTitle(state: RootState, taskId: string): string {
  const opening = selectCardScreenState(state, taskId);
  if (opening === "forbidden") return i18n.t("Forbidden");
  if (opening !== "open") return "";
  // Don't use the space from the route. The card may have been moved since the route was opened.
  const projectId = tasksSelectors.selectProjectIdByTaskId(state, { taskId });
  return projectsSelectors.selectProjectName(state, { projectId });
}

/** Accepts a project ID, or the conversation ID that is derived from the members' IDs. */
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
  const newChatPartnerId = useSelector((state) => selectNewChatPartnerId(state, objectId));

  if (isConversation) return people.length > 2 ? { conversationId } : { conversationWithUserId };
  return spaceName ? { spaceName } : { conversationWithUserId: newChatPartnerId };
}

/**
 * Returns the other user of a direct chat. Works before the chat is in the store, because the
 * conversation ID is derived from the members' IDs.
 */
function selectNewChatPartnerId(state: RootState, conversationId: string) {
  const conversation = { conversationId };
  const people = projectsSelectors.selectConversationPeople(state, conversation);
  return people.length > 0
    ? projectsSelectors.selectDirectChatPartner(state, conversation)
    : undefined;
}
