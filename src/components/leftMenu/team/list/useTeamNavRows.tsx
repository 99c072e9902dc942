import { SectionSkeleton } from "@/components/leftMenu/section/SectionSkeleton";
import { TeamNavLinkListItem } from "./TeamNavLinkListItem";
import { useComponent } from "./useComponent";

/** Returns a row for each conversation, including direct chats that do not exist yet. */
export function useTeamNavRows() {
  const { conversationDescriptors, isLoading, isSelected } = useComponent();
  if (isLoading) return [<SectionSkeleton key="loading conversations" />];
  return conversationDescriptors.map(({ conversationId, people, type }) => (
    <TeamNavLinkListItem
      key={conversationId}
      conversationId={conversationId}
      people={people}
      type={type}
      isSelected={isSelected(conversationId)}
    />
  ));
}
