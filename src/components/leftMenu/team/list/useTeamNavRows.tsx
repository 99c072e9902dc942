import { SectionSkeleton } from "@/components/leftMenu/section/SectionSkeleton";
import { TeamNavLinkListItem } from "./TeamNavLinkListItem";
import { useComponent } from "./useComponent";

/** Returns a row for each conversation of the user, even if it was never opened. */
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
