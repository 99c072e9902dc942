import type { PickerItem } from "@/components/common/PickerField";
import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import type { Ids } from "@/store/lists";
import { useSelector } from "@/store/views";

/** Returns lists as items for a picker. Includes the selected list even if it is archived. */
export function useListPickerItems(
  listIds: Ids,
  selectedId: string | undefined,
): readonly PickerItem[] {
  const names = useSelector(listsDomainSelectors.selectListNames);
  const isMissing = selectedId !== undefined && !listIds.includes(selectedId);
  return [...(isMissing ? [selectedId] : []), ...listIds].map((id) => ({
    label: names.get(id) || "New List",
    value: id,
  }));
}
