import { SectionSkeleton } from "@/components/leftMenu/section/SectionSkeleton";
import { SpaceNavListItem } from "./SpaceNavListItem";
import { useSpacesNavList } from "./useSpacesNavList";

/** Returns a row for each space of which the user is a member. */
export function useSpacesNavRows() {
  const { spaceList, isLoading, isSelected } = useSpacesNavList();
  if (isLoading) return [<SectionSkeleton key="loading spaces" />];
  return spaceList.map((spaceId) => (
    <SpaceNavListItem key={spaceId} spaceId={spaceId} isSelected={isSelected(spaceId)} />
  ));
}
