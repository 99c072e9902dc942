import { flatten, type View } from "./View";

/** Where a finger begins to swipe to the right. */
export type SwipeStart = "edge" | "middle";

/** The screen that such a swipe takes away, if it does: see RNSScreenStack.mm and RNSScreen.mm. */
export function findSwipedScreen(views: readonly View[], start: SwipeStart): View | undefined {
  const [stack] = flatten(views)
    .filter(({ name }) => name === "RNSScreenStack")
    .reverse();
  const screens = stack?.children ?? [];
  const { gestureEnabled, fullScreenSwipeEnabled } = screens.at(-1)?.props ?? {};
  if (screens.length < 2 || gestureEnabled === false) return undefined;
  // From iOS 26 on, a screen that doesn't say otherwise can be taken anywhere.
  return start === "edge" || fullScreenSwipeEnabled !== "false" ? screens.at(-1) : undefined;
}
