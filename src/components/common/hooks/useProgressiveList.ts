import { useLayoutEffect, useRef, useState } from "react";
import { valueEquals } from "@/store/valueEquals";

/**
 * Returns a long list in growing parts, so that the first row is rendered immediately. The first
 * part has one item, and each turn of the event loop adds `step` items. Later, small changes are
 * returned immediately. After a large change, the result may briefly contain removed items.
 */
export function useProgressiveList<Item>(
  items: readonly Item[],
  containerId: string | null | undefined,
  step = 1,
) {
  const [slicedItemIds, setSlicedItemIds] = useState<readonly Item[]>(() => items.slice(0, 1));
  const previous = useRef({ items, containerId });

  useLayoutEffect(() => {
    const { items: previousItems, containerId: previousContainerId } = previous.current;
    previous.current = { items, containerId };
    if (valueEquals(slicedItemIds, items)) return;

    const isSameContainer = !previousContainerId || previousContainerId === containerId;
    const isSmallChange =
      Math.abs(previousItems.length - items.length) <= step &&
      Math.abs(slicedItemIds.length - items.length) <= step;
    if (isSameContainer && isSmallChange && !valueEquals(previousItems, items)) {
      setSlicedItemIds(items);
      return;
    }
    const growth = setTimeout(() => setSlicedItemIds(items.slice(0, slicedItemIds.length + step)));
    return () => clearTimeout(growth);
  }, [items, containerId, step, slicedItemIds]);

  return { slicedItemIds, hasMore: slicedItemIds.length < items.length };
}
