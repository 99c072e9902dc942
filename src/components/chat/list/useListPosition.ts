import { useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { messagesActions } from "@/models/chat/messages/actions";
import type { ChatItem } from "@/models/chat/messages/chatItems";
import type { BottomUpScroller } from "@/platform/bottomUpScrollView";
import { useDispatch } from "@/store/views";
import type { ChatPlace } from "./chatWindow";
import {
  findFooting,
  findOffset,
  findTopPlace,
  getOffset,
  placeRows,
  type Footing,
} from "./listGeometry";
import { useRowHeights } from "./useRowHeights";

const BOTTOM_ZONE = 10;

/** How many screens of rows are drawn on either side: a fling must not come to their end. */
const SCREENS_AHEAD = 2;

interface ListPositionOptions {
  readonly objectId: string;
  readonly items: readonly ChatItem[];
  readonly showsNewest: boolean;
  /** What the list keeps to until the person scrolls. */
  readonly hold: ChatPlace | "bottom" | undefined;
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

  const onScroll = (newOffset: number) => {
    const staysAtBottom = showsNewest && newOffset <= BOTTOM_ZONE;
    setFooting(staysAtBottom ? { offset: newOffset } : findFooting(rows, newOffset));
  };

  const heldOffset = hold && hold !== "bottom" ? findOffset(rows, hold, height) : 0;
  const isHeld = !hold || Math.abs(heldOffset - offset) <= 1;
  if (isMeasured && isHeld && !isPlaced) setIsPlaced(true);

  const topPlace = useRef<ChatPlace>(undefined);
  const settle = useEffectEvent(() => {
    if (!isMeasured) return;
    if (!isHeld) return scroller.current?.scrollTo(heldOffset);
    topPlace.current = findTopPlace(rows, sight);
    if ((rows[0]?.top ?? 0) < sight.top + distance) onNearOldest();
    if (sight.bottom < distance) onNearNewest();
  });
  useEffect(() => settle());

  useEffect(
    () => () => {
      if (!topPlace.current) return;
      dispatch(messagesActions.onSetObjectTopVisibleItem(topPlace.current, objectId));
    },
    [objectId, dispatch],
  );

  const isAtBottom = showsNewest && offset <= BOTTOM_ZONE;
  return {
    scroller,
    /** Until then the rows lie elsewhere. */
    isPlaced,
    isAtBottom,
    rows: rows.map(({ item, bottom, top }) => ({
      item,
      /** What stands for a row that is too far away to be drawn. */
      emptyHeight:
        rowHeights.has(item.id) && (top < sight.bottom - distance || bottom > sight.top + distance)
          ? top - bottom
          : undefined,
    })),
    onHeight,
    onRowLayout,
    onScroll,
  };
}
