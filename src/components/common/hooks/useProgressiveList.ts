import { useLayoutEffect, useRef, useState } from "react";
import { valueEquals } from "@/store/valueEquals";

/**
 * Gives a long list in growing pieces, so that its first row is drawn at once: one item, then `step`
 * more at each turn of the event loop. A small change of the list shows at once. After a larger one
 * the piece may for a moment hold items that the list has no more.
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
