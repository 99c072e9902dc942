import { flattenViews, type View } from "./View";

/**
 * Returns the names of views that would leave the window and come back. Some views are plain: they
 * only affect the layout. React Native gives their children to the next parent that is not plain.
 * If a view becomes plain, or stops being plain, its children therefore move to another parent.
 * Screens then restart, lists stop scrolling, and text fields lose the focus.
 */
export const findReattachedViews = (
  before: readonly View[],
  after: readonly View[],
): readonly string[] =>
  after.flatMap((view) => {
    const old = before.find(({ tag }) => tag === view.tag);
    if (!old || old === view) return [];
    if (isPlain(old) === isPlain(view)) return findReattachedViews(old.children, view.children);
    const names = flattenViews(view.children).map(({ name }) => name);
    return names.filter((name) => /^RNSScreen$|ScrollView$|TextInput/.test(name));
  });

const isPlain = ({ name, props }: View) =>
  name === "RCTView" &&
  Object.entries(props).every(([prop, value]) => value == null || allowsFlattening(prop, value));

const allowsFlattening = (prop: string, value: unknown) =>
  plainValues[prop]?.includes(value) ?? !/^on(Click|Pointer|Touch|.*Responder)/.test(prop);

/** Prop values with which React Native may flatten a view, as in ViewShadowNode.cpp. */
const plainValues: Readonly<Record<string, readonly unknown[]>> = {
  accessibilityElementsHidden: [false],
  accessibilityViewIsModal: [false],
  accessible: [false],
  collapsable: [true],
  display: ["flex"],
  elevation: [0], // the app sets this only on Android
  importantForAccessibility: ["auto"],
  nativeID: [""],
  opacity: [1],
  overflow: ["visible"],
  pointerEvents: ["auto", "box-none"],
  removeClippedSubviews: [false],
  shadowColor: [],
  transform: [],
  zIndex: [],
};
