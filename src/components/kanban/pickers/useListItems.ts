import type { PickerItem } from "@/components/common/PickerField";
import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import type { Ids } from "@/store/lists";
import { useSelector } from "@/store/views";

/** Lists, as a picker offers them: also the selected one, which may be archived. */
export function useListItems(listIds: Ids, selectedId: string | undefined): readonly PickerItem[] {
  const names = useSelector(listsDomainSelectors.selectListNames);
  const isMissing = selectedId !== undefined && !listIds.includes(selectedId);
  return [...(isMissing ? [selectedId] : []), ...listIds].map((id) => ({
    label: names.get(id) || "New List",
    value: id,
  }));
}
