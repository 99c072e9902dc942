import { Map as Table } from "immutable";
import { useCallback, useRef, useState } from "react";

/** Learns how high the rows of a list are, many at once: each page of them is measured one by one. */
export function useRowHeights() {
  const [rowHeights, setRowHeights] = useState<Table<string, number>>(() => Table());
  const news = useRef<[id: string, height: number][]>([]);
  const onRowLayout = useCallback((id: string, height: number) => {
    // So says a browser of a list that another screen covers.
    if (height === 0) return;
    news.current.push([id, height]);
    if (news.current.length > 1) return;
    setTimeout(() => {
      const heights = news.current.splice(0);
      setRowHeights((known) => known.merge(heights));
    });
  }, []);
  return { rowHeights, onRowLayout };
}
