import type { ComponentType } from "react";
import { selectCardOpening } from "@/components/card/opening/cardOpening";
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

/** Says the same as the screen below, which stays open while the card is fetched again. */
function selectCardTitle(state: RootState, taskId: string): string {
  const opening = selectCardOpening(state, taskId);
  if (opening === "forbidden") return i18n.t("Forbidden");
  if (opening !== "open") return "";
  // A card may have moved since its route was opened.
  const projectId = tasksSelectors.selectProjectIdByTaskId(state, { taskId });
  return projectsSelectors.selectProjectName(state, { projectId });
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
  const partnerToBe = useSelector((state) => selectPartnerToBe(state, objectId));

  if (isConversation) return people.length > 2 ? { conversationId } : { conversationWithUserId };
  return spaceName ? { spaceName } : { conversationWithUserId: partnerToBe };
}

/** Until a conversation is found or begun, only its id tells who is in it. */
function selectPartnerToBe(state: RootState, conversationId: string) {
  const conversation = { conversationId };
  const people = projectsSelectors.selectConversationPeople(state, conversation);
  return people.length > 0
    ? projectsSelectors.selectDirectChatPartner(state, conversation)
    : undefined;
}
