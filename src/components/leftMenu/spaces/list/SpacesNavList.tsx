import { memo } from "react";
import { SectionSkeleton } from "@/components/leftMenu/section/SectionSkeleton";
import { SpaceNavListItem } from "./SpaceNavListItem";
import { useSpacesNavList } from "./useSpacesNavList";

/** The spaces of the current workspace to which the person belongs. */
export const SpacesNavList = memo(function SpacesNavList() {
  const { spaceList, isLoading, isSelected } = useSpacesNavList();
  if (isLoading) return <SectionSkeleton />;
  return spaceList.map((spaceId) => (
    <SpaceNavListItem key={spaceId} spaceId={spaceId} isSelected={isSelected(spaceId)} />
  ));
});
