import type { PickerItem } from "@/components/common/PickerField";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { createSelector } from "@/store/selectors";
import { useSelector } from "@/store/views";

const { selectProjectNames } = projectsDomainSelectors;

const createPickerItem = (value: string, name: string | undefined): PickerItem => ({
  label: name || "New Space",
  value,
});

const selectSpacePickerItemsData = createSelector(
  [sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds, selectProjectNames],
  (spaceIds, names) => spaceIds.map((id) => createPickerItem(id, names.get(id))),
);

/** Returns picker items for the user's spaces. The selected space is always one of the items. */
export function useSpacePickerItems(selectedId: string): readonly PickerItem[] {
  const items = useSelector(selectSpacePickerItemsData);
  const name = useSelector((state) => selectProjectNames(state).get(selectedId));
  const isMissing = !!selectedId && !items.some(({ value }) => value === selectedId);
  return isMissing ? [createPickerItem(selectedId, name), ...items] : items;
}
