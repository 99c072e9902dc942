import { useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { messagesActions } from "@/models/chat/messages/actions";
import type { ChatItem } from "@/models/chat/messages/chatItems";
import type { BottomUpScroller } from "@/platform/bottomUpScrollView";
import { useDispatch } from "@/store/views";
import type { ChatPlace, Hold } from "./chatWindow";
import {
  findFooting,
  findOffset,
  findTopPlace,
  getOffset,
  placeRows,
  type Footing,
  type PlacedRow,
} from "./listGeometry";
import { useRowHeights } from "./useRowHeights";

/** So near to a place, the list is there: it may have just begun to leave. */
const ZONE = 10;

const isNear = (offset: number, other: number) => Math.abs(offset - other) <= ZONE;

/** How many screens of rows are drawn on either side: a fling must not come to their end. */
const SCREENS_AHEAD = 2;

interface ListPositionOptions {
  readonly objectId: string;
  readonly items: readonly ChatItem[];
  readonly showsNewest: boolean;
  /** What the list keeps to until the person scrolls. */
  readonly hold: Hold | undefined;
  readonly onHold: (hold: Hold | undefined) => void;
  readonly onNearOldest: () => void;
  readonly onNearNewest: () => void;
}

export type ListPosition = ReturnType<typeof useListPosition>;

/** Knows where a list stands, keeps it there, and asks for more rows before they are missed. */
export function useListPosition({
  objectId,
  items,
  showsNewest,
  hold,
  onHold,
  onNearOldest,
  onNearNewest,
}: ListPositionOptions) {
  const dispatch = useDispatch();
  const scroller = useRef<BottomUpScroller>(null);
  const [height, onHeight] = useState(0);
  const { rowHeights, onRowLayout } = useRowHeights();
  const [footing, setFooting] = useState<Footing>({ offset: 0 });
  const [isPlaced, setIsPlaced] = useState(false);

  const rows = useMemo(() => placeRows(items, rowHeights), [items, rowHeights]);
  const isMeasured = height > 0 && items.every(({ id }) => rowHeights.has(id));
  const offset = getOffset(rows, footing);
  const sight = { bottom: offset, top: offset + height };
  const distance = SCREENS_AHEAD * height;
  const isAtBottom = showsNewest && offset <= ZONE;

  const heldOffset = hold && hold !== "bottom" ? findOffset(rows, hold, height) : 0;
  const isHeld = !hold || isNear(heldOffset, offset);
  if (isMeasured && isHeld && !isPlaced) setIsPlaced(true);

  const onScroll = (newOffset: number) => {
    // The phone also tells of what the list did itself, and of how it kept the rows in place.
    const isExpected = isNear(newOffset, heldOffset) || isNear(newOffset, offset);
    if (hold && !isExpected) onHold(undefined);
    const staysAtBottom = showsNewest && newOffset <= ZONE;
    setFooting(staysAtBottom ? { offset: newOffset } : findFooting(rows, newOffset));
  };

  const topPlace = useRef<ChatPlace>(undefined);
  const settle = useEffectEvent(() => {
    if (!isMeasured) return;
    if (!isHeld) return scroller.current?.scrollTo(heldOffset);
    if (hold && hold !== "bottom" && isAtBottom) onHold("bottom");
    topPlace.current = findTopPlace(rows, sight);
    if ((rows[0]?.top ?? 0) < sight.top + distance) onNearOldest();
    if (!showsNewest && sight.bottom < distance) onNearNewest();
  });
  useEffect(() => settle());

  useEffect(
    () => () => {
      if (!topPlace.current) return;
      dispatch(messagesActions.onSetObjectTopVisibleItem(topPlace.current, objectId));
    },
    [objectId, dispatch],
  );

  const { bottom, top } = sight;
  const shownRows = useMemo(() => {
    const isFar = (row: PlacedRow) => row.top < bottom - distance || row.bottom > top + distance;
    return rows.map((row) => ({
      item: row.item,
      /** What stands for a row that is too far away to be drawn. */
      emptyHeight: rowHeights.has(row.item.id) && isFar(row) ? row.top - row.bottom : undefined,
    }));
  }, [rows, rowHeights, bottom, top, distance]);

  return {
    scroller,
    rows: shownRows,
    /** Until then the rows lie elsewhere. */
    isPlaced,
    isAtBottom,
    onHeight,
    onRowLayout,
    onScroll,
  };
}
