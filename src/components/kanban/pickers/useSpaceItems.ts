import type { PickerItem } from "@/components/common/PickerField";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { createSelector } from "@/store/selectors";
import { useSelector } from "@/store/views";

const { selectProjectNames } = projectsDomainSelectors;

const toItem = (value: string, name: string | undefined): PickerItem => ({
  label: name || "New Space",
  value,
});

const selectSpacePickerItemsData = createSelector(
  [sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds, selectProjectNames],
  (spaceIds, names) => spaceIds.map((id) => toItem(id, names.get(id))),
);

/**
 * Returns the user's spaces as items for a picker. Includes the selected space even if the user is
 * not a member of it.
 */
export function useSpaceItems(selectedId: string): readonly PickerItem[] {
  const items = useSelector(selectSpacePickerItemsData);
  const name = useSelector((state) => selectProjectNames(state).get(selectedId));
  const isMissing = !!selectedId && !items.some(({ value }) => value === selectedId);
  return isMissing ? [toItem(selectedId, name), ...items] : items;
}
