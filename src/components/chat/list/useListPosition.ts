import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { messagesActions } from "@/models/chat/messages/actions";
import type { ChatItem } from "@/models/chat/messages/chatItems";
import type { BottomUpScroller } from "@/platform/bottomUpScrollView";
import { useDispatch } from "@/store/views";
import type { ScrollPosition, HeldPosition } from "./chatWindow";
import {
  RENDER_DISTANCE_SCREENS,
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

/** Milliseconds for which the list keeps its position while content such as link previews loads. */
const POSITION_HOLD_MS = 3000;

type Items = readonly ChatItem[];

interface ListPositionOptions {
  readonly objectId: string;
  readonly items: Items;
  readonly showsNewest: boolean;
  /** Whether the messages are loaded. Before that, the position may change. */
  readonly isLoaded: boolean;
  /** Position that the list keeps until the user scrolls. */
  readonly hold: HeldPosition | undefined;
  readonly onRelease: () => void;
  readonly onNearOldest: () => void;
  readonly onNearNewest: () => void;
}

export type ListPosition = ReturnType<typeof useListPosition>;

/**
 * Manages the scroll position of a chat: keeps the visible messages in place, and requests more
 * messages before the user reaches the end of the loaded ones.
 */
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
  const [height, setHeight] = useState(0);
  const { rowHeights, latestHeights, onRowLayout } = useRowHeights();
  const [scrollAnchor, setScrollAnchor] = useState<ScrollAnchor>({ offset: 0 });
  // New items are rendered a moment later. Until then, scroll events refer to the old items.
  const renderedItems = useRef(items);
  const onRender = useCallback((rendered: Items) => void (renderedItems.current = rendered), []);
  const [isPlaced, setIsPlaced] = useState(false);

  const rows = useMemo(() => getRowPositions(items, rowHeights), [items, rowHeights]);
  const offset = getAnchoredOffset(rows, scrollAnchor);
  const visibleArea = { bottom: offset, top: offset + height };
  const distance = RENDER_DISTANCE_SCREENS * height;
  const isAtBottom = showsNewest && offset <= BOTTOM_TOLERANCE;

  const heldOffset = hold && (hold === "bottom" ? 0 : getOffsetForPosition(rows, hold, height));
  const isAway = heldOffset !== undefined && Math.abs(heldOffset - offset) > 1;
  const isKnown = height > 0 && rows.length > 0 && (!hold || heldOffset !== undefined);
  const isInPlace = isKnown && !isAway;
  if (isInPlace && !isPlaced) setIsPlaced(true);

  const onScroll = (newOffset: number) => {
    if (showsNewest && newOffset <= BOTTOM_TOLERANCE) return setScrollAnchor({ offset: newOffset });
    const rendered = renderedItems.current;
    // Use the latest heights. When a phone is unfolded, the list scrolls before the next render.
    const heights = latestHeights.current;
    const isUpToDate = rendered === items && heights === rowHeights;
    setScrollAnchor(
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
    if ((rows[0]?.top ?? 0) < visibleArea.top + distance) onNearOldest();
    // Don't load newer messages while the position is held, because they could move it.
    if (!showsNewest && visibleArea.bottom < (hold ? BOTTOM_TOLERANCE : distance)) onNearNewest();
  });
  useEffect(() => settle());
  // At the bottom, release the position immediately, so that the list scrolls to new messages.
  const holdTime = isInPlace && isAtBottom && hold !== "bottom" ? 0 : POSITION_HOLD_MS;
  useDelayedCall(holdTime, isPlaced && isLoaded && !!hold, onRelease);
  // Save no position at the bottom, so that the chat opens at its newest message next time.
  useSavePositionOnUnmount(
    objectId,
    isPlaced,
    isAtBottom ? undefined : getScrollPosition(rows, visibleArea),
  );

  const { bottom, top } = visibleArea;
  const shown = useMemo(
    () => ({ items, ...replaceFarRows(rows, { bottom, top }) }),
    [items, rows, bottom, top],
  );

  return {
    scroller,
    shown,
    onRender,
    /** Whether the list has reached its position. Hide the rows until then. */
    isPlaced,
    isAtBottom,
    onHeight: (newHeight: number) => {
      // Browsers report a height of 0 while another screen covers the list. Ignore that height.
      if (newHeight > 0) setHeight(newHeight);
    },
    onRowLayout,
    onScroll,
  };
}

/** Calls the callback after the condition has been true for some time. */
function useDelayedCall(time: number, isActive: boolean, callback: () => void) {
  const call = useEffectEvent(callback);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(() => call(), time);
    return () => clearTimeout(timer);
  }, [time, isActive]);
}

/** Saves the scroll position when the chat is closed. */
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
