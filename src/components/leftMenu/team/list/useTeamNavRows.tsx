import { SectionSkeleton } from "@/components/leftMenu/section/SectionSkeleton";
import { TeamNavLinkListItem } from "./TeamNavLinkListItem";
import { useComponent } from "./useComponent";

/** The person's conversations in the current workspace, also those that nobody has begun. */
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
