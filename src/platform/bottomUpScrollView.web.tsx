import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { BottomUpScrollViewProps } from "./bottomUpScrollView";

export const bottomUpRow = {};

/**
 * Returns the rows without delay. When older messages appear, the row "Loading more..." must
 * disappear in the same render. Otherwise, the list would jump.
 */
export const useRenderedRows = <Rows,>(rows: Rows) => rows;

/**
 * Shows rows from the bottom up, and keeps the visible rows in place when other rows change.
 * Browsers can't do this: they measure the scroll position from the top, and Safari has no scroll
 * anchoring. With `column-reverse`, Chrome jumps if older rows appear during a smooth scroll.
 */
export function BottomUpScrollView({
  ref,
  rows,
  keepsPlace,
  onScroll,
  onTouch,
  ...props
}: BottomUpScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const content = useRef<HTMLDivElement>(null);
  const position = useRef<ScrollPosition>(null);
  useImperativeHandle(ref, () => ({
    scrollTo(offset) {
      position.current?.scrollTo(offset);
      onScroll(offset);
    },
  }));

  useLayoutEffect(() => {
    const list = view.current?.getScrollableNode() as HTMLElement;
    position.current = createScrollPosition(list, content.current as HTMLElement);
  }, []);

  // Wait for the heights of the rows, because the list needs them to interpret the offset.
  // One timer is too short: the rows start their own timer only after the scroll event.
  const reportOffset = () =>
    void setTimeout(() => setTimeout(() => onScroll(position.current?.getOffset() ?? 0)));
  const update = useEffectEvent(() => position.current?.update(keepsPlace));
  const onResize = useEffectEvent(() => {
    update();
    reportOffset();
  });
  const onListScroll = useEffectEvent(() => {
    update();
    // The `ScrollView` reports the last offset 0.1 seconds late. At the bottom, report it
    // immediately. Otherwise, the list would not scroll to a message that appears in between.
    const offset = position.current?.getOffset() ?? 0;
    if (offset <= BOTTOM_ZONE) onScroll(offset);
  });
  const onListTouch = useEffectEvent(onTouch);
  useEffect(() => {
    const list = view.current?.getScrollableNode() as HTMLElement;
    const sizes = new ResizeObserver(() => onResize());
    [list, ...list.children].forEach((element) => sizes.observe(element));
    // The `ResizeObserver` reports changes only once per frame. Correct the position immediately,
    // so that no scroll event in between is measured against moved rows.
    const changes = new MutationObserver(() => update());
    changes.observe(list, { childList: true, characterData: true, subtree: true });

    let last = -Infinity;
    const touchListener = ({ timeStamp }: Event) => {
      // A wheel sends events continuously. Report only the first one of a movement.
      if (timeStamp > last + 500) onListTouch();
      last = timeStamp;
    };
    const scrollListener = () => onListScroll();
    scrollInputEvents.forEach((touch) =>
      list.addEventListener(touch, touchListener, { passive: true }),
    );
    list.addEventListener("scroll", scrollListener);
    return () => {
      sizes.disconnect();
      changes.disconnect();
      scrollInputEvents.forEach((touch) => list.removeEventListener(touch, touchListener));
      list.removeEventListener("scroll", scrollListener);
    };
  }, []);

  return (
    <ScrollView
      {...props}
      ref={view}
      style={noScrollAnchorStyle}
      contentContainerStyle={styles.content}
      onScroll={reportOffset}
    >
      {/* Use a plain element. In a flexible layout, a thousand rows would slow down the browser. */}
      <div ref={content}>{rows}</div>
    </ScrollView>
  );
}

const scrollInputEvents = ["wheel", "touchmove", "pointerdown", "keydown"];

type ScrollPosition = ReturnType<typeof createScrollPosition>;

/** If the user has scrolled up by at most this many points, the list scrolls to new rows. */
const BOTTOM_ZONE = 10;

/** Tracks a list's scroll position. All offsets are distances from the bottom of the content. */
function createScrollPosition(list: HTMLElement, content: HTMLElement) {
  let offset = 0;
  let scrollTop = 0;
  /** Whether the app has called `scrollTo`, and the user has not scrolled since. */
  let isScrolledByApp = false;
  /** The row whose bottom edge stays in place when the rows around it change. */
  let row: Element | undefined;
  let rowOffset = 0;

  const measureFromBottom = (edge: number) => content.getBoundingClientRect().bottom - edge;
  const measureOffset = () => measureFromBottom(list.getBoundingClientRect().bottom);
  const measureRowOffset = (element: Element) =>
    measureFromBottom(element.getBoundingClientRect().bottom);

  /**
   * Returns the row that stays in place: the row in the middle of the list or, after the app has
   * scrolled, the row at the top edge. A link preview then moves only the messages below it.
   */
  function findAnchorRow() {
    const { top, bottom } = list.getBoundingClientRect();
    const edge = isScrolledByApp ? top - 1 : (top + bottom) / 2;
    // Skip the first row, "Loading more...", because older messages appear below it. Skip empty
    // rows, because messages may replace them.
    return [...content.children]
      .slice(1)
      .find((element) => element.hasChildNodes() && element.getBoundingClientRect().bottom > edge);
  }

  const isCovered = () => list.clientHeight === 0; // by another screen
  const getMaxScrollTop = () => list.scrollHeight - list.clientHeight;

  function moveTo(newOffset: number) {
    if (isCovered()) return;
    const distance = measureOffset() - newOffset;
    if (Math.abs(distance) >= 1) list.scrollTop += distance; // less is a rounding error
    offset = measureOffset();
    scrollTop = Math.min(list.scrollTop, getMaxScrollTop()); // Safari scrolls past the end, and back
    row = findAnchorRow();
    rowOffset = row ? measureRowOffset(row) : 0;
  }

  function scrollTo(newOffset: number) {
    isScrolledByApp = true;
    moveTo(newOffset);
  }

  /** Accepts scrolling by the user. Undoes shifts caused by changed rows or a new list size. */
  function update(keepsPlace: boolean) {
    if (isCovered()) return;
    const isTooShort = scrollTop > getMaxScrollTop(); // then the browser itself has moved the list
    if (!isTooShort && list.scrollTop !== scrollTop) {
      offset += scrollTop - list.scrollTop;
      isScrolledByApp = false;
    }
    const growthBelow = row?.isConnected ? measureRowOffset(row) - rowOffset : 0;
    const followsNewRows = !keepsPlace && offset <= BOTTOM_ZONE && growthBelow >= 1;
    moveTo(followsNewRows ? 0 : offset + growthBelow);
  }

  moveTo(0);
  return { getOffset: () => offset, scrollTo, update };
}

const noScrollAnchorStyle: object = { overflowAnchor: "none" };

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: "flex-end" } });
