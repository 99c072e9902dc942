import { flatten, type View } from "./View";

/**
 * On a phone, a plain view holds nothing: what lies in it is held by the next view around it that isn't
 * plain. When it stops being plain, or becomes so, all that leaves the window and comes back: screens
 * start anew, lists stop, and a field loses the focus. Gives the names of those.
 */
export const findMoved = (before: readonly View[], after: readonly View[]): readonly string[] =>
  after.flatMap((view) => {
    const old = before.find(({ tag }) => tag === view.tag);
    if (!old || old === view) return [];
    if (isPlain(old) === isPlain(view)) return findMoved(old.children, view.children);
    const names = flatten(view.children).map(({ name }) => name);
    return names.filter((name) => /^RNSScreen$|ScrollView$|TextInput/.test(name));
  });

const isPlain = ({ name, props }: View) =>
  name === "RCTView" &&
  Object.entries(props).every(([prop, value]) => value == null || staysPlain(prop, value));

const staysPlain = (prop: string, value: unknown) =>
  plainValues[prop]?.includes(value) ?? !/^on(Click|Pointer|Touch|.*Responder)/.test(prop);

/** See ViewShadowNode.cpp. Backgrounds, borders and the like leave a view plain. */
const plainValues: Readonly<Record<string, readonly unknown[]>> = {
  accessibilityElementsHidden: [false],
  accessibilityViewIsModal: [false],
  accessible: [false],
  collapsable: [true],
  display: ["flex"],
  elevation: [0], // only Android is given any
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
