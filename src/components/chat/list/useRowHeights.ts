import { Map as Table } from "immutable";
import { useCallback, useRef, useState } from "react";

/** Collects the measured heights of rows, and updates the state once for many of them. */
export function useRowHeights() {
  const [rowHeights, setRowHeights] = useState<Table<string, number>>(() => Table());
  const latestHeights = useRef(rowHeights);
  const isWaiting = useRef(false);
  const onRowLayout = useCallback((id: string, height: number) => {
    // Ignore this height. A browser reports 0 while another screen covers the list.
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
