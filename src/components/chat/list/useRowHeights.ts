import { Map as Table } from "immutable";
import { useCallback, useRef, useState } from "react";

/** Learns how high the rows of a list are, many at once: each page of them is measured one by one. */
export function useRowHeights() {
  const [rowHeights, setRowHeights] = useState<Table<string, number>>(() => Table());
  const latestHeights = useRef(rowHeights);
  const isWaiting = useRef(false);
  const onRowLayout = useCallback((id: string, height: number) => {
    // So says a browser of a list that another screen covers.
    if (height === 0) return;
    latestHeights.current = latestHeights.current.set(id, height);
    if (isWaiting.current) return;
    isWaiting.current = true;
    setTimeout(() => {
      isWaiting.current = false;
      setRowHeights(latestHeights.current);
    });
  }, []);
  return { rowHeights, latestHeights, onRowLayout };
}
