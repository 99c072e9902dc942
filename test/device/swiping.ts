import { flattenViews, type View } from "./View";

/** Part of the screen where a swipe to the right starts. */
export type SwipeStart = "edge" | "middle";

/** Returns the screen that the swipe closes, if any. See RNSScreenStack.mm and RNSScreen.mm. */
export function findSwipedScreen(views: readonly View[], start: SwipeStart): View | undefined {
  const [stack] = flattenViews(views)
    .filter(({ name }) => name === "RNSScreenStack")
    .reverse();
  const screens = stack?.children ?? [];
  const { gestureEnabled, fullScreenSwipeEnabled } = screens.at(-1)?.props ?? {};
  if (screens.length < 2 || gestureEnabled === false) return undefined;
  // Since iOS 26, the swipe may start anywhere, unless the screen disables this.
  return start === "edge" || fullScreenSwipeEnabled !== "false" ? screens.at(-1) : undefined;
}
