import { flattenViews, screenFrame, getText, type View } from "./View";

/** Height of a list's row in points, unless its style sets one. Empty rows have no height. */
const ROW_HEIGHT = 60;

interface Row {
  readonly view: View;
  readonly top: number;
  readonly bottom: number;
}

interface ScrollState {
  /** Scroll position in points. */
  offset: number;
  /** Row that keeps its position on the screen while rows above it are added or removed. */
  held?: Row | undefined;
}

/** Whether the view is the content of a vertical list. Only such content has these properties. */
const isListContent = ({ props }: View) =>
  props["collapsableChildren"] !== undefined && props["flexDirection"] !== "row";

/** Returns the height of a view: that of the screen, except for rows in a list. */
export function getHeight(parent: View | undefined, { props, children }: View): number {
  if (!parent || !isListContent(parent)) return screenFrame.height;
  const { height } = props;
  if (typeof height === "number") return height;
  return children.length > 0 ? ROW_HEIGHT : 0;
}

function getRows(list: View): readonly Row[] {
  let end = 0;
  return list.children.filter(isListContent).flatMap((content) =>
    content.children.map((view) => {
      const top = end;
      const bottom = top + getHeight(content, view);
      end = bottom + Number(view.props["marginBottom"] ?? 0);
      return { view, top, bottom };
    }),
  );
}

/** Simulates scrolling. Lists keep rows in place as on iOS: see RCTScrollViewComponentView.mm. */
export function simulateScrolling(tell: (list: View, type: string, payload: object) => void) {
  const scrollStates = new Map<number, ScrollState>();
  const getScrollState = ({ tag }: View) => {
    const place = scrollStates.get(tag) ?? { offset: 0 };
    scrollStates.set(tag, place);
    return place;
  };

  const scroll = (list: View, offset: number, events = ["topScroll"]) => {
    getScrollState(list).offset = offset;
    const sizes = { contentSize: screenFrame, layoutMeasurement: screenFrame };
    const payload = { contentOffset: { x: 0, y: offset }, ...sizes };
    setImmediate(() => events.forEach((event) => tell(list, event, payload)));
  };

  const keepers = (views: readonly View[]) =>
    flattenViews(views).flatMap((list) => {
      const option = list.props["maintainVisibleContentPosition"];
      return option ? { list, ...(option as { minIndexForVisible: number }) } : [];
    });

  return {
    /**
     * Call this before the views change. Chooses the row that each list keeps in place. As on iOS,
     * a list keeps its earlier choice while `maintainVisibleContentPosition` is missing.
     */
    hold(views: readonly View[]) {
      for (const { list, minIndexForVisible } of keepers(views)) {
        const place = getScrollState(list);
        const rows = getRows(list).slice(minIndexForVisible);
        place.held = rows.find(({ bottom }) => bottom > place.offset) ?? rows.at(-1) ?? place.held;
      }
    },
    /** Call this after the views have changed. Moves the chosen rows back into place. */
    keep(views: readonly View[]) {
      for (const { list } of keepers(views)) {
        const { offset, held } = getScrollState(list);
        const now = getRows(list).find(({ view }) => view.handle === held?.view.handle);
        const way = held && now ? now.top - held.top : 0;
        if (way !== 0) scroll(list, offset + way);
      }
    },
    scrollTo: (list: View, offset: number) => scroll(list, offset),
    /** Scrolls the list that contains this text, as a finger does. */
    drag(views: readonly View[], text: string, distance: number) {
      const { list } = findRow(views, text);
      const offset = getScrollState(list).offset + distance;
      scroll(list, offset, ["topScrollBeginDrag", "topScroll", "topScrollEndDrag"]);
    },
    /** Returns how far a row is from the edge at which its list starts. */
    distanceOf(views: readonly View[], text: string) {
      const { list, row } = findRow(views, text);
      return row.top - getScrollState(list).offset;
    },
  };
}

function findRow(views: readonly View[], text: string) {
  for (const list of flattenViews(views).reverse()) {
    const row = getRows(list).find(({ view }) => getText(view).includes(text));
    if (row) return { list, row };
  }
  throw new Error(`No row has the text ${text}`);
}
