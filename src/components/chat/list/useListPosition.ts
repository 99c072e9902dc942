import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { messagesActions } from "@/models/chat/messages/actions";
import type { ChatItem } from "@/models/chat/messages/chatItems";
import type { BottomUpScroller } from "@/platform/bottomUpScrollView";
import { useDispatch } from "@/store/views";
import type { ScrollPosition, HeldPosition } from "./chatWindow";
import {
  RENDERED_SCREENS,
  createScrollAnchor,
  getOffsetForPosition,
  getScrollPosition,
  getAnchoredOffset,
  replaceFarRows,
  getRowPositions,
  type ScrollAnchor,
} from "./listGeometry";
import { useRowHeights } from "./useRowHeights";

const BOTTOM_TOLERANCE = 10;

/** How long what comes in late, such as the pages behind links, may not push away the place. */
const POSITION_HOLD_MS = 3000;

type Items = readonly ChatItem[];

interface ListPositionOptions {
  readonly objectId: string;
  readonly items: Items;
  readonly showsNewest: boolean;
  /** Until then the place may prove wrong. */
  readonly isLoaded: boolean;
  /** What the list keeps to until the person scrolls. */
  readonly hold: HeldPosition | undefined;
  readonly onRelease: () => void;
  readonly onNearOldest: () => void;
  readonly onNearNewest: () => void;
}

export type ListPosition = ReturnType<typeof useListPosition>;

/** Knows where a list stands, keeps it there, and asks for more rows before they are missed. */
export function useListPosition({
  objectId,
  items,
  showsNewest,
  isLoaded,
  hold,
  onRelease,
  onNearOldest,
  onNearNewest,
}: ListPositionOptions) {
  const scroller = useRef<BottomUpScroller>(null);
  const [height, onHeight] = useState(0);
  const { rowHeights, latestHeights, onRowLayout } = useRowHeights();
  const [footing, setFooting] = useState<ScrollAnchor>({ offset: 0 });
  // New items are rendered a moment later. Until then, scroll events describe the list without them.
  const renderedItems = useRef(items);
  const onRender = useCallback((rendered: Items) => void (renderedItems.current = rendered), []);
  const [isPlaced, setIsPlaced] = useState(false);

  const rows = useMemo(() => getRowPositions(items, rowHeights), [items, rowHeights]);
  const offset = getAnchoredOffset(rows, footing);
  const sight = { bottom: offset, top: offset + height };
  const distance = RENDERED_SCREENS * height;
  const isAtBottom = showsNewest && offset <= BOTTOM_TOLERANCE;

  const heldOffset = hold && (hold === "bottom" ? 0 : getOffsetForPosition(rows, hold, height));
  const isAway = heldOffset !== undefined && Math.abs(heldOffset - offset) > 1;
  const isKnown = height > 0 && rows.length > 0 && (!hold || heldOffset !== undefined);
  const isInPlace = isKnown && !isAway;
  if (isInPlace && !isPlaced) setIsPlaced(true);

  const onScroll = (newOffset: number) => {
    if (showsNewest && newOffset <= BOTTOM_TOLERANCE) return setFooting({ offset: newOffset });
    const rendered = renderedItems.current;
    // A phone that is folded tells of its rows' new heights, and at once how far these have moved the list.
    const heights = latestHeights.current;
    const isUpToDate = rendered === items && heights === rowHeights;
    setFooting(
      createScrollAnchor(isUpToDate ? rows : getRowPositions(rendered, heights), newOffset),
    );
  };

  const settle = useEffectEvent(() => {
    if (height === 0) return;
    if (isAway) {
      renderedItems.current = items; // `heldOffset` refers to these
      return scroller.current?.scrollTo(heldOffset);
    }
    if (!rows.every(({ isMeasured }) => isMeasured)) return;
    if ((rows[0]?.top ?? 0) < sight.top + distance) onNearOldest();
    // While the place is held, rows that come in below would only unsettle it.
    if (!showsNewest && sight.bottom < (hold ? BOTTOM_TOLERANCE : distance)) onNearNewest();
  });
  useEffect(() => settle());
  // At its bottom a list follows what comes, which a message held at the upper edge would prevent.
  const holdTime = isInPlace && isAtBottom && hold !== "bottom" ? 0 : POSITION_HOLD_MS;
  useDelayedCall(holdTime, isPlaced && isLoaded && !!hold, onRelease);
  // Left at its bottom, it comes back there, however high the chat has grown.
  useSavePositionOnUnmount(
    objectId,
    isPlaced,
    isAtBottom ? undefined : getScrollPosition(rows, sight),
  );

  const { bottom, top } = sight;
  const shown = useMemo(
    () => ({ items, ...replaceFarRows(rows, { bottom, top }) }),
    [items, rows, bottom, top],
  );

  return {
    scroller,
    shown,
    onRender,
    /** Until then the rows lie elsewhere. */
    isPlaced,
    isAtBottom,
    onHeight,
    onRowLayout,
    onScroll,
  };
}

/** Calls back when something has been so for a while. */
function useDelayedCall(time: number, isSo: boolean, callback: () => void) {
  const call = useEffectEvent(callback);
  useEffect(() => {
    if (!isSo) return;
    const timer = setTimeout(() => call(), time);
    return () => clearTimeout(timer);
  }, [time, isSo]);
}

/** Remembers where the list stood when it goes away. */
function useSavePositionOnUnmount(
  objectId: string,
  isPlaced: boolean,
  place: ScrollPosition | undefined,
) {
  const dispatch = useDispatch();
  const save = useEffectEvent(() => {
    if (isPlaced) dispatch(messagesActions.onSetObjectTopVisibleItem(place, objectId));
  });
  useEffect(() => () => save(), []);
}
